const PAUSE = 2000;

/** For what the game can't start without: a load that fails, or gives nothing, is tried again until it succeeds. */
export async function persistently<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    const loaded = await load().catch(console.error);
    if (loaded) return loaded;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
}

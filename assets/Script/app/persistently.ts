const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/**
 * For what the game can't start without: a load that fails, or gives nothing, is tried again until it succeeds, each
 * time after a longer pause.
 */
export async function persistently<T>(load: () => Promise<T>): Promise<T> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    const loaded = await load().catch(console.error);
    if (loaded) return loaded;
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}

/** Milliseconds until the next attempt; each failure doubles them. */
const PAUSE = { first: 1000, longest: 16_000 };

/** Resolves after a pause, or when the network comes back. */
function nextChance(pause: number): Promise<void> {
  return new Promise((resolve) => {
    const goOn = () => {
      clearTimeout(timer);
      globalThis.removeEventListener?.('online', goOn);
      resolve();
    };
    const timer = setTimeout(goOn, pause);
    globalThis.addEventListener?.('online', goOn);
  });
}

/** For what can't be done without: a load that fails, or gives nothing, is tried again until it succeeds. */
export async function persistently<T>(load: () => Promise<T | undefined>): Promise<T> {
  for (let pause = PAUSE.first; ; pause = Math.min(2 * pause, PAUSE.longest)) {
    const loaded = await load().catch(console.error);
    if (loaded) return loaded;
    await nextChance(pause);
  }
}

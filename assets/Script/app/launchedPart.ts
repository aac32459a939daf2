/** What travels, compressed, before the login scene stands; `npm run bench` watches over it. */
export const LAUNCH_BYTES = 650_000;
/** Of the whole bar, which the login scene then fills. */
const SHARE = 0.5;

/** Bytes of the program that have come. The bean's voice travels beside it, where the device has none. */
function launchedBytes(): number {
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  // A file of the program is fetched first and then read: it counts once.
  const sizes = new Map(files.map(({ name, encodedBodySize }) => [name, encodedBodySize ?? 0]));
  let sum = 0;
  for (const [name, size] of sizes) if (!name.endsWith('.mp3')) sum += size;
  return sum;
}

/** How far the loading bar of a launch is: it follows the bytes that have come. */
export const launchedPart = () => SHARE * Math.min(1, launchedBytes() / LAUNCH_BYTES);

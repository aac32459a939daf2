/** What travels, compressed, before the login scene stands; `npm run bench` watches over it. */
export const LAUNCH_BYTES = 650_000;
/** Of the whole bar, which the login scene then fills. */
const SHARE = 0.5;

/** Bytes of the program that have come. The bean's voice travels beside it, where the device has none. */
const launchedBytes = () =>
  (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
    .filter(({ name }) => !name.endsWith('.mp3'))
    .reduce((sum, { encodedBodySize }) => sum + (encodedBodySize ?? 0), 0);

/** How far the loading bar of a launch is: it follows the bytes that have come. */
export const launchedPart = () => SHARE * Math.min(1, launchedBytes() / LAUNCH_BYTES);

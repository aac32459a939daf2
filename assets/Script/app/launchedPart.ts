/** What travels, compressed, before the login scene stands; `npm run bench` watches over it. */
export const LAUNCH_BYTES = 650_000;
/** Of the whole bar, which the login scene then fills. */
const SHARE = 0.5;

/** How far the loading bar of a launch is: it follows the bytes that have come. */
export function launchedPart(): number {
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  const bytes = files.reduce((sum, { encodedBodySize }) => sum + (encodedBodySize ?? 0), 0);
  return SHARE * Math.min(1, bytes / LAUNCH_BYTES);
}

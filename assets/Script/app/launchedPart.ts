import { arrivals } from '#engine/assets/receive';

/** What comes between the launch picture and the login scene, unpacked; `npm run bench` watches over it. */
export const LAUNCH_BYTES = 950_000;
/** Of the whole bar, which the login scene then fills. */
const SHARE = 0.5;

/** How far the loading bar of a launch is: it follows the bytes that have come. */
export function launchedPart(): number {
  let bytes = 0;
  // The bean's voice travels beside the program, where the device has none.
  for (const [name, size] of arrivals) if (!name.endsWith('.mp3')) bytes += size;
  return SHARE * Math.min(1, bytes / LAUNCH_BYTES);
}

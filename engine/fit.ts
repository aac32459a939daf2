import { DESIGN_WIDTH } from './core/director.ts';
import type { Margins } from './core/Place.ts';

/** Proportions (height by width) of the picture: from a tablet to the longest phone. */
const SHORTEST = 4 / 3;
const LONGEST = 22 / 9;
/** A window wider than high shows an upright picture in its middle: a tablet's own, else a phone's. */
const DESKTOP = 16 / 9;

export interface Fit {
  /** The picture's place in the window, in page pixels. */
  left: number;
  top: number;
  width: number;
  height: number;
  /** Page pixels a design unit. */
  scale: number;
}

/** Design units above and below that every screen keeps free of controls anyway. */
const FREE = { top: 34, bottom: 16 };

/**
 * How many design units at the picture's upper and lower end are no place for controls; `safe` are the page pixels
 * that the device's notch, corners and lines take of the window.
 */
export function unsafeUnits({ top, height, scale }: Fit, windowHeight: number, safe: Margins): Margins {
  const below = windowHeight - top - height;
  return {
    top: Math.max(0, (safe.top - top) / scale - FREE.top),
    bottom: Math.max(0, (safe.bottom - below) / scale - FREE.bottom),
  };
}

/**
 * The largest upright picture that fits the window. A device that is turned keeps its proportions, whatever the
 * browser's bars take of the window; `deviceShape` is its longer side by its shorter one. Edges lie between device
 * pixels, of which a page pixel has `density`: a pixel that is covered in part would show what lies beneath.
 */
export function fitWindow(
  windowWidth: number,
  windowHeight: number,
  density = 1,
  deviceShape = DESKTOP,
): Fit {
  const shape = windowHeight / windowWidth;
  const longest = shape < 1 ? Math.min(DESKTOP, deviceShape) : LONGEST;
  const ratio = Math.max(SHORTEST, Math.min(longest, shape < 1 ? 1 / shape : shape));
  const whole = (length: number) => Math.ceil(length * density - 0.01) / density;
  const before = (free: number) => Math.floor((Math.max(0, free) / 2) * density) / density;
  const exact = Math.min(windowWidth, windowHeight / ratio);
  const width = whole(exact);
  const height = whole(exact * ratio);
  return {
    left: before(windowWidth - width),
    top: before(windowHeight - height),
    width,
    height,
    scale: width / DESIGN_WIDTH,
  };
}

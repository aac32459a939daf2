import { DESIGN_HEIGHT, DESIGN_WIDTH } from './core/director.ts';

/** Proportions (height by width) of the picture: from a tablet to the longest phone. */
const SHORTEST = 4 / 3;
const LONGEST = DESIGN_HEIGHT / DESIGN_WIDTH;
/** A window wider than high shows a phone's picture in its middle. */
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

/** The largest upright picture that fits the window. */
export function fitWindow(windowWidth: number, windowHeight: number): Fit {
  const shape = windowHeight / windowWidth;
  const ratio = shape < 1 ? DESKTOP : Math.max(SHORTEST, Math.min(LONGEST, shape));
  const width = Math.min(windowWidth, windowHeight / ratio);
  const height = width * ratio;
  return {
    left: (windowWidth - width) / 2,
    top: (windowHeight - height) / 2,
    width,
    height,
    scale: width / DESIGN_WIDTH,
  };
}

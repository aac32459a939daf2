/** A4, in points. */
export const WIDTH = 595.28;
export const HEIGHT = 841.89;
export const MARGIN = 46;

/**
 * What every sheet carries for the reader of photographs. It never moves: sheets on paper have it there.
 * The black discs have white around them as wide as themselves; the code stands for the fourth corner.
 */
export const printed = {
  code: { x: 487.28, y: 40, size: 62 },
  marks: {
    radius: 4.5,
    topLeft: { x: 26, y: 26 },
    bottomRight: { x: 569, y: 816 },
    bottomLeft: { x: 26, y: 816 },
  },
};

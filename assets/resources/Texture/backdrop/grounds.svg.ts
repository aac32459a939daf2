import { blur, fade, svg } from '../shapes.ts';

const WIDTH = 768;

/** Gradients hold few details, so they need few pixels; but whole ones, or a line at the edge stays uncovered. */
const GRADIENT = { scale: 1 / 8 };

/** Grass in soft waves; its upper and lower edges fit each other. */
function meadow(): string {
  const [width, height] = [768, 624];
  const patches = [
    [130, 90, 210, 70, '#A4E071'],
    [640, 200, 240, 80, '#8FD35F'],
    [180, 360, 230, 76, '#8FD35F'],
    [600, 470, 220, 70, '#A4E071'],
  ] as const;
  const marks = patches.map(
    ([x, y, rx, ry, colour]) =>
      `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}" filter="url(#soft)"/>`,
  );
  return svg(
    width,
    height,
    `<defs>${blur('soft', 24)}</defs><rect width="${width}" height="${height}" fill="#99DA68"/>${marks.join('')}`,
    { scale: 0.25, slice: '0' },
  );
}

export default {
  sky: svg(
    WIDTH,
    1664,
    `<defs>${fade('air', '#86D6FF', '#B9E9FF', '#EAF9F4')}</defs><rect width="${WIDTH}" height="1664" fill="url(#air)"/>`,
    GRADIENT,
  ),
  /** What scrolls up to a top bar vanishes into the sky. */
  'sky-edge': svg(
    WIDTH,
    40,
    `<defs><linearGradient id="edge" x2="0" y2="1"><stop stop-color="#92DAFF"/><stop offset="1" stop-color="#92DAFF" stop-opacity="0"/></linearGradient></defs><rect width="${WIDTH}" height="40" fill="url(#edge)"/>`,
    { scale: 0.5 },
  ),
  'sky-dusk': svg(
    WIDTH,
    1664,
    `<defs>${fade('air', '#5C7FD6', '#9DB6F2', '#FFD9C2')}</defs><rect width="${WIDTH}" height="1664" fill="url(#air)"/>`,
    GRADIENT,
  ),
  ground: svg(
    WIDTH,
    400,
    `<defs>${fade('grass', '#86D25E', '#6CBF4C')}</defs><rect width="${WIDTH}" height="400" fill="url(#grass)"/>`,
    GRADIENT,
  ),
  meadow: meadow(),
};

/** Height of one level on the map, as the lands are drawn. */
export const STEP = 207.75;
/** The road repeats after six levels; these are their distances from its middle line, from below. */
export const BENDS = [45, 80, 55, -45, -80, -55];

/** Distance from the middle line of a level, also of those before the first. */
export const bendOf = (level: number) => BENDS[((level % 6) + 6) % 6]!;

/** The road's distance from the middle line at a height counted in levels, and by how much it changes there in one. */
export function roadAt(height: number): { x: number; slope: number } {
  const level = Math.floor(height);
  const t = height - level;
  const r = 1 - t;
  const [a, b, c, d] = [-1, 0, 1, 2].map((i) => bendOf(level + i)) as [number, number, number, number];
  const [p, q] = [b + (c - a) / 6, c - (d - b) / 6];
  return {
    x: r ** 3 * b + 3 * r * r * t * p + 3 * r * t * t * q + t ** 3 * c,
    slope: 3 * r * r * (p - b) + 6 * r * t * (q - p) + 3 * t * t * (c - q),
  };
}

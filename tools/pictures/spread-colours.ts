/** Sum of opacities from which on a colour counts as known. */
const KNOWN = 64;

interface Level {
  width: number;
  height: number;
  /** Red, green and blue, each weighted by opacity, and the opacity itself. */
  sums: Float32Array;
}

function halve({ width, height, sums }: Level): Level {
  const half = { width: Math.ceil(width / 2), height: Math.ceil(height / 2) };
  const next = new Float32Array(half.width * half.height * 4);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const from = (y * width + x) * 4;
      const to = ((y >> 1) * half.width + (x >> 1)) * 4;
      for (let c = 0; c < 4; c++) next[to + c]! += sums[from + c]!;
    }
  }
  return { ...half, sums: next };
}

/** Turns sums into colours, taking from the coarser level what this one doesn't know. */
function settle({ width, height, sums }: Level, coarse: Level | null): void {
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const at = (y * width + x) * 4;
      const above = coarse ? ((y >> 1) * coarse.width + (x >> 1)) * 4 : 0;
      const opacity = sums[at + 3]!;
      const own = Math.min(1, opacity / KNOWN);
      for (let c = at; c < at + 3; c++) {
        const colour = opacity ? sums[c]! / opacity : 0;
        sums[c] = coarse ? colour * own + coarse.sums[above + c - at]! * (1 - own) : colour;
      }
    }
  }
}

/**
 * Gives all that is transparent or nearly so the colours around it. Nobody sees them, but the rounding noise in
 * soft shadows and the jump to black outside would cost a good part of the file.
 */
export function spreadColours(rgba: Buffer, width: number, height: number): void {
  const sums = new Float32Array(rgba.length);
  for (let i = 0; i < rgba.length; i += 4) {
    const opacity = rgba[i + 3]!;
    for (let c = i; c < i + 3; c++) sums[c] = rgba[c]! * opacity;
    sums[i + 3] = opacity;
  }
  const levels: Level[] = [{ width, height, sums }];
  for (let last = levels[0]!; last.width > 1 || last.height > 1; last = levels.at(-1)!)
    levels.push(halve(last));
  for (let i = levels.length - 1; i >= 0; i--) settle(levels[i]!, levels[i + 1] ?? null);
  for (let i = 0; i < rgba.length; i += 4) {
    if (rgba[i + 3]! >= KNOWN) continue;
    for (let c = i; c < i + 3; c++) rgba[c] = Math.round(sums[c]!);
  }
}

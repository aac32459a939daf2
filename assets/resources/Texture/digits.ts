/** Strokes of the digits in a box of 40 × 60, for numbers that belong to a drawing; round like the game's font. */
const STROKES = [
  ['M20 2 Q38 2 38 30 Q38 58 20 58 Q2 58 2 30 Q2 2 20 2 Z', 40],
  ['M3 13 L17 3 V57', 20],
  ['M4 16 Q6 2 20 2 Q36 2 36 17 Q36 28 5 57 H38', 41],
  ['M5 9 Q11 2 20 2 Q35 2 35 15 Q35 28 18 28 Q38 28 38 43 Q38 58 19 58 Q8 58 3 50', 41],
  ['M25 2 L3 40 H41 M30 22 V58', 43],
  ['M34 2 H9 L6 27 Q12 22 20 22 Q38 22 38 40 Q38 58 19 58 Q8 58 3 51', 41],
  ['M29 2 Q4 18 3 40 Q3 58 20 58 Q38 58 38 41 Q38 25 21 25 Q8 25 3 40', 41],
  ['M3 3 H37 L15 58', 39],
  [
    'M20 2 Q35 2 35 15 Q35 28 20 28 Q5 28 5 15 Q5 2 20 2 Z M20 28 Q38 28 38 43 Q38 58 20 58 Q2 58 2 43 Q2 28 20 28 Z',
    40,
  ],
  ['M12 58 Q37 42 38 20 Q38 2 21 2 Q3 2 3 19 Q3 35 20 35 Q33 35 38 20', 41],
] as const;
const GAP = 15;

/** A number about its middle, so many units high. */
export function number(value: number, x: number, y: number, height: number, colour = '#5B3A1E'): string {
  const digits = [...String(value)].map((digit) => STROKES[Number(digit)]!);
  const width = digits.reduce((sum, [, wide]) => sum + wide + GAP, -GAP);
  let at = -width / 2;
  const paths = digits.map(([path, wide]) => {
    const drawn = `<path d="${path}" transform="translate(${at} -30)"/>`;
    at += wide + GAP;
    return drawn;
  });
  return `<g transform="translate(${x} ${y}) scale(${height / 70})" fill="none" stroke="${colour}" stroke-width="12" stroke-linecap="round" stroke-linejoin="round">${paths.join('')}</g>`;
}

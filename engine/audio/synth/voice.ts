/** Where the mouth's resonances lie for a small creature's vowels, in hertz, with their levels. */
const VOWELS: Record<string, readonly (readonly [hertz: number, level: number])[]> = {
  a: [
    [950, 1],
    [1550, 0.6],
    [3200, 0.12],
  ],
  e: [
    [620, 1],
    [2300, 0.45],
    [3200, 0.15],
  ],
  i: [
    [380, 1],
    [2800, 0.4],
    [3600, 0.2],
  ],
  o: [
    [560, 1],
    [980, 0.6],
    [3000, 0.05],
  ],
  u: [
    [400, 1],
    [820, 0.3],
    [2800, 0.03],
  ],
  m: [
    [280, 0.8],
    [1100, 0.05],
    [2400, 0.02],
  ],
  n: [
    [1150, 1],
    [1900, 0.7],
    [2900, 0.2],
  ],
};
const WIDTH = 0.16;

/** How loud a frequency is at a moment (0 to 1) of a cry that passes through the vowels. */
export function vowelLevel(vowels: string, moment: number, frequency: number): number {
  const at = moment * (vowels.length - 1);
  const index = Math.min(Math.floor(at), vowels.length - 1);
  const here = resonance(vowels[index]!, frequency);
  const next = vowels[index + 1];
  return next ? here + (resonance(next, frequency) - here) * (at - index) : here;
}

function resonance(vowel: string, frequency: number): number {
  let sum = 0.02;
  for (const [hertz, level] of VOWELS[vowel] ?? []) {
    const distance = (frequency - hertz) / (hertz * WIDTH + 60);
    sum += level / (1 + distance * distance);
  }
  return sum;
}

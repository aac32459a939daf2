import data from './handwriting.json' with { type: 'json' };

interface Layer {
  /** Rows and columns: of the window, how far it moves, and how much emptiness is put around the picture. */
  window: [number, number];
  step: [number, number];
  edge: [number, number];
  bias: number[];
  /** Of one output: what a weight's whole number is worth. */
  unit: number[];
  /** In base64, a byte each: outputs x inputs x window. */
  weights: string;
}

interface Network {
  /** Each output's character; output 0 means that none begins or goes on here. */
  characters: string;
  layers: Layer[];
}

/** Made by training/train.py. */
const network = data as unknown as Network;
const layers = network.layers.map(({ unit, weights, ...layer }) => {
  const whole = new Int8Array(Buffer.from(weights, 'base64'));
  const each = whole.length / unit.length;
  return { ...layer, weights: Float32Array.from(whole, (weight, i) => weight * unit[Math.floor(i / each)]!) };
});

/** The size of the piece that the network reads. */
export const COLUMNS = 64;
export const ROWS = 40;

/** For each stretch from left to right, how likely each output is. */
function look(piece: Float32Array) {
  let picture = { values: piece, depth: 1, rows: ROWS, columns: COLUMNS };
  for (const [i, layer] of layers.entries()) picture = convolve(picture, layer, i === layers.length - 1);
  const { values, depth, columns } = picture;
  return Array.from({ length: columns }, (_, column) => {
    const powers = Array.from({ length: depth }, (_, output) => Math.exp(values[column * depth + output]!));
    const sum = powers.reduce((a, b) => a + b);
    return powers.map((power) => power / sum);
  });
}

/** Row by row, column by column, `depth` values for each. */
type Picture = { values: Float32Array; depth: number; rows: number; columns: number };

function convolve(
  { values, depth, rows, columns }: Picture,
  layer: (typeof layers)[number],
  isLast: boolean,
) {
  const { window, step, edge, bias, weights } = layer;
  const line = (columns + 2 * edge[1]) * depth;
  const framed = new Float32Array((rows + 2 * edge[0]) * line);
  for (let row = 0; row < rows; row++)
    framed.set(
      values.subarray(row * columns * depth, (row + 1) * columns * depth),
      (row + edge[0]) * line + edge[1] * depth,
    );
  const result = {
    depth: bias.length,
    rows: Math.floor((rows + 2 * edge[0] - window[0]) / step[0]) + 1,
    columns: Math.floor((columns + 2 * edge[1] - window[1]) / step[1]) + 1,
  };
  const results = new Float32Array(result.rows * result.columns * result.depth);
  const width = window[1] * depth;
  const seen = new Float32Array(window[0] * width);
  let at = 0;
  for (let row = 0; row < result.rows; row++) {
    for (let column = 0; column < result.columns; column++) {
      for (let y = 0; y < window[0]; y++) {
        const from = (row * step[0] + y) * line + column * step[1] * depth;
        seen.set(framed.subarray(from, from + width), y * width);
      }
      let weightAt = 0;
      for (let output = 0; output < bias.length; output++) {
        let sum = bias[output]!;
        for (let i = 0; i < seen.length; i++) sum += seen[i]! * weights[weightAt++]!;
        results[at++] = isLast ? sum : Math.max(0, sum);
      }
    }
  }
  return { ...result, values: results };
}

/** How likely the stretches, read from left to right, spell the text, in whichever way its characters are spread. */
function chanceOf(stretches: number[][], outputs: number[]) {
  // Between, before and after the characters may be emptiness; between two equal ones there must be.
  const states = [0, ...outputs.flatMap((output) => [output, 0])];
  let chances: number[] = states.map((_, i) => (i === 0 ? 1 : 0));
  for (const [time, stretch] of stretches.entries()) {
    chances = states.map((output, i) => {
      let chance = chances[i]! + (i > 0 ? chances[i - 1]! : 0);
      if (i > 1 && output !== 0 && output !== states[i - 2]) chance += chances[i - 2]!;
      if (time === 0) chance = i < 2 ? 1 : 0;
      return chance * stretch[output]!;
    });
  }
  return chances.at(-1)! + (chances.at(-2) ?? 0);
}

/** All texts of one to `length` of the characters. */
function textsOf(characters: string[], length: number): string[] {
  if (length === 0) return [];
  return characters.flatMap((first) => [
    first,
    ...textsOf(characters, length - 1).map((rest) => first + rest),
  ]);
}

/** From the first to the last column with ink, inside the frame. */
function widthOf(piece: Float32Array) {
  const columns = [...piece.keys()]
    .filter((i) => piece[i]! > 0.6 && i > 7 * COLUMNS && i < 33 * COLUMNS)
    .map((i) => i % COLUMNS)
    .filter((column) => column > 6 && column < 57);
  return Math.max(...columns) - Math.min(...columns);
}

/** No child writes a sign from side to side: it is crossed out there. */
const WIDEST_SIGN = 40;

/**
 * Looks at a piece of paper. The result tells how likely an answer stands there, in which "?" may be any digit, and what
 * else does most likely: '' when nothing is written that counts.
 */
export function read(piece: Float32Array) {
  const stretches = look(piece);
  const outputOf = (character: string) => network.characters.indexOf(character) + 1;
  const spelled = (text: string) => chanceOf(stretches, [...text].map(outputOf));
  // A first try that was crossed out is read as an x. It counts only where nothing else explains the ink better.
  const untouched = stretches.reduce((chance, one) => chance * (1 - one[outputOf('x')]!), 1);
  const isCorrected = untouched < 0.5;
  // Only characters of which there is a trace: all other texts are out of the question.
  const traced = (characters: string) =>
    [...characters].filter((one) => stretches.some((stretch) => stretch[outputOf(one)]! > 0.02));
  const chance = (text: string): number =>
    text.includes('?')
      ? traced('0123456789').reduce((sum, digit) => sum + chance(text.replace('?', digit)), 0)
      : spelled(text) + (isCorrected ? spelled(`x${text}`) : 0);
  const likely = new Map<string, { text: string; chance: number }[]>();
  /** The two most likely texts, of signs or of so many digits. */
  const likeliest = (characters: string, length: number) => {
    const key = characters + length;
    const known = likely.get(key);
    if (known) return known;
    const texts = ['', ...textsOf(traced(characters), length)].map((text) => ({
      text,
      chance: chance(text),
    }));
    const best = texts.sort((a, b) => b.chance - a.chance).slice(0, 2);
    likely.set(key, best);
    return best;
  };
  const nothing = { text: '', chance: 0 };
  return (answer: string) => {
    const isSign = /[<=>]/.test(answer);
    if (isSign && widthOf(piece) > WIDEST_SIGN) return { chance: 0, other: nothing, isCorrected };
    const best = isSign ? likeliest('<=>', 1) : likeliest('0123456789.', Math.max(3, answer.length));
    const other = best.find(({ text }) => text !== answer) ?? nothing;
    return { chance: chance(answer), other, isCorrected };
  };
}

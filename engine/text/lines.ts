import { fonts } from '../assets/fonts.ts';

/** Signs that may not begin a line, and syllables that belong to the word before them. */
const CLOSING = /^[，。、；：？！”’）》】…～,.;:?!)%\]的了吗呢吧啊呀哦啦嘛哟们级]+$/;
/** Signs that may not end one. */
const OPENING = /[“‘（《【(]$/;
/** Syllables that belong to the word behind them. */
const LEADING = /^(小|大|老|新|第|不|很|最|太|再|每|这|那|[一二两三四五六七八九十几半]+)$/;
const NUMBER = /\d$/;
const CHINESE = /^\p{Script=Han}/u;

/** After these a reader pauses anyway. */
const PAUSE = /[，。！？；：,!?;]$/;
/** How short the shorter of two lines may be, by the longer one, to end at a pause. */
const UNEVEN = 0.45;

/** Texts of up to so many lines get lines of like length. */
const SHORT = 4;
/** How near the narrowest width of such a text is looked for: this part of the room it has. */
const NEAR = 1 / 64;

const words =
  typeof Intl !== 'undefined' && 'Segmenter' in Intl
    ? new Intl.Segmenter('zh', { granularity: 'word' })
    : null;

function wordsOf(line: string): string[] {
  if (words) return [...words.segment(line)].map(({ segment }) => segment);
  // Browsers that know no Chinese words break between any two characters.
  return line.match(/[\p{Script=Latin}\d.,'-]*[\p{Script=Latin}\d]|\s+|./gsu) ?? [];
}

/** Pieces that stay together: a word with the signs that cling to it, a number with what it counts. */
function pieces(line: string): string[] {
  const joined: string[] = [];
  let before = '';
  for (const part of wordsOf(line)) {
    const last = joined.at(-1);
    const clings =
      last !== undefined &&
      (CLOSING.test(part) ||
        OPENING.test(last) ||
        ((NUMBER.test(last) || LEADING.test(before)) && CHINESE.test(part)));
    if (clings) joined[joined.length - 1] = last + part;
    else joined.push(part);
    before = part;
  }
  return joined;
}

/** Breaks a text at its line ends and, with a width, where a line would grow too long. */
export function breakLines(text: string, size: number, width = 0): string[] {
  const lines = text.split('\n');
  if (width <= 0) return lines;
  return lines.flatMap((line) =>
    wrapLine(line, width, (from, to) => fonts.widthOf(line.slice(from, to), size)).map(([from, to]) =>
      line.slice(from, to),
    ),
  );
}

type Part = [from: number, to: number];
type Measure = (from: number, to: number) => number;

/**
 * The parts of one line, by their places in it, that fit the width; `widthOf` measures from one place to another.
 * Few parts are of like length, so that no word is left over alone.
 */
export function wrapLine(line: string, width: number, widthOf: Measure): Part[] {
  if (widthOf(0, line.length) <= width) return [[0, line.length]];
  const all = pieces(line);
  const parts = fill(line, all, width, widthOf);
  if (parts.length > SHORT) return parts;
  const pause = parts.length === 2 && pauseIn(line, all, width, widthOf);
  if (pause) return pause;
  let balanced = parts;
  let [narrow, wide] = [width / 2, width];
  while (wide - narrow > width * NEAR) {
    const middle = (narrow + wide) / 2;
    const tried = fill(line, all, middle, widthOf);
    if (tried.length > parts.length || tried.cuts > parts.cuts) narrow = middle;
    else [balanced, wide] = [tried, middle];
  }
  return balanced;
}

/** Two lines that part where a reader pauses, as near to the middle as there is such a place. */
function pauseIn(line: string, pieces: string[], width: number, widthOf: Measure): Part[] | null {
  let best: Part[] | null = null;
  let least = width;
  let end = 0;
  for (const piece of pieces) {
    end += piece.length;
    if (!PAUSE.test(piece) || end === line.length) continue;
    const [first, second] = [widthOf(0, end), widthOf(end, line.length)];
    const longer = Math.max(first, second);
    if (longer > least || Math.min(first, second) < longer * UNEVEN) continue;
    least = longer;
    best = [
      [0, end],
      [end, line.length],
    ];
  }
  return best;
}

/** Puts into each line what it holds. */
function fill(line: string, pieces: string[], width: number, widthOf: Measure): Part[] & { cuts: number } {
  const parts = Object.assign([] as Part[], { cuts: 0 });
  const withoutSpace = (from: number, to: number) => from + line.slice(from, to).trimEnd().length;
  let start = 0;
  let end = 0;
  for (const piece of pieces) {
    const next = end + piece.length;
    if (end > start && widthOf(start, withoutSpace(start, next)) > width) {
      parts.push([start, withoutSpace(start, end)]);
      start = next - piece.trimStart().length;
    }
    end = next;
    // A word longer than a line is cut.
    while (end - start > 1 && widthOf(start, end) > width) {
      let cut = end - 1;
      while (cut > start + 1 && widthOf(start, cut) > width) cut--;
      parts.push([start, cut]);
      parts.cuts++;
      start = cut;
    }
  }
  parts.push([start, end]);
  return parts;
}

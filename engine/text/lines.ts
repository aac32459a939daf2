import { fonts } from '../assets/fonts.ts';

/** Signs that may not begin a line. */
const CLOSING = /^[，。、；：？！”’）》】…,.;:?!)%]$/;
/** Signs that may not end one. */
const OPENING = /^[“‘（《【(]$/;

/** Pieces that stay together: a word or number, or one Chinese character with the signs that cling to it. */
function pieces(line: string): string[] {
  const parts = line.match(/[\p{Script=Latin}\d.,'-]*[\p{Script=Latin}\d]|\s+|./gsu) ?? [];
  const joined: string[] = [];
  for (const part of parts) {
    const last = joined.at(-1);
    if (last !== undefined && (CLOSING.test(part) || OPENING.test(last.at(-1)!)))
      joined[joined.length - 1] = last + part;
    else joined.push(part);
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

/** The parts of one line, by their places in it, that fit the width; `widthOf` measures from one place to another. */
export function wrapLine(
  line: string,
  width: number,
  widthOf: (from: number, to: number) => number,
): [from: number, to: number][] {
  const parts: [number, number][] = [];
  const withoutSpace = (from: number, to: number) => from + line.slice(from, to).trimEnd().length;
  let start = 0;
  let end = 0;
  for (const piece of pieces(line)) {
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
      start = cut;
    }
  }
  parts.push([start, end]);
  return parts;
}

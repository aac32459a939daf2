import { fonts } from '../assets/fonts.ts';
import { wrapLine } from './lines.ts';
import type { Look, Run } from './markup.ts';

/** A text of one look on one line, and where it begins. */
export interface Span extends Run {
  readonly x: number;
  readonly width: number;
  readonly size: number;
}

export interface RichLine {
  readonly spans: readonly Span[];
  readonly width: number;
  /** The largest font size in it. */
  readonly size: number;
}

/** Sets runs in lines, as `breakLines` does for a text of one look. */
export function setRichLines(runs: readonly Run[], size: number, width = 0): RichLine[] {
  const text = runs.map((run) => run.text).join('');
  const looks = runs.flatMap((run) => Array<Look>(run.text.length).fill(run.look));
  const spansOf = (from: number, to: number): Span[] => {
    const spans: Span[] = [];
    let x = 0;
    for (let start = from; start < to; ) {
      const look = looks[start]!;
      let end = start + 1;
      while (end < to && looks[end] === look) end++;
      const part = text.slice(start, end);
      const span = { text: part, look, x, size: look.size ?? size, width: 0 };
      span.width = fonts.widthOf(part, span.size);
      spans.push(span);
      x += span.width;
      start = end;
    }
    return spans;
  };
  const widthOf = (from: number, to: number) => {
    const last = spansOf(from, to).at(-1);
    return last ? last.x + last.width : 0;
  };

  const lines: RichLine[] = [];
  let start = 0;
  for (const line of text.split('\n')) {
    const begin = start;
    const parts =
      width > 0
        ? wrapLine(line, width, (from, to) => widthOf(begin + from, begin + to))
        : [[0, line.length] as const];
    for (const [from, to] of parts) {
      const spans = spansOf(begin + from, begin + to);
      lines.push({
        spans,
        width: widthOf(begin + from, begin + to),
        size: Math.max(...(spans.length ? spans.map((span) => span.size) : [size])),
      });
    }
    start += line.length + 1;
  }
  return lines;
}

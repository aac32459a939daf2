import { below, beside, type Drawing, INK, LINE, moved, shape, space, words } from './drawing.ts';

/** A number, a sign, words, a blank or a fraction. */
export interface Token {
  kind: 'number' | 'sign' | 'words' | 'blank' | 'fraction';
  drawing: Drawing;
}

const FRAME = { width: 46, height: 26, round: 6 };
/** So many characters have room in an ordinary frame. */
const ROOMY = 3;

/** The reader of photographed sheets knows frames of this form only, with nothing else within four points. */
export function blank(answers: readonly string[]): Drawing {
  const scale = answers[0]!.length > ROOMY ? 1.3 : 1;
  const [width, height, round] = [FRAME.width * scale, FRAME.height * scale, FRAME.round * scale];
  return {
    ...shape(width, height, roundedBox(width, height, round), { stroke: LINE, thick: 0.8 }),
    blanks: [{ x: 0, y: 0, width, height, answers }],
  };
}

export function roundedBox(width: number, height: number, round: number): string {
  const [w, h, r] = [width, height, round];
  return `M${r} 0H${w - r}A${r} ${r} 0 0 1 ${w} ${r}V${h - r}A${r} ${r} 0 0 1 ${w - r} ${h}H${r}A${r} ${r} 0 0 1 0 ${h - r}V${r}A${r} ${r} 0 0 1 ${r} 0Z`;
}

/** "3,4|4,3" are the answers of two blanks: 3 and 4, or 4 and 3. */
export function answersOf(answer: string): string[][] {
  const ways = answer.split('|').map((way) => way.split(','));
  return ways[0]!.map((_, i) => ways.map((way) => way[i] ?? ''));
}

const SIGNS: Record<string, string> = { '*': '×', '/': '÷' };
const PARTS = /(?:\d+|\?)\/(?:\d+|\?)|\d+(?:\.\d+)?|\?|[-+*/×÷=<>]|[^\d?*/×÷=<>+-]+/g;
const WHOLE_PARTS = /\d+(?:\.\d+)?|\?|[-+*/×÷=<>]|[^\d?*/×÷=<>+-]+/g;

export interface Writing {
  size: number;
  /** "1/4" is a quarter, not a division. */
  fractions?: boolean;
}

/** A formula or sentence; each "?" is a blank, and takes the next of the answers. */
export function tokensOf(text: string, answers: string[][], { size, fractions }: Writing): Token[] {
  const taken = [...answers];
  // Where one number goes into every blank, it is given once.
  const next = () => blank(taken.shift() ?? answers.at(-1) ?? ['']);
  return (text.match(fractions ? PARTS : WHOLE_PARTS) ?? []).map((part): Token => {
    if (part === '?') return { kind: 'blank', drawing: next() };
    if (part.includes('/') && part.length > 1) {
      const [top, bottom] = part.split('/').map((n) => (n === '?' ? next() : words(n, size * 0.9)));
      return { kind: 'fraction', drawing: fraction(top!, bottom!) };
    }
    if (/^[\d.]+$/.test(part)) return { kind: 'number', drawing: words(part, size) };
    if (part.length === 1 && part < '\u2e80' && part !== '…')
      return { kind: 'sign', drawing: words(SIGNS[part] ?? part, size) };
    // Between numbers a whole character's width would be too much.
    if (part === '，')
      return { kind: 'words', drawing: { ...moved(words(',', size), -size / 4, 0), width: size / 3 } };
    return { kind: 'words', drawing: words(part.trim(), part.startsWith('…') ? size * 0.6 : size * 0.8) };
  });
}

function fraction(top: Drawing, bottom: Drawing): Drawing {
  const width = Math.max(top.width, bottom.width) + 4;
  const bar = shape(width, 0, `M0 0H${width}`, { stroke: INK, thick: 1.1 });
  const gap = top.blanks || bottom.blanks ? 4.5 : 1.5;
  return below([top, bar, bottom], gap, 'middle');
}

/**
 * The same line of several exercises. Where it is their only one and all are built alike, their first frames stand below
 * each other, so that the eye runs down them. Room for that is before the formula: within it, digits would seem lost.
 */
export function inColumns(lines: readonly Token[][], isOnlyLine: boolean): Drawing[] {
  const kinds = (line: readonly Token[]) => line.map(({ kind }) => kind).join();
  const first = kinds(lines[0] ?? []);
  const alike = isOnlyLine && !first.includes('words') && lines.every((line) => kinds(line) === first);
  const leadOf = (line: readonly Token[]) => {
    const frame = Math.max(0, kinds(line).split(',').indexOf('blank'));
    return line.slice(0, frame).reduce((width, { drawing }) => width + drawing.width, 0);
  };
  const widest = alike ? Math.max(...lines.map(leadOf)) : 0;
  // Larger frames in some lines move none of the others down.
  const high = Math.max(0, ...lines.flatMap((line) => line.map(({ drawing }) => drawing.height)));
  const drawings = lines.map((line) =>
    beside([
      space(alike ? widest - leadOf(line) : 0, high),
      ...line.flatMap(({ drawing }, i) => [space(i === 0 ? 0 : gapBetween(line[i - 1]!, line[i]!)), drawing]),
    ]),
  );
  // Each takes as much room as the longest: none is left out for its length.
  const width = Math.max(...drawings.map((drawing) => drawing.width));
  return alike ? drawings.map((drawing) => ({ ...drawing, width })) : drawings;
}

const gapBetween = (a: Token, b: Token) =>
  a.kind === 'blank' || b.kind === 'blank' ? 4.5 : a.kind === 'words' || b.kind === 'words' ? 2.5 : 2;

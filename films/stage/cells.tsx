import type { NodeProps } from '#engine';
import { NumberCell, SignCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';

/** A number, a word or a sign that comes to its place by itself; `stage.write` writes a whole row. */
export function Cell({ text, ...place }: NodeProps & { text: string; size?: number }) {
  const Kind = /[-+×÷=]/.test(text) ? SignCell : NumberCell;
  return <Kind text={text} size={96} {...place} />;
}

/** Where numbers and signs stand that are written in a row; "?" is a blank. */
export function across(texts: readonly string[]): number[] {
  const widths = texts.map((text) => (text === '?' ? 150 : 45 + 40 * text.length));
  const left = -widths.reduce((sum, width) => sum + width, 0) / 2;
  return widths.map((width, i) => left + widths.slice(0, i).reduce((sum, before) => sum + before, width / 2));
}

import type { NodeProps } from '#engine';
import { NumberCell, SignCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';

/** A number, a word or a sign that comes to its place by itself; `stage.write` writes a whole row. */
export function Cell({ text, ...place }: NodeProps & { text: string; size?: number }) {
  const Kind = /[-+×÷=]/.test(text) ? SignCell : NumberCell;
  return <Kind text={text} size={96} {...place} />;
}

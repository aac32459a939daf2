import type { TopicViewBase } from '../TopicViewBase.ts';
import { FormulaFactoryHorizontal } from './FormulaFactoryHorizontal.ts';
import { type BoxAnswer, seatBoxes } from './seatBoxes.ts';
import { setRows } from './sheet.ts';

/** Width of a blank for one digit, and for each further one. */
const BOX = { width: 84, more: 34 };

/** Writes a formula in one row, with a blank for each "?". */
export function writeFormula(
  view: TopicViewBase,
  tokens: readonly string[],
  answers: readonly BoxAnswer[],
): void {
  const factory = new FormulaFactoryHorizontal();
  factory.createSimpleLine(tokens);
  for (const [i, { node }] of factory.answerBoxArr.entries())
    node.width = BOX.width + BOX.more * (longest(answers[i]) - 1);
  setRows(view, factory.lines);
  seatBoxes(view, factory.answerBoxArr, answers);
}

function longest(answer: BoxAnswer = ''): number {
  const values = typeof answer === 'string' ? [answer] : answer;
  return Math.max(1, ...values.map((each) => (typeof each === 'string' ? each : each.value).length));
}

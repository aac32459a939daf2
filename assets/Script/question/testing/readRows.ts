import { Label, type Node } from '#engine';
import { FormulaElementAnswerBox } from '../frame/formula/FormulaElementAnswerBox.ts';
import type { TopicViewBase } from '../frame/TopicViewBase.ts';

/** Names of pieces that are drawn, and how they read. */
const DRAWN: Readonly<Record<string, string>> = {
  'splitLine-001': '=',
  DivisionVerticalSplitLine2: '=',
  bracket: ')',
  Line: '/',
};

/** What a formula's rows say: places that show nothing as "_", blanks as their turn in brackets. */
export function readRows(view: TopicViewBase): string[] {
  const read = (node: Node): string => {
    const turn = node.getComponent(FormulaElementAnswerBox)?.activeOrder;
    if (turn !== undefined) return `[${turn}]`;
    const label = node.getChildByName('label')?.getComponent(Label);
    if (label) return (node.opacity && label.text.trimEnd()) || '_';
    return DRAWN[node.name] ?? node.children.map(read).join('');
  };
  return view.topicContainer!.children.map(read);
}

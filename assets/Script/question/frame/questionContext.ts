import type { Node } from '#engine';
import { TopicViewBase } from './TopicViewBase.ts';
import type { QuestionContext } from './viewData.ts';

/** Who shows the question that a node is part of. */
export function questionContext(part: Node): QuestionContext {
  for (let node: Node | null = part; node; node = node.parent) {
    const view = node.getComponent(TopicViewBase);
    if (view) return view.context;
  }
  throw new Error(`"${part.name}" is part of no question`);
}

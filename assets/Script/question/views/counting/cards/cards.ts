import { Label, type Layout, type Prefab } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { inOrder } from '../../../frame/pictures/groups.ts';
import type { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { Option60 } from '../../choosing/Option60.ts';

/** Of cards with up to five things, and with more. */
const HEIGHT = [216, 346] as const;
const PADDING = 26;

/** An equation of cards and signs, and what it is made of. */
export interface EquationView extends TopicViewBase {
  topicNodes: Layout;
  termPfb: Prefab;
  slotPfb: Prefab;
  numberPfb: Prefab;
  signPfb: Prefab;
}

/** The parts of "2+?=5|1,3,4". */
export function readCards(view: TopicViewBase) {
  const { nativeString } = view;
  const [equation = '', choices, more] = nativeString.split('|');
  const tokens = tokenize(equation);
  if (!choices || more !== undefined || !tokens.includes('?'))
    throw new Error(`${view.constructor.name}->config error ${nativeString}`);
  const options = choices.split(',');
  return { tokens, options, most: Math.max(...[...tokens, ...options].map((text) => Number(text) || 0)) };
}

/** All cards of a question are as high as its largest group needs. */
function size(card: Option60, most: number): void {
  card.node.height = HEIGHT[most > 5 ? 1 : 0];
  card.container.height = card.node.height - PADDING;
}

export function showGroup(card: Option60, text: string, picture: PicturePath, most: number): void {
  size(card, most);
  card.showPictures(picture, inOrder(Number(text), card.container, most));
}

/** Writes the equation, and gives its blanks. With a picture its numbers are cards too. */
export function layEquation(
  view: EquationView,
  tokens: readonly string[],
  most: number,
  picture?: PicturePath,
): Option60[] {
  const row = view.topicNodes.node;
  row.destroyAllChildren();
  const slots: Option60[] = [];
  for (const token of tokens) {
    const isNumber = /\d/.test(token);
    const pfb =
      token === '?' ? view.slotPfb : !isNumber ? view.signPfb : picture ? view.termPfb : view.numberPfb;
    const node = row.addChild(pfb.instantiate());
    const card = node.getComponent(Option60);
    if (!card) node.getComponent(Label)!.text = { '*': '×', '/': '÷' }[token] ?? token;
    else if (token !== '?') showGroup(card, token, picture!, most);
    else {
      card.showText(token);
      if (picture) size(card, most);
      slots.push(card);
    }
  }
  view.topicNodes.updateLayout();
  row.scale = Math.min(1, CONTENT_WIDTH / row.width);
  view.node.height = Math.max(...row.children.map(({ height }) => height)) * row.scale;
  return slots;
}

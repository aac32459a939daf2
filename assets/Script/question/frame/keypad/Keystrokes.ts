import type { Tween } from '#engine';
import { KEYBOARD, type KeyKind } from '../../../data/questions/keys.ts';
import type { TopicViewBase } from '../TopicViewBase.ts';
import { shake } from '../verdicts.ts';

/** Seconds without a key after which an answer that was begun asks for the rest. */
const PATIENCE = 4;

/** No key goes without an answer: where one brings no verdict, the open blank shows that it waits for more. */
export class Keystrokes {
  private waiting: Tween<object> | null = null;

  /** `isSettled`: nothing was typed since the last verdict, and OK is still meant for that one. */
  constructor(private isSettled = false) {}

  /** `use` does what the key does, and tells whether that brought a verdict. */
  take(view: TopicViewBase, key: KeyKind, use: () => boolean): void {
    const isOK = key === KEYBOARD.OK;
    this.waiting?.stop();
    if (!(isOK && this.isSettled)) {
      const isJudged = use();
      this.isSettled = isJudged || (this.isSettled && key === KEYBOARD.DEL);
      if (isJudged) return;
    }
    if (isOK) askForMore(view);
    this.waiting = view.run.every(PATIENCE, () => askForMore(view, true));
  }
}

/** The blank whose turn it is hops, with its free place in sight. */
function askForMore(view: TopicViewBase, onlyBegun = false): void {
  const free = view.blanks.filter(({ blank, answer }) => blank.text.length < answer.length);
  // Blanks may stand in another order than that in which they are filled.
  const open = free.find(({ blank }) => blank.focused) ?? free[0];
  if (!open || (onlyBegun && !open.blank.text)) return;
  const { blank, answer } = open;
  if (blank.text) blank.free = answer.length - blank.text.length;
  shake(view.run, blank.node, { axis: 'y' });
}

import type { PicturePath } from '#engine/assets/pictures';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { KEYBOARD_CLICK_EVENT } from '../../../data/questions/keys.ts';
import { TopicViewBaseGuide } from '../../frame/guide/TopicViewBaseGuide.ts';
import { ItemRes } from '../../frame/pictures/ItemRes.ts';
import { shake } from '../../frame/verdicts.ts';

/** Things to count, and blanks that are filled on the keypad. */
export class CountingView extends TopicViewBaseGuide {
  /** What can be counted. */
  protected get things(): ItemRes {
    return this.getComponent(ItemRes)!;
  }

  /** One for each group, all different while there are enough. */
  protected getImgs(num: number): PicturePath[] {
    const pictures = this.things.getRandomImgs(num);
    return Array.from({ length: num }, (_, i) => pictures[i % pictures.length]!);
  }

  override onNoAction(): void {
    super.onNoAction();
    for (const blank of this.answerNodeArr) shake(this.run, blank);
  }

  override updateAnswerUI(answer: string, index = 0): void {
    super.updateAnswerUI(answer, index);
    this.onKeyboardInput();
  }

  /** The finger that shows the keys goes on to the next one. */
  onKeyboardInput(): void {
    this.onUserOparate();
    this.guide.next();
  }

  /** Where boxes take the keys themselves. */
  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(KEYBOARD_CLICK_EVENT, this.onKeyboardInput, this);
  }
}

import type { Node } from '#engine';
import { BaseView } from '../../app/views/BaseView.ts';
import { LevelType } from '../../data/levels.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { comeIn } from '../../question/frame/level/LevelFrame.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';

/** Lengths of the progress bar, alone and beside the clock. */
const LONG = 426;
const SHORT = 300;
/** What the button of the teaching video takes at the end. */
const BUTTON = 100;

const CLOCK = 176;
const COUNT = 544;

/** For developers. */
export const aboutTopic = ({ topicId, type, nativeTopic }: Topic) =>
  `ID: ${topicId}\nType: ${type}\nNativeTopic: ${nativeTopic}`;

/** How far the level is, and the clock of a school child's challenge. */
export class PVETopGameController extends BaseView {
  /** There for some levels only. */
  videoBtn: Node | null = null;

  /** With the first question. */
  comeIn(): void {
    this.node.active = true;
    comeIn(this.node);
  }

  updateTimeUI(seconds: number): void {
    this.SetText('ClockBG/Clock/ClockNum', String(seconds));
  }

  /** The clock shows in school challenges only, never without a level; the bar makes room for it. */
  initTimeUI(levelType: LevelType | undefined): void {
    const isTimed = levelType === LevelType.Challenge && !PVETopicDataManager.Instance.isInPreschool();
    this.show('ClockBG', isTimed);
    this.show('ClockBG/Clock', true);
    this.show('ClockBG/CloclTimeOut', false);
    this.updateTimeUI(0);
    const bar = this.GetProgressBar('TopProgressBg/ProgressBar')!;
    const room = this.videoBtn?.active ? BUTTON : 0;
    bar.totalLength = (isTimed ? SHORT : LONG) - room;
    this.GetGameObject('ClockBG')!.x = CLOCK - room;
    this.GetGameObject('TopProgressBg/Content')!.x = COUNT - room;
    this.GetGameObject('TopProgressBg/Track')!.width = bar.totalLength + 16;
  }

  timeoutUI(): void {
    this.show('ClockBG/CloclTimeOut', true);
    this.show('ClockBG/Clock', false);
  }

  updateProgressCells(done: number, all: number): void {
    this.show('TopProgressBg/Flower/FlowerInnerBg1', done <= 0);
    this.show('TopProgressBg/Flower/FlowerInnerBg2', done > 0);
    const bar = this.GetProgressBar('TopProgressBg/ProgressBar')!;
    // The last question's part is the largest: its flower opens at the very end.
    bar.progress = (done === all - 1 ? done - 0.5 : done) / all;
    this.SetText('TopProgressBg/Content', `${done}/${all}`);
    this.GetGameObject('TopProgressBg/Flower')!.x = bar.node.x + bar.totalLength * bar.progress;
  }

  updateQuestionInfo(topic: Topic | undefined): void {
    if (!topic) return;
    this.SetText('DebugInfo/LabelInfo', aboutTopic(topic));
  }

  private show(path: string, isShown: boolean): void {
    const node = this.GetGameObject(path);
    if (node) node.active = isShown;
  }
}

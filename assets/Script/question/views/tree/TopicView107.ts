import type { Prefab } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { LOG_TAG } from '../../../data/log/QZLog.ts';
import { TOPICTYPE } from '../../../data/questions/topicTypes.ts';
import { hasHeard, keepHeard } from '../../frame/guide/heardStories.ts';
import { sound } from './sounds.ts';
import { TreeClimb } from './TreeClimb.ts';

/** How a question's answer names a sign. */
const SIGNS: Readonly<Record<string, string>> = { 1: '+', 2: '-' };
export const STORY = 'tree';
/** Birds, out of ten, that are enough. */
const ENOUGH = 8;

/** Up the tree in ten questions. Which number is missing? Or, as type 108: which sign? */
export class TopicView107 extends TreeClimb {
  /** In place of the option with a number. */
  pbSignOption!: Prefab;

  protected readonly tag = LOG_TAG.TopicView107;

  private get asksSign(): boolean {
    return this.topicType === TOPICTYPE.Topic108;
  }

  protected override get optionPrefab(): Prefab {
    return this.asksSign ? this.pbSignOption : this.pbOption;
  }

  protected get birdsAtHome(): number {
    const { climbed } = this.tree;
    return climbed < ENOUGH ? 0 : climbed;
  }

  override textOf(value: number | string): string {
    return (this.asksSign && SIGNS[value]) || super.textOf(value);
  }

  override async playTargetAnimation(_target: string, isFirstInit = false): Promise<void> {
    const isNew = isFirstInit && !hasHeard(STORY);
    if (isNew) {
      await this.playStoryAnimation();
      keepHeard(STORY);
    } else if (isFirstInit) {
      // The bean comes running while the first question does.
      this.locked = true;
      void this.playCharacterLoadAnimation();
    } else this.tree.climber.spine.play('loop_l');
    void this.tellHow(isNew ? 2 : 0.5);
  }

  protected override onArrived(): void {
    this.locked = false;
  }

  /** By then the first question is there. The goal is heard to its end, and who has answered needs no telling. */
  private async tellHow(delay: number): Promise<void> {
    await this.waitToSpeak(delay);
    const { topic107_5, topic107_6 } = AudioClips.Instance;
    if (!this.currentTopicIndex && !this.isClimbing) sound(this.asksSign ? topic107_6 : topic107_5);
  }

  /** The first time a finger points at the right one. */
  protected override async generateOptions(): Promise<void> {
    await super.generateOptions();
    if (this.currentTopicIndex > 0 || this.guide.isOver) return;
    const right = this.options.filter(({ data }) => data === this.answer);
    void this.guide.show(right.map(({ node }) => node));
  }

  protected override optionValues(): number[] {
    return this.asksSign ? [1, 2] : super.optionValues();
  }

  override onTapOption(value: number): void {
    if (!this.locked) this.guide.next();
    super.onTapOption(value);
  }
}

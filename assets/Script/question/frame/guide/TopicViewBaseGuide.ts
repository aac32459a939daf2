import type { Node } from '#engine';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { services } from '../../../data/services.ts';
import type { TitleRecord } from '../../../data/Travel.ts';
import { travelTable } from '../../../data/TravelTable.ts';
import { Drag, type DragOptions } from '../drag/Drag.ts';
import { TopicViewBase } from '../TopicViewBase.ts';
import { Guide } from './Guide.ts';
import { Reminder } from './Reminder.ts';

/** Base of the screens that are answered by tapping and dragging, and of most that count pictures. */
export class TopicViewBaseGuide extends TopicViewBase {
  /** Address of the spoken title once it was looked up. */
  audioURL = '';

  readonly guide = new Guide(this);
  private readonly reminder = new Reminder(this, () => this.onNoAction());
  private isLocked = false;
  private drags: Drag[] = [];

  /** Views take no input while it is set. What the child holds then goes home. */
  get locked(): boolean {
    return this.isLocked;
  }

  set locked(value: boolean) {
    this.isLocked = value;
    for (const drag of this.drags) drag.locked = value;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.drags = [];
    this.audioURL = '';
    if (this.context === 'preview') {
      this.locked = true;
      return;
    }
    this.reminder.restart();
    eventCenter.off(EventQuestion.KeyboardClick, this.onUserOparate, this);
    eventCenter.on(EventQuestion.KeyboardClick, this.onUserOparate, this);
  }

  /** The child did something: it needs no reminder for now, and the voice that tells the task stops. */
  onUserOparate(): void {
    this.reminder.restart();
    this.talk?.hush();
    AudioController.Instance.stopEffect();
  }

  override onTaskTold(): void {
    this.reminder.restart();
  }

  /** Nothing has happened for a while: tells the task again. Views also shake what is to be touched. */
  onNoAction(): void {
    this.sayTask();
  }

  sayTask(): void {
    this.audioURL ||= this.title?.audio ?? '';
    if (this.audioURL) void AudioController.Instance.playUrlEffect2(this.audioURL).catch(() => {});
  }

  /** The question's own, or else the level's. */
  protected get title(): TitleRecord | undefined {
    return (
      travelTable.getTitleData(this.config?.titleId ?? -1) ??
      travelTable.getTitleData(services.PVETopicDataManager.getCurTravel()?.titleId ?? -1)
    );
  }

  /** What the child answered, for the wrong-question book, where there is neither a box nor a blank to read. */
  getUserAnswer(): string[] {
    return [];
  }

  /** Shows an answer of another time. */
  restoreUserAnswer(_answers: string[]): void {}

  /** Cards that can be dragged while the view isn't locked. */
  makeDrag(options: DragOptions): Drag {
    const onPick = (thing: Parameters<NonNullable<DragOptions['onPick']>>[0]) => {
      this.onUserOparate();
      options.onPick?.(thing);
    };
    const drag = new Drag(this.run, { ...options, onPick });
    drag.locked = this.isLocked;
    this.drags.push(drag);
    return drag;
  }

  /** The first time, a finger shows how the thing is carried to its place; the child has the next turn. */
  protected async guideDrag(thing: Node | undefined, target: Node | undefined): Promise<void> {
    if (!thing || !target || !(await this.guide.show([thing]).catch(() => false))) return;
    this.locked = true;
    await this.run.wait(1);
    this.onUserOparate();
    await this.guide.lead(target.worldPosition, 2);
    this.guide.next();
    this.locked = false;
  }

  protected override onDisable(): void {
    this.reminder.stop();
  }
}

import { type Button, Handler, type Node, type Prefab, type Tween } from '#engine';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { paintButton } from '../../../app/widgets/paintButton.ts';
import type { Drag, DragOptions } from '../../frame/drag/Drag.ts';
import { TopicViewBaseGuide } from '../../frame/guide/TopicViewBaseGuide.ts';
import { pulse, shake } from '../../frame/verdicts.ts';

/** Seconds for which a wrong answer stays. */
const MISTAKE = 1;

/** Cards are dragged into slots, can be cleared away, and are judged when the child hands them in. */
export abstract class DragView extends TopicViewBaseGuide {
  btnClear!: Button;
  btnSubmit!: Button;
  /** Drawn where a card is missing in the tray. */
  gapPfb: Prefab | null = null;

  readonly slots: Node[] = [];
  readonly options: Node[] = [];

  private drag!: Drag;
  private pulse: Tween<Node> | null = null;

  /** What the child has put into a slot. */
  protected abstract inSlot(slot: Node): Node[];
  /** Shows at each slot, or card, whether it is right. */
  protected abstract judge(): boolean;
  protected abstract unmark(): void;

  onClickClear(): void {
    void AudioController.Instance.playCommonEffect();
    if (!this.locked) this.clear();
  }

  onClickSubmit(): void {
    this.pulse?.stop();
    void AudioController.Instance.playCommonEffect();
    if (!this.locked && this.isFull) void this.restoreSubmit(this.judge());
  }

  /** Behind a right answer the question is over; a wrong one can be looked at before the cards go home. */
  protected async restoreSubmit(isRight: boolean): Promise<void> {
    const { run } = this;
    this.locked = true;
    this.report(isRight);
    if (isRight) return;
    await run.wait(MISTAKE);
    this.unmark();
    this.clear();
    this.locked = false;
  }

  override onNoAction(): void {
    super.onNoAction();
    for (const option of this.options) if (this.drag.isHome(option)) shake(this.run, option);
  }

  /** The verdict's mark comes over the last slot's corner. */
  override adjustJudgeAni(): void {
    const { x, y, width, height } = this.slots.at(-1)!.boxInWorld;
    this.topicJudge_sp!.node.worldPosition = { x: x + width, y: y + height };
  }

  protected override onLoad(): void {
    super.onLoad();
    this.btnClear.handlers = [new Handler(this, 'onClickClear')];
    this.btnSubmit.handlers = [new Handler(this, 'onClickSubmit')];
  }

  protected offer(slots: readonly Node[], options: readonly Node[], how: Partial<DragOptions> = {}): void {
    this.slots.splice(0, Infinity, ...slots);
    this.options.splice(0, Infinity, ...options);
    const isPlayed = this.context !== 'preview';
    this.locked = !isPlayed;
    this.pulse = null;
    for (const { node } of [this.btnClear, this.btnSubmit]) node.active = isPlayed;
    this.drag = this.makeDrag({
      targets: () => slots,
      gap: this.gapPfb ?? undefined,
      onPick: () => this.guide.next(),
      onDrop: (card, slot) => this.drop(card, slot),
      ...how,
    });
    for (const option of options) this.drag.add(option);
    for (const slot of slots)
      for (const change of ['child-added', 'child-removed']) slot.on(change, this.refresh, this);
    this.refresh();
  }

  /** A slot has room for one card: the one that lay there goes home. */
  protected accept(_card: Node, slot: Node): boolean {
    for (const other of this.inSlot(slot)) void this.drag.home(other);
    return true;
  }

  protected clear(): void {
    for (const slot of this.slots) for (const card of this.inSlot(slot)) void this.drag.home(card);
  }

  protected get isFull(): boolean {
    return this.slots.length > 0 && this.slots.every((slot) => this.inSlot(slot).length > 0);
  }

  private drop(card: Node, slot: Node): boolean {
    if (!this.accept(card, slot)) return false;
    void AudioController.Instance.playCommonEffect();
    // Once in a question the way to hand it in is shown.
    this.pulse ??= pulse(this.run, this.btnSubmit.node);
    return true;
  }

  /** After each change. The buttons are grey while there is nothing to do for them. */
  protected refresh(): void {
    paintButton(this.btnClear, this.slots.some((slot) => this.inSlot(slot).length) ? 'orange' : 'grey');
    paintButton(this.btnSubmit, this.isFull ? 'green' : 'grey');
  }
}

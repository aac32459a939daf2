/*
 * Shows one term as a button and marks it when chosen. A tap sends the term to the buttons that
 * listen, which repaint themselves by comparing it with their own, and then stores it in the
 * owning page. updateData reads that stored term for the first painting.
 */
import { Component, Label, type Picture, Sprite } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { showChoice } from './choice.ts';
import type { PageBookPrint } from './PageBookPrint.ts';

/** A term in the choice of practice sheets. */
export class BookPrintListItemTerm extends Component {
  /** Not chosen, chosen. */
  spriteFrameSelectState: readonly Picture[] = [];

  term = 1;
  owner: PageBookPrint | null = null;

  updateData(term: number, owner: PageBookPrint): void {
    this.term = term;
    this.owner = owner;
    // Just 1 is the first term; other numbers are shown as the second.
    this.label.text = term === 1 ? '上学期' : '下学期';
    this.refresh(owner.currentSelectTerm);
  }

  protected override onLoad(): void {
    eventCenter.on('BookPrintListItemTermOnTap', this.refresh, this);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  onTap(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    // Listeners get the term as an argument, as the owner still holds the former one at this
    // point.
    eventCenter.emit('BookPrintListItemTermOnTap', this.term);
    if (this.owner) this.owner.currentSelectTerm = this.term;
  }

  private get label(): Label {
    return this.node.getChildByName('Label')!.getComponent(Label)!;
  }

  private refresh(chosen: number): void {
    const ground = this.node.getChildByName('bg')!.getComponent(Sprite)!;
    showChoice(chosen === this.term, ground, this.spriteFrameSelectState, this.label);
  }
}

/*
 * Shows one grade as an icon and lets it be chosen if its sheets are open. A tap emits the grade
 * to the icons that listen, and each compares it with its own to show itself as chosen or not. The
 * owning page keeps the choice, from which updateData sets the first state.
 */
import { Component, Label, type Node, type Picture, Sprite } from '#engine';
import { frameOf } from '#engine/widgets/picture';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { BookPrintIsOpenGradeArray, GradeNameArray } from '../../data/grades.ts';
import { showChoice } from './choice.ts';
import type { PageBookPrint } from './PageBookPrint.ts';

/** A grade in the choice of practice sheets. */
export class BookPrintListItemGradeIcon extends Component {
  /** For grades whose sheets are still to come. */
  waitToOpen!: Node;
  spriteFrameHeadIcons: readonly Picture[] = [];
  /** Not chosen, chosen. */
  spriteFrameSelectState: readonly Picture[] = [];

  grade = 1;
  owner: PageBookPrint | null = null;

  updateData(grade: number, owner: PageBookPrint): void {
    this.grade = grade;
    this.owner = owner;
    this.node.getChildByName('icon')!.getComponent(Sprite)!.spriteFrame = frameOf(
      this.spriteFrameHeadIcons[grade] ?? null,
    );
    this.label.text = GradeNameArray[grade] ?? '';
    // Set from the same list that onTap checks, so the mark and the refusal agree.
    this.waitToOpen.active = !this.isOpen;
    this.refresh(owner.currentSelectGrade);
  }

  protected override onLoad(): void {
    eventCenter.on('BookPrintListItemGradeIconOnTap', this.refresh, this);
  }

  protected override onDestroy(): void {
    // Removes the listener from the shared event center, which would otherwise go on calling a
    // destroyed icon.
    eventCenter.targetOff(this);
  }

  onTap(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    // A closed grade only brings a message; neither the event nor the owner's choice changes.
    if (!this.isOpen) {
      void ToastManager.Instance.showToast('该年级暂未开放');
      return;
    }
    // The grade travels with the event, so listeners needn't read the owner, whose field is set
    // only after this call.
    eventCenter.emit('BookPrintListItemGradeIconOnTap', this.grade);
    if (this.owner) this.owner.currentSelectGrade = this.grade;
  }

  private get isOpen(): boolean {
    return BookPrintIsOpenGradeArray.includes(this.grade);
  }

  private get label(): Label {
    return this.node.getChildByName('Label')!.getComponent(Label)!;
  }

  private refresh(chosen: number): void {
    const ground = this.node.getChildByName('bg')!.getComponent(Sprite)!;
    showChoice(chosen === this.grade, ground, this.spriteFrameSelectState, this.label);
  }
}

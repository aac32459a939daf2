/*
 * Shows one chapter of the full list and sends a tap on it as BookPrintRefreshChapter. Rows listen
 * to that event as well, which both repaints them and locks them against further taps.
 */
import { Component, type Label, type Picture, type Sprite } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { showChoice } from './choice.ts';

/** A chapter in the list of all. The first choice counts: the list then closes. */
export class BookPrintListItemSwitchChapter extends Component {
  imgBg!: Sprite;
  /** Not chosen, chosen. */
  sfBgs: readonly Picture[] = [];
  lblChapterName!: Label;

  chapterId = 1;
  currentSelectChapterId = 1;
  /**
   * Set by the event rather than by the tap, so a choice made on one row locks the others that
   * listen too. Nothing in this class clears it.
   */
  clicked = false;

  updateData(chapterId: number, chapterName: string, currentChapter: number): void {
    this.chapterId = chapterId;
    this.currentSelectChapterId = currentChapter;
    this.lblChapterName.text = chapterName;
    this.show(currentChapter);
  }

  protected override onLoad(): void {
    eventCenter.on('BookPrintRefreshChapter', this.refresh, this);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  onTap(): void {
    // Tapping the chapter already current does nothing: no sound, no event, and so no closing of
    // the list.
    if (this.clicked || this.chapterId === this.currentSelectChapterId) return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    eventCenter.emit('BookPrintRefreshChapter', this.chapterId);
  }

  private refresh(chosen: number): void {
    this.clicked = true;
    this.show(chosen);
  }

  /**
   * Shared by updateData and refresh, so that the first painting doesn't lock the row.
   */
  private show(chosen: number): void {
    showChoice(chosen === this.chapterId, this.imgBg, this.sfBgs, this.lblChapterName);
  }
}

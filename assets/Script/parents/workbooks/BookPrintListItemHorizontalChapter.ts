/*
 * Shows one chapter as a tab and announces a tap on it through BookPrintRefreshChapter. The tabs
 * listen to the same event, so the old choice fades as the new one lights up, and a choice made in
 * the list of all chapters reaches them too.
 */
import { type Label, ListItem, type Picture, type Sprite } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { showChoice } from './choice.ts';
import type { PageBookPrint } from './PageBookPrint.ts';

/** A chapter's tab above the practice sheets. */
export class BookPrintListItemHorizontalChapter extends ListItem {
  title!: Label;
  spriteBg!: Sprite;
  /** Not chosen, chosen. */
  spriteFrameBg: readonly Picture[] = [];

  chapterId = 1;
  owner: PageBookPrint | null = null;

  updateData(chapterId: number, chapterName: string, owner: PageBookPrint): void {
    this.chapterId = chapterId;
    this.owner = owner;
    this.title.text = chapterName;
    // A tab filled after a choice has missed its event, so it starts from the owner's current
    // chapter.
    this.refresh(owner.currentChapterId);
  }

  protected override onLoad(): void {
    eventCenter.on('BookPrintRefreshChapter', this.refresh, this);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  onTap(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    // The tab leaves the owner's current chapter untouched and only sends the event.
    eventCenter.emit('BookPrintRefreshChapter', this.chapterId);
  }

  private refresh(chosen: number): void {
    showChoice(chosen === this.chapterId, this.spriteBg, this.spriteFrameBg, this.title);
  }
}

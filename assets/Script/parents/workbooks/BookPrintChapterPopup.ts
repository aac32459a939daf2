/*
 * Lists the chapters held by the owning page and closes after one is chosen. updateData must
 * supply the owner, whose map gives both the number of rows and their names. A tapped row emits
 * BookPrintRefreshChapter, which this popup hears too and answers by closing after a short delay.
 */
import type { Node, VirtualList } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { BookPrintListItemSwitchChapter } from './BookPrintListItemSwitchChapter.ts';
import type { PageBookPrint } from './PageBookPrint.ts';

/** Seconds in which the choice is seen before the list closes. */
const SEEN = 0.25;

/** All chapters of a term at once. */
export class BookPrintChapterPopup extends PopupBaseView {
  listChapter!: VirtualList;
  owner: PageBookPrint | null = null;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on('BookPrintRefreshChapter', this.onRefreshChapter, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  updateData(owner: PageBookPrint): void {
    this.owner = owner;
    // The count is set on a later tick, when the owner is already stored for the rows to read.
    this.scheduleOnce(() => {
      this.listChapter.itemCount = owner.curChapterKnowledgePointArrMap.size;
    });
  }

  onListItemRender(item: Node, index: number): void {
    if (!this.owner) return;
    // Chapters are looked up by numbers from 1 without gaps, so index 0 shows chapter 1. The name
    // comes from the chapter's first knowledge point, or stays empty if there is none.
    const chapterId = index + 1;
    const { curChapterKnowledgePointArrMap, currentChapterId } = this.owner;
    const name = curChapterKnowledgePointArrMap.get(chapterId)?.[0]?.chapterName ?? '';
    item.getComponent(BookPrintListItemSwitchChapter)!.updateData(chapterId, name, currentChapterId);
  }

  override onTapClose(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
  }

  private onRefreshChapter(): void {
    this.scheduleOnce(() => this.close(), SEEN);
  }
}

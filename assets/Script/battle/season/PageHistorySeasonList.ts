/*
 * Asks for the child's past seasons once on opening and shows them in a virtual list, or shows
 * emptyNode when there are none. updateData sets the row heights and the count, and onListRender
 * fills a row from the same array by its index. Both ask beginsYear, so a row's height and its
 * year heading agree.
 */
import type { ClickEvent, Node, VirtualList } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { type SeasonInfoBin, SeasonListItem, timeOf } from './SeasonListItem.ts';

/** What the year adds to a row. */
const YEAR_HEIGHT = 84;

/** The child's past seasons, as the backend tells them. */
export class PageHistorySeasonList extends PopupBaseView {
  listSeason!: VirtualList;
  emptyNode!: Node;
  /** Height of a row without a year. */
  rowHeight = 0;

  private seasonInfoDataList: readonly SeasonInfoBin[] | undefined;

  protected override async start(): Promise<void> {
    // Both stay hidden during the request, so the list does not look empty before the answer is
    // there.
    for (const node of [this.listSeason.node, this.emptyNode]) node.active = false;
    const seasons = (await PVPGameManager.Instance.getHistoryPvpData()) as SeasonInfoBin[] | undefined;
    if (!this.isValid) return;
    this.seasonInfoDataList = seasons;
    this.updateData();
  }

  updateData(): void {
    const seasons = this.seasonInfoDataList ?? [];
    this.listSeason.node.active = seasons.length > 0;
    this.emptyNode.active = seasons.length === 0;
    // Only rows that begin a year get a size of their own: for 2027, 2027, 2026 these are rows 0
    // and 2.
    const years = seasons.flatMap((_, i) => (this.beginsYear(i) ? [[i, this.rowHeight + YEAR_HEIGHT]] : []));
    this.listSeason.sizes = Object.fromEntries(years);
    this.listSeason.itemCount = seasons.length;
  }

  onListRender(row: Node, index: number): void {
    const season = this.seasonInfoDataList?.[index];
    if (season) row.getComponent(SeasonListItem)!.updateData(season, this.beginsYear(index));
  }

  override onBtnClicked(event: ClickEvent, data: string): void {
    super.onBtnClicked(event, data);
    if (event.target.name !== 'GotoPVP') return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
  }

  private beginsYear(index: number): boolean {
    const year = (i: number) => timeOf(this.seasonInfoDataList?.[i]?.startTime ?? '').getFullYear();
    // Compares neighbours only, so seasons of one year must stand together. An unreadable time
    // gives NaN, which equals nothing, so its row begins a year.
    return index === 0 || year(index) !== year(index - 1);
  }
}

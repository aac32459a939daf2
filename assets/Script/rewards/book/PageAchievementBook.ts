import { director, type Figure, type Node, type PageView, type Prefab, type Rect } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { onceArranged } from '../../app/views/onceArranged.ts';
import type { CustomIndicator } from '../../app/widgets/CustomIndicator.ts';
import type { TabView } from '../../app/widgets/TabView.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { measure } from '../../data/tools/decorators.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { tumi } from '../../net/tumi.ts';
import type { AchievementDataItem } from '../achievements/AchievementDataItem.ts';
import { AchievementDataManager } from '../achievements/AchievementDataManager.ts';
import { tabsOf } from './bookTabs.ts';
import { PageAchievementBookSinglePage } from './PageAchievementBookSinglePage.ts';

const HAND_SHOWED = 'ACHIEVEMENT_BOOK_HAND_SHOWED';
/** Makes up for what figures lose on their way through the screen's scales. */
const TOUCH = 0.5;
/** Seconds until the hand tells that pages turn, and between its hints. */
const FIRST_HINT = 2;
const NEXT_HINT = 3;

/** All badges, nine on a page: what the child has, and what comes next. */
export class PageAchievementBook extends PopupBaseView {
  tabView!: TabView;
  pageView!: PageView;
  /** The page view's content; what is around it is the part that shows. */
  pageContents!: Node[];
  pbSinglePage!: Prefab;
  pbEmptyPage!: Prefab;
  indicator!: CustomIndicator;
  spineHand!: Figure;

  readonly itemPerPage = 9;
  readonly initialPageIndex = 0;
  /** Copies, which take what the backend knows. */
  totalAchievementList: AchievementDataItem[] = [];
  classifiedAchievementList: AchievementDataItem[][] = [];
  classifiedAchievementPageLengthList: number[] = [];

  protected override onLoad(): void {
    super.onLoad();
    director.events.on('resize', () => onceArranged(this, this.fitPages), this);
    this.tabView.node.on('switch', this.onSwitchTab, this);
    this.pageView.node.on('page-turned', this.onScrollToPage, this);
    eventCenter.on('UpdateAchievementProgress', this.refreshPages, this);
    this.totalAchievementList = [...this.getCopyOfLocalAchievementMap().values()];
    this.refreshPages();
    this.tryShowHand();
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '成就本页面' });
  }

  protected override onDestroy(): void {
    director.events.offOwner(this);
    eventCenter.targetOff(this);
    super.onDestroy();
  }

  override onTapClose(): void {
    this.close();
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
  }

  getCopyOfLocalAchievementMap(): Map<string, AchievementDataItem> {
    const rows = [...AchievementDataManager.Instance.localAchievementMap];
    return new Map(rows.map(([key, row]) => [key, Utils.clone(row)]));
  }

  // ---- pages

  refreshPages(): void {
    this.classifyAchievementList();
    this.renderPages();
    this.refreshIndicator();
  }

  @measure
  classifyAchievementList(): void {
    const { allAchievementList, completedAchievementList } = AchievementDataManager.Instance;
    const tabs = tabsOf(this.totalAchievementList, allAchievementList, completedAchievementList);
    this.classifiedAchievementList = tabs;
    this.classifiedAchievementPageLengthList = tabs.map((rows) =>
      Math.max(1, Math.ceil(rows.length / this.itemPerPage)),
    );
  }

  /** In the next frame, when the old pages have gone. The child stays at its page. */
  renderPages(): void {
    const shown = this.pageView.pages.length ? this.pageView.currentPage : this.initialPageIndex;
    this.pageView.removeAllPages();
    this.scheduleOnce(() => {
      for (const rows of this.classifiedAchievementList)
        if (rows.length) for (const page of Utils.chunk(rows, this.itemPerPage)) this.generateOnePage(page);
        else this.pageView.addPage(this.pbEmptyPage.instantiate());
      this.pageView.scrollToPage(shown, 0);
      this.refreshIndicator();
    });
  }

  generateOnePage(rows: AchievementDataItem[]): void {
    const node = this.pbSinglePage.instantiate();
    const page = node.getComponent(PageAchievementBookSinglePage)!;
    page.setOuterBoundingBox(this.outerBox);
    page.updateData(rows, this.resLoader);
    this.pageView.addPage(node);
  }

  /** The pages beside the one that shows are touched: they are there before a finger moves them. */
  private get outerBox(): Rect {
    const { x, width, ...box } = this.pageContents[0]!.parent!.boxInWorld;
    return { x: x - TOUCH, width: width + 2 * TOUCH, ...box };
  }

  private readonly fitPages = (): void => {
    for (const page of this.pageView.pages)
      page.getComponent(PageAchievementBookSinglePage)?.setOuterBoundingBox(this.outerBox);
  };

  getPageIndexByTabIndex(tab: number): number {
    return this.classifiedAchievementPageLengthList.slice(0, tab).reduce((sum, pages) => sum + pages, 0);
  }

  getTabIndexByPageIndex(page: number): number {
    const tab = this.classifiedAchievementPageLengthList.findIndex(
      (_, i) => this.getPageIndexByTabIndex(i + 1) > page,
    );
    return Math.max(0, tab);
  }

  onSwitchTab(tab: number): void {
    this.pageView.scrollToPage(this.getPageIndexByTabIndex(tab), 0);
    this.onScrollToPage();
  }

  onScrollToPage(): void {
    const { currentPage } = this.pageView;
    const tab = this.getTabIndexByPageIndex(currentPage);
    this.tabView.switchTabImage(tab);
    this.tabView.currentIndex = tab;
    this.refreshIndicator();
    if (currentPage > 0) this.hideHand();
  }

  refreshIndicator(): void {
    const { currentPage } = this.pageView;
    const tab = this.getTabIndexByPageIndex(currentPage);
    this.indicator.node.active = !!this.classifiedAchievementList[tab]?.length;
    const pages = this.classifiedAchievementPageLengthList[tab] ?? 0;
    this.indicator.refresh(pages, currentPage - this.getPageIndexByTabIndex(tab));
  }

  // ---- the hand

  tryShowHand(): void {
    this.spineHand.node.active = false;
    if (LocalDataManager.Instance.getSingleValue(HAND_SHOWED)) return;
    this.spineHand.onComplete = () => {
      this.spineHand.node.active = false;
    };
    this.schedule(this.playHandAnimation, NEXT_HINT, Number.POSITIVE_INFINITY, FIRST_HINT);
  }

  private readonly playHandAnimation = (): void => {
    this.spineHand.node.active = true;
    this.spineHand.play('LeftMove', { loop: false });
  };

  /** The child has found out by itself. */
  hideHand(): void {
    this.spineHand.node.active = false;
    this.unschedule(this.playHandAnimation);
    LocalDataManager.Instance.setSingleValue(HAND_SHOWED, 'true');
  }
}

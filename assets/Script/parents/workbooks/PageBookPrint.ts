import { Align, type Label, type Node, type Prefab, tween, type VirtualList } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { type CfgBookPrint, CfgBookPrints } from '../../data/config/configs.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { GradeNameArray } from '../../data/grades.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath } from '../../data/paths.ts';
import { registered, services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { tumi } from '../../net/tumi.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { showMissionProgress } from '../activity.ts';
import type { BookPrintChapterPopup } from './BookPrintChapterPopup.ts';
import { BookPrintListItemGradeIcon } from './BookPrintListItemGradeIcon.ts';
import { BookPrintListItemHorizontalChapter } from './BookPrintListItemHorizontalChapter.ts';
import { BookPrintListItemKnowledgePoint } from './BookPrintListItemKnowledgePoint.ts';
import { BookPrintListItemTerm } from './BookPrintListItemTerm.ts';

/** "1-2": the second term of first grade. */
const LAST_CHOICE = 'BookPrintLastChoose';
const LIST = '打印列表页';
const CHOICE = '年级选择页';
const SLIDE = 0.3;

/** Practice sheets to print, by grade, term, chapter and knowledge point. */
export class PageBookPrint extends PopupBaseView {
  listHorizontalChapter!: VirtualList;
  listBottomKnowledge!: VirtualList;
  gradeContainer!: Node;
  pbGradeIconItem!: Prefab;
  termContainer!: Node;
  pbTermItem!: Prefab;
  btnChooseGrade!: Label;
  topPopup!: Node;

  /** What is marked in the panel; the lists follow when it is confirmed. */
  currentSelectGrade = 0;
  currentSelectTerm = 1;
  currentChapterId = 1;
  readonly curChapterKnowledgePointArrMap = new Map<number, CfgBookPrint[]>();

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    this.topPopup.active = false;
    const [grade, term] = `${LocalDataManager.Instance.getSingleValue(LAST_CHOICE) || '0-1'}`
      .split('-')
      .map(Number);
    this.currentSelectGrade = grade || 0;
    this.currentSelectTerm = term || 1;
    this.updateCurrentShownData();
    this.updateChapterAndKnowledge();
    this.initGradeChoosePopup();
    this.updateBtnGradeAndTerm(this.currentSelectGrade, this.currentSelectTerm);
    this.clearCacheFolder();
    void PopupManager.Instance.LoadCache(PopupResPath.PageLoadingPDF);
    eventCenter.on('BookPrintRefreshChapter', this.onRefreshChapter, this);
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.refresh, this);
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: LIST,
      custom_state: GradeNameArray[this.currentSelectGrade],
    });
    void ActivityManager.Instance.tryCompleteTask(TaskName.ViewWorkbook);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
    showMissionProgress();
  }

  override onTapClose(): void {
    click();
    track(LIST, '返回按钮');
    this.close();
    registered.MainScene?.Instance?.tryShowActivityTriggeredPopup();
  }

  // ---- the lists

  updateCurrentShownData(): void {
    this.curChapterKnowledgePointArrMap.clear();
    for (const sheet of Object.values(CfgBookPrints)) {
      if (sheet.grade !== this.currentSelectGrade || sheet.term !== this.currentSelectTerm) continue;
      const chapter = this.curChapterKnowledgePointArrMap.get(sheet.chapterId);
      if (chapter) chapter.push(sheet);
      else this.curChapterKnowledgePointArrMap.set(sheet.chapterId, [sheet]);
    }
  }

  updateChapterAndKnowledge(): void {
    this.listHorizontalChapter.itemCount = this.curChapterKnowledgePointArrMap.size;
    this.listHorizontalChapter.scrollToItem(0);
    this.showKnowledgePoints();
  }

  private refresh(): void {
    this.updateCurrentShownData();
    this.updateChapterAndKnowledge();
  }

  private get sheets(): readonly CfgBookPrint[] {
    return this.curChapterKnowledgePointArrMap.get(this.currentChapterId) ?? [];
  }

  private showKnowledgePoints(): void {
    this.listBottomKnowledge.itemCount = this.sheets.length;
    this.listBottomKnowledge.scrollToItem(0);
  }

  onListHorizontalChapterRender(item: Node, index: number): void {
    const chapterId = index + 1;
    const name = this.curChapterKnowledgePointArrMap.get(chapterId)?.[0]?.chapterName ?? '';
    item.getComponent(BookPrintListItemHorizontalChapter)!.updateData(chapterId, name, this);
  }

  onListBottomKnowledgeRender(item: Node, index: number): void {
    const row = item.getComponent(BookPrintListItemKnowledgePoint)!;
    row.updateData(index + 1, this.sheets[index]!, this.getCurrentChapterIndexInTerm(), this);
  }

  getCurrentChapterIndexInTerm(): number {
    const place = [...this.curChapterKnowledgePointArrMap.keys()].indexOf(this.currentChapterId);
    QZLog.debug(LOG_TAG.BookPrint, `当前知识点在学段的位置： ${Math.max(0, place)}`);
    return Math.max(0, place);
  }

  onRefreshChapter(chapterId: number): void {
    this.currentChapterId = chapterId;
    this.listHorizontalChapter.scrollToItem(chapterId - 1, SLIDE);
    this.showKnowledgePoints();
  }

  onTapSwitchChapter(): void {
    click();
    PopupManager.Instance.Popup<BookPrintChapterPopup>(
      PopupResPath.BookPrintChapterPopup,
      'BookPrintChapterPopup',
      (popup) => popup?.updateData(this),
    );
  }

  // ---- grade and term

  initGradeChoosePopup(): void {
    for (const old of [...this.gradeContainer.children, ...this.termContainer.children]) old.destroy();
    GradeNameArray.forEach((_, grade) => {
      const icon = this.gradeContainer.addChild(this.pbGradeIconItem.instantiate());
      icon.getComponent(BookPrintListItemGradeIcon)!.updateData(grade, this);
    });
    for (const term of [1, 2]) {
      const button = this.termContainer.addChild(this.pbTermItem.instantiate());
      button.getComponent(BookPrintListItemTerm)!.updateData(term, this);
    }
  }

  updateBtnGradeAndTerm(grade: number, term: number): void {
    this.btnChooseGrade.text = nameOf(grade, term);
  }

  showGradeChoosePopup(): void {
    click();
    this.topPopup.active = true;
    this.slide(-this.panel.node.height, 0, 'backOut');
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: CHOICE });
    track(LIST, '年级选择按钮');
  }

  async hideGradeChoosePopup(): Promise<void> {
    if (await this.slide(0, -this.panel.node.height, 'backIn')) this.topPopup.active = false;
  }

  onConfirmGradeAndTerm(): void {
    click();
    const { currentSelectGrade: grade, currentSelectTerm: term } = this;
    LocalDataManager.Instance.setSingleValue(LAST_CHOICE, `${grade}-${term}`);
    void this.hideGradeChoosePopup();
    this.updateBtnGradeAndTerm(grade, term);
    this.currentChapterId = 1;
    this.refresh();
    track(CHOICE, '“确定”按钮', { custom_state: nameOf(grade, term) });
    QZLog.info(LOG_TAG.BookPrint, '年级、学期', grade, term);
  }

  private get panel(): Align {
    return this.topPopup.getChildByName('root')!.getComponent(Align)!;
  }

  private slide(from: number, to: number, ease: 'backOut' | 'backIn'): Promise<boolean> {
    const { panel } = this;
    panel.top = from;
    panel.updateAlignment();
    const move = (part: number) => {
      panel.top = from + (to - from) * part;
      panel.updateAlignment();
    };
    return tween(panel).run(SLIDE, move, ease).play();
  }

  /** Sheets of earlier visits. */
  clearCacheFolder(): void {
    services.appFolder.removeFolder('pdfCache/');
  }
}

const nameOf = (grade: number, term: number) => `${GradeNameArray[grade]}${term === 1 ? '上' : '下'}`;
const click = () => void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
const track = (screen: string, element: string, more: object = {}) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element, ...more });

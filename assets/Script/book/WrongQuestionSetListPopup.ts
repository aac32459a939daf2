import { Align, type ClickEvent, type Component, type Node, type VirtualList } from '#engine';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { hookCheckPoint } from '../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import type { HomePageAd } from '../data/managers.ts';
import { PopupResPath } from '../data/paths.ts';
import { services } from '../data/services.ts';
import { travelTable } from '../data/TravelTable.ts';
import { CommonTools } from '../data/tools/CommonTools.ts';
import { tumi } from '../net/tumi.ts';
import { UserCenter } from '../user/UserCenter.ts';
import type { GradeListItem } from './GradeListItem.ts';
import { type GradeTab, type ListConfigItem, rowsOf, tabsOf } from './shelves.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';
import type { WrongQuestionSetListItem } from './WrongQuestionSetListItem.ts';

const SET = '错题集';
/** Where the solved questions begin: below the open ones, or at the page's top. */
const TOP = { phone: 500, pad: 400, alone: 150 };
const FOOT = { ad: 400, none: 30 };

/** The wrong-question book: what is still to be solved, and by grade what has been. */
export class WrongQuestionSetListPopup extends PopupBaseView {
  ListNode!: VirtualList;
  ListGradeNode!: VirtualList;
  adNode!: Node;
  bottomNode!: Node;
  adEffectNode!: Component & { setData(ad: HomePageAd): void };
  /** The book couldn't be read, and there is nothing of it. */
  failureNode!: Node;

  configArr: ListConfigItem[] = [];
  gradeListInfo: GradeTab[] = [];
  _gradeDefaltIndex = 0;
  _adModel: HomePageAd | null = null;

  private get book(): WrongQuestionSetDataManager {
    return WrongQuestionSetDataManager.Instance;
  }

  get wrongQuestionDoneSetMap() {
    return this.book.wrongQuestionDoneSetMap;
  }

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on('onChooseGrade', this.onChooseGrade, this);
    const { referrer } = tumi.sensors;
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '错题本', $referrer: referrer });
    this.showBook();
    this.node.on('size-changed', this.placeBelowWrong, this);
    if (this.book.hasFailed) void this.readAgain();
    void this.initLinkCourseAd();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.off('onChooseGrade', this.onChooseGrade, this);
  }

  private showBook(): void {
    const { wrongQuestionUndoneSetMap: undone, hasFailed } = this.book;
    const hasDone = this.wrongQuestionDoneSetMap.size > 0;
    const isUnknown = hasFailed && !hasDone && !undone.length;
    this.GetGameObject('Wrong')!.active = undone.length > 0;
    if (undone.length) log('有未消灭的错题', undone.length);
    else log('没有未消灭的错题');
    this.placeBelowWrong();
    for (const name of ['Sheet', 'Title', 'Grades', 'QuestionList'])
      this.bottomNode.getChildByName(name)!.active = hasDone;
    this.GetGameObject('Flowers')!.active = !hasDone && !this._adModel;
    this.GetGameObject('Tip1')!.active = !hasDone && undone.length > 0;
    this.GetGameObject('Tip2')!.active = !hasDone && !undone.length && !isUnknown;
    this.failureNode.active = isUnknown;
    if (hasDone) log('有已消灭的错题', this.wrongQuestionDoneSetMap.size);
    else log('没有已消灭的错题');
    if (hasDone) this.initList();
  }

  private async readAgain(): Promise<void> {
    const isUnknown = this.failureNode.active;
    this.failureNode.active = false;
    await this.book.getAndUpdateALlWrongQuestion();
    if (!this.isValid) return;
    if (isUnknown || !this.book.hasFailed) this.showBook();
    else void ToastManager.Instance.showToast('网络不太好，错题本还不是最新的');
  }

  // ---- grades and their rows

  initList(): void {
    this.initGradeListInfo();
    this.ListGradeNode.itemCount = this.gradeListInfo.length;
    if (this.gradeListInfo.length) this.createListConfigArr();
  }

  initGradeListInfo(): void {
    this._gradeDefaltIndex = 0;
    this.gradeListInfo = tabsOf(this.wrongQuestionDoneSetMap, travelTable.gradeData);
  }

  createListConfigArr(): void {
    const tab = this.gradeListInfo[this._gradeDefaltIndex]!;
    const { wrongQuestionDoneSetMap: done, knowledgePointChaptersData: groups } = this.book;
    this.configArr = rowsOf(done, tab, groups);
    this.ListNode.itemCount = this.configArr.length;
  }

  onListGradeRender(item: Node, index: number): void {
    const { gradeType, grade } = this.gradeListInfo[index]!;
    item
      .getComponent<GradeListItem>('GradeListItem')!
      .updateData(gradeType, grade, index, this._gradeDefaltIndex);
  }

  onListRender(item: Node, index: number): void {
    item
      .getComponent<WrongQuestionSetListItem>('WrongQuestionSetListItem')!
      .updateData(this.configArr[index]!);
  }

  onChooseGrade(gradeType: number, grade: number): void {
    const index = this.gradeListInfo.findIndex((tab) => tab.gradeType === gradeType && tab.grade === grade);
    if (index < 0 || index === this._gradeDefaltIndex) return;
    this._gradeDefaltIndex = index;
    this.ListNode.scrollView.stopScrolling();
    this.ListNode.scrollView.scrollToTop();
    this.ListGradeNode.itemCount = this.gradeListInfo.length;
    this.createListConfigArr();
  }

  // ---- buttons

  override onBtnClicked({ target }: ClickEvent): void {
    void AudioController.Instance.playCommonEffect();
    if (target.name === 'BackBtn') {
      track('错题练习界面', '点击返回');
      this.close();
      log('点击返回');
    } else if (target.name === 'GoBtn') {
      track('需要消灭的错题', '点击“立即消灭”');
      const { WrongQuestionSetPractisePopup } = PopupResPath;
      PopupManager.Instance.Popup(
        WrongQuestionSetPractisePopup,
        'WrongQuestionSetPractisePopup',
        // Whoever has left the page meanwhile doesn't want to practise.
        (popup) => (this.isValid ? popup && this.close() : popup?.close()),
      );
      log('点击“立即消灭”');
    } else if (target.name === 'RetryBtn') void this.readAgain();
  }

  // ---- an invitation at the page's foot

  async initLinkCourseAd(): Promise<void> {
    const ads = await services.ADService.getEffectADsConfigInfo('WrongQuestionBookLinkCourse');
    if (ads === null) UserCenter.UpLoadKeywordLog('no answer', 'getRuleListWithKeyNew');
    if (!this.isValid) return;
    this._adModel = ads?.find((ad) => ad.enable()) ?? null;
    this.adNode.active = !!this._adModel;
    if (this._adModel) this.GetGameObject('Flowers')!.active = false;
    this.place({ bottom: this._adModel ? FOOT.ad : FOOT.none });
    if (this._adModel) this.adEffectNode.setData(this._adModel);
  }

  @hookCheckPoint
  onClickLinkCourse(): void {
    if (!this._adModel) return;
    const { adId, name } = this._adModel;
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '我的',
      $element_name: '广告位',
      custom_state: adId,
      $utm_content: name,
    });
  }

  private placeBelowWrong(): void {
    const top = CommonTools.Instance.getIsPad() ? TOP.pad : TOP.phone;
    this.place({ top: this.book.wrongQuestionUndoneSetMap.length ? top : TOP.alone });
  }

  private place(edges: { top?: number; bottom?: number }): void {
    const align = this.bottomNode.getComponent(Align)!;
    Object.assign(align, edges);
    for (const each of this.bottomNode.getComponentsInChildren(Align)) each.updateAlignment();
  }
}

const log = (...words: unknown[]) => QZLog.info(LOG_TAG.WrongQuestionSetListView, ...words);
const track = (screen: string, custom_state: string) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: SET, custom_state });

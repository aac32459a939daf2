import { Align, type ClickEvent, director, type Label, type Node, type Prefab, Sprite, tween } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { onceArranged } from '../../app/views/onceArranged.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import TimeUtil from '../../data/tools/TimeUtil.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { WrongTopic } from '../../net/api/wrongBook.ts';
import { tumi } from '../../net/tumi.ts';
import { showMissionProgress } from '../activity.ts';
import {
  DETAILED,
  gradeOfPage,
  type RecognisedItem,
  type Verdict,
  verdictOf,
  wrongTopic,
} from './recognition.ts';
import { ScreenShot } from './ScreenShot.ts';

/** What the code of a workbook page stands for. */
export interface PageConfiguration {
  pageKey?: string;
}

type Answer = Awaited<ReturnType<typeof ApiServiceManager.CalculateOCR>>;
type Counts = Record<Verdict, number>;

const SCREEN = '拍照判题主页';
const WIDTH = 768;
/** Of a mark on the screen, whatever the photograph's size. */
const MARK = 35;
/** Seconds of one sweep over the screen. */
const SWEEP = 3;
const BEAM_HEIGHT = 323;
/** How far the rating drawer comes up. */
const DRAWER = 175;
/** Room for the exercise that is explained. */
const CUTTING = { width: 400, height: 112 };
/** Of the bars' corners: what lies behind them reaches a little further. */
const ROUNDING = 40;
const STAR = { on: '#fcda00', off: '#ffffff', faint: 102 };

/** The photographed page: it is judged, marked, and its mistakes go into the book. */
export class ScanView extends PopupBaseView {
  ScanAction_node!: Node;
  photoSprite_node!: Node;
  /** The window on the photograph, between the bars. */
  photoScroll!: Node;
  loading_node!: Node;
  btn_again_node!: Node;
  result_node!: Node;
  correct_label!: Label;
  error_label!: Label;
  query_label!: Label;
  errorCountNode!: Node;
  correctSymbol_prefab!: Prefab;
  errorSymbol_prefab!: Prefab;
  querySymbol_prefab!: Prefab;
  queryFrame_prefab!: Prefab;
  popup_node_0!: Node;
  popup_node_0_label!: Label;
  popup_node_0_closeNode!: Node;
  popup_node_0_sureNode!: Node;
  popup_node_1!: Node;
  sprite_top_node!: Node;
  sprite_bottom_node!: Node;
  Evaluate!: Node;
  StarList: Sprite[] = [];
  resultAnalyTipsNode!: Node;
  errorAnalyzing_Node!: Node;
  errorAnalyzing_Sprite!: Sprite;
  errorAnalyzing_Label!: Label;

  delegateFunc_again: (() => unknown) | null = null;
  upUrl = '';
  qrData: PageConfiguration | undefined;
  analyType = '';
  photoScale = 1;
  grade = 1;
  /** Wrong exercises for the book, in the order of the reply. */
  topics: WrongTopic[] = [];
  /** Of the bars, on this screen. */
  private barScale = 1;
  /** Height that the rating covers. */
  private covered = 0;
  _achivenvData: { data?: unknown } | undefined;

  get photo(): Sprite {
    return this.photoSprite_node.getComponent(Sprite)!;
  }

  private get isDetailed(): boolean {
    return this.analyType === DETAILED;
  }

  init(delegateFunc_again: () => unknown): void {
    this.delegateFunc_again = delegateFunc_again;
  }

  setData(qrData: PageConfiguration | undefined, upUrl: string, analyType: string): void {
    this.qrData = qrData;
    this.upUrl = upUrl;
    this.analyType = analyType;
    void this.updateUI();
  }

  protected override start(): void {
    this.playScanAction();
    this.fitBars();
    this.node.on('size-changed', this.fitBars, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.showRewards();
  }

  /** What the page has earned comes when it is closed, or its report is answered, whichever is later. */
  private showRewards(): void {
    if (this._achivenvData) services.AchievementDataManager.checkHaveAchievementReward(this._achivenvData);
  }

  // ---- scanning

  playScanAction(): void {
    const beam = this.ScanAction_node;
    const edge = (director.height + BEAM_HEIGHT) / 2;
    tween(beam)
      .set({ x: 0, y: edge - 60 })
      .to(SWEEP, { y: 110 - edge }, 'sineOut')
      .repeatForever()
      .start();
  }

  /** The photograph fills the screen's width. */
  showPhoto(): void {
    const node = this.photoSprite_node;
    if (!node.width) return;
    this.photoScale = WIDTH / node.width;
    node.scale = this.photoScale;
    // What is longer than the room between the bars can be pushed up.
    const content = node.parent!;
    content.height = Math.max(content.parent!.height, node.height * this.photoScale);
  }

  async updateUI(): Promise<void> {
    this.showPhoto();
    const reply = await ApiServiceManager.CalculateOCR(this.upUrl, this.analyType).catch((error) => {
      console.warn('the photograph was not judged', error);
      return null;
    });
    if (!this.isValid) return;
    if (reply === null) this.showNotice('请求接口异常');
    else if (!reply) this.showNotice('返回数据错误！');
    else this.parseData(reply);
  }

  parseData(reply: Answer): void {
    const { data, message = '', subCode } = reply as Answer & { subCode?: string };
    if (data?.length) this.take(data as RecognisedItem[]);
    else if (subCode === 'INVOKE_THRESHOLD_EXCEEDED') this.showThresholdExceeded(message);
    else if (subCode === 'INVOKE_RPC_FAIL' || subCode === 'INVOKE_TOO_FREQUENCY') this.showNotice(message);
    else this.popup_node_1.active = true;
  }

  // ---- the result

  private take(items: RecognisedItem[]): void {
    this.grade = gradeOfPage(this.qrData?.pageKey);
    const counts: Counts = { right: 0, wrong: 0, unsure: 0 };
    for (const item of items) counts[verdictOf(item, this.isDetailed)]++;
    this.topics = items
      .filter((item) => this.isForBook(item))
      .flatMap((item) => wrongTopic(item, this.grade) ?? []);
    this.showResult(counts, items);
    const correctRate = Math.round((counts.right / items.length) * 10_000) / 100;
    if (this.qrData) void this.reportPage(correctRate, this.qrData);
    void this.offerRating();
  }

  /** It comes up where the news of the mistakes stands. */
  private async offerRating(): Promise<void> {
    if (this.qrData && this.topics.length) await this.reportMistakes();
    while (ToastManager.Instance.isShown()) await this.wait(0.2);
    if (this.isValid) this.showEvaluteTip();
  }

  /** What couldn't be read is no mistake; those who only tell what is right say no more than that. */
  private isForBook(item: RecognisedItem): boolean {
    const verdict = verdictOf(item, this.isDetailed);
    return this.isDetailed ? verdict === 'wrong' : verdict === 'unsure';
  }

  private async reportPage(correctRate: number, { pageKey = '' }: PageConfiguration): Promise<void> {
    try {
      this._achivenvData = await ApiServiceManager.reportBookStatistics(correctRate, pageKey);
      if (!this.isValid) this.showRewards();
    } catch (error) {
      console.warn('the page was not counted', error);
    }
  }

  private async reportMistakes(): Promise<void> {
    try {
      await ApiServiceManager.reportWrongQuestion(this.topics);
    } catch (error) {
      console.warn('the mistakes wait for the network', error);
      return;
    }
    void services.WrongQuestionSetDataManager.getAndUpdateALlWrongQuestion();
    await ToastManager.Instance.showToast('错题已上传!');
  }

  showResult(counts: Counts, items: readonly RecognisedItem[]): void {
    this.track('$AppViewScreen', '判题成功页');
    this.loading_node.active = false;
    this.ScanAction_node.active = false;
    this.sprite_bottom_node.active = true;
    this.result_node.active = true;
    this.btn_again_node.active = true;
    this.correct_label.text = `${counts.right}题`;
    this.error_label.text = `${counts.wrong}题`;
    this.query_label.text = `${counts.unsure}题`;
    this.errorCountNode.active = this.isDetailed;
    for (const item of items) this.mark(item);
    this.resultAnalyTipsNode.active = items.some((item) => this.isExplained(item));
  }

  private isExplained(item: RecognisedItem): boolean {
    return this.isDetailed && verdictOf(item, true) === 'wrong' && !!item.expressionAnalysis;
  }

  private mark(item: RecognisedItem): void {
    const verdict = verdictOf(item, this.isDetailed);
    const { x, y, width, height } = item.itemCoord;
    const photo = this.photoSprite_node;
    const centre = { x: x - photo.width / 2 + width / 2, y: photo.height / 2 - y - height / 2 };
    const put = (prefab: Prefab, at: number, wide: number, high: number): Node => {
      const node = photo.addChild(prefab.instantiate());
      node.setPosition(at, centre.y);
      const sprite = node.getChildByName('Sprite')!;
      sprite.setSize(wide, high);
      return sprite;
    };
    const isExplained = this.isExplained(item);
    const frame =
      isExplained || (!this.isDetailed && verdict !== 'right')
        ? put(this.queryFrame_prefab, centre.x, width, height)
        : undefined;
    const prefabs = {
      right: this.correctSymbol_prefab,
      wrong: this.errorSymbol_prefab,
      unsure: this.querySymbol_prefab,
    };
    const size = MARK / this.photoScale;
    const sign = put(prefabs[verdict], centre.x + width / 2 + (verdict === 'right' ? 15 : 10), size, size);
    if (!frame || !isExplained) return;
    frame.on('touch-end', () => {
      tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: '查看解析' });
      this.showAnswerAnalyingView(item, frame, sign);
    });
  }

  // ---- the explanation of a mistake

  /** Its picture shows the exercise as the child wrote it, without frame and cross. */
  showAnswerAnalyingView(item: RecognisedItem, frame: Node, cross: Node): void {
    if (!item.expressionAnalysis) return;
    const drawer = this.errorAnalyzing_Node;
    for (const node of [frame, cross, drawer]) node.active = false;
    this.scheduleOnce(() => {
      // Also those that were hidden have a place.
      const picture = this.errorAnalyzing_Sprite.node;
      this.getComponent(ScreenShot)?.capture(frame, picture);
      picture.scale = Math.min(2, CUTTING.width / picture.width, CUTTING.height / picture.height);
      tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN, $element_name: '答案解析抽屉' });
      for (const node of [frame, cross, drawer]) node.active = true;
      // It would look out from behind.
      this.Evaluate.parent!.active = false;
      this.errorAnalyzing_Label.text = item.expressionAnalysis!;
    }, 0.1);
  }

  onAnalyingBtnCloseClick(): void {
    this.errorAnalyzing_Node.active = false;
    this.Evaluate.parent!.active = true;
  }

  btn_closeAnalyzing(): void {
    this.onAnalyingBtnCloseClick();
  }

  // ---- the rating, once a day

  showEvaluteTip(): void {
    const { ScanViewEvaluateStar } = PLAYERPVEDATA;
    const shown = LocalDataManager.Instance.getSingleValue(ScanViewEvaluateStar);
    if (shown && TimeUtil.isToday(shown)) return;
    this.track('$AppViewScreen', '评分抽屉');
    LocalDataManager.Instance.setSingleValue(ScanViewEvaluateStar, new Date().toDateString());
    this.showEvaluteStar();
  }

  showEvaluteStar(): void {
    this.colourStars(0);
    this.Evaluate.active = true;
    this.leaveRoomForPhoto(DRAWER);
    tween(this.Evaluate).set({ y: 0 }).to(0.6, { y: DRAWER }, 'backOut').start();
  }

  onClickStarBtn(_event: ClickEvent, data: string): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: SCREEN,
      $element_name: '评分抽屉',
      custom_state: data,
      source: this.source,
    });
    this.colourStars(Number.parseInt(data, 10));
    this.hideEvaluateNode();
  }

  hideEvaluateNode(): void {
    tween(this.Evaluate)
      .set({ y: DRAWER })
      .delay(1)
      .to(0.6, { y: 0 }, 'backOut')
      .call(() => this.leaveRoomForPhoto())
      .start();
  }

  private colourStars(lit: number): void {
    this.StarList.forEach((star, i) => {
      star.color = i < lit ? STAR.on : STAR.off;
      star.node.opacity = i < lit ? 255 : STAR.faint;
    });
  }

  // ---- notices and the way out

  showNotice(message: string): void {
    this.popup_node_0_label.text = message;
    this.popup_node_0.active = true;
  }

  /** Another photograph wouldn't help. */
  showThresholdExceeded(message = ''): void {
    this.showPhoto();
    this.popup_node_0_sureNode.active = false;
    this.popup_node_0_closeNode.x = 0;
    this.showNotice(message);
  }

  btn_back(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
    showMissionProgress();
  }

  btn_again(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (this.delegateFunc_again) this.delegateFunc_again();
    else console.log('nobody takes another photograph');
    this.close();
  }

  /** Bars take less of a screen that is less high. */
  private fitBars(): void {
    const ratio = director.height / WIDTH;
    const isShort = Math.abs(ratio - 1336 / WIDTH) < 0.1;
    const part = CommonTools.Instance.getIsPad() ? 0.5 : isShort ? 0.75 : 1;
    const change = part / this.barScale;
    this.barScale = part;
    for (const bar of [this.sprite_top_node, this.sprite_bottom_node, this.errorAnalyzing_Node]) {
      bar.height *= change;
      const inside = bar.getChildByName('fit')!;
      inside.scale = part;
      // What stands at the sides stays there.
      for (const node of inside.children) node.x /= change;
      bar.getComponent(Align)?.updateAlignment();
    }
    // The rating comes up from behind the lower bar.
    const edge = this.Evaluate.parent!.getComponent(Align)!;
    edge.bottom = this.sprite_bottom_node.height - ROUNDING;
    edge.updateAlignment();
    this.leaveRoomForPhoto(this.covered);
  }

  /** Between the bars, and above the rating while that is up. */
  private leaveRoomForPhoto(covered = 0): void {
    this.covered = covered;
    const window = this.photoScroll.getComponent(Align)!;
    window.top = this.sprite_top_node.height;
    window.bottom = this.sprite_bottom_node.height - ROUNDING + covered;
    window.updateAlignment();
    onceArranged(this, () => this.showPhoto());
  }

  private get source(): string {
    return this.isDetailed ? '深蓝' : '腾讯';
  }

  private track(event: string, element: string): void {
    tumi.sensors.trackEvent(event, { $screen_name: SCREEN, $element_name: element, source: this.source });
  }
}

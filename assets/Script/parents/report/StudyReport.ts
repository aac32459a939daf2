/*
 * Fills a popup with the totals, knowledge points and badge of the levels a child has finished,
 * and shares a picture of it through WeChat. onLoad takes the study items out of a list shared
 * with PVETopicDataManager, and start draws from them, so the list must be filled before the popup
 * loads. Texts and ring come from studyTotals at once, while the badge and the account's picture
 * arrive later and are set only if the popup is still valid. Sharing hides the buttons, asks the
 * host for its picture on a later tick and then brings the buttons back.
 */
import {
  Align,
  director,
  escapeRichText,
  ImageAsset,
  type Label,
  Layout,
  type Node,
  type Picture,
  type RichText,
  ScrollView,
  Sprite,
  SpriteFrame,
  Texture2D,
} from '#engine';
import { frameOf } from '#engine/widgets/picture';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { onceArranged } from '../../app/views/onceArranged.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { isH5, platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import type { StudyItem } from '../../level/data/studyData.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { QRcode } from './QRcode.ts';
import { studyTotals } from './studyTotals.ts';

/**
 * Sent with both the view event and the click events, so that they name the same screen.
 */
const SCREEN = '学习报告页';
/** The scroll view reaches so far below the rounded share bar. */
const OVERLAP = 60;
const HIGHLIGHT = '#f0872a';
/** Seconds in which the host takes its picture of the screen. */
const POSE = 2;

/** What a child has learnt at a knowledge point, for its parents. */
export class StudyReport extends PopupBaseView {
  /** What the next report shows; the level map fills it when one is to open. */
  static readonly popupStudyReportData: StudyItem[] = PVETopicDataManager.Instance.studyReport;

  btnBack!: Node;
  nickname!: Label;
  passTravels!: Label;
  correctNumLabel!: Label;
  correctRateLabel!: Label;
  /** The rate as a ring. */
  ring!: Sprite;
  minuteLabel!: Label;
  unitMinute!: Node;
  secondLabel!: Label;
  knowledgePointContent!: Node;
  level!: Sprite;
  levelImgs: readonly Picture[] = [];
  qrcodeNode!: Node;
  qrcode!: QRcode;
  shareNode!: Node;
  scrollViewNode!: Node;

  /** Closing it leads the child on to the next level. */
  isFromBoxAutoPopup = false;
  /**
   * The items of this report alone, once onLoad has taken them over.
   */
  _data: StudyItem[] = [];

  protected override onLoad(): void {
    super.onLoad();
    // splice(0) empties the shared array in place, so the next report doesn't show these items
    // again. The static field refers to the manager's own array; putting a new array in either
    // place would cut the link between them.
    this._data = StudyReport.popupStudyReportData.splice(0);
  }

  @hookCheckPoint
  protected override start(): void {
    this.updateUI();
    const hasCode = !isH5 && platform.os !== 'ios';
    if (hasCode) void this.drawQRCode();
    else this.qrcodeNode.active = false;
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: SCREEN,
      $element_name: '学习报告',
      course_tag: UserCenter.Instance.isUserLogin() ? '1' : '3',
    });
  }

  protected override onDestroy(): void {
    super.onDestroy();
    // The level moves on when the popup is destroyed, not in onClickBack, so it doesn't matter
    // which way of closing led there.
    if (this.isFromBoxAutoPopup) UserCenter.Instance.userModel.pveModel?.addCurrentLevel();
  }

  updateUI(): void {
    const { correct, rate, minutes, seconds } = studyTotals(this._data);
    this.updateUserInfo();
    this.passTravels.text = `坚持练习口算${this._data.length}关`;
    this.correctNumLabel.text = `${correct}`;
    this.correctRateLabel.text = `${rate}`;
    // The ring takes a share of the whole: a rate of 85 fills 0.85 of it.
    this.ring.fillRange = rate / 100;
    this.minuteLabel.text = minutes > 0 ? `${minutes}` : '';
    // Below one minute both the number and its unit disappear, so 45 seconds show as seconds
    // alone. Seconds are shown even when they are 0.
    this.unitMinute.active = minutes > 0;
    this.secondLabel.text = `${seconds}`;
    this.showKnowledgePoints();
    this.shareNode.active = !isH5;
    // With a share bar 200 high, the scroll view ends 140 above the bottom, so its last 60 lie
    // behind the bar. H5 has no bar and needs no room.
    this.leaveRoomBelow(isH5 ? 0 : this.shareNode.height - OVERLAP);
    this.fit();
    this.node.on('size-changed', this.fit, this);
    // Not awaited: the report is usable before the badge arrives, and a failure is only logged.
    this.loadLevel(rate).catch((error) => QZLog.error(LOG_TAG.StudyReport, 'loadLevel()', error));
  }

  updateUserInfo(): void {
    this.nickname.text = UserCenter.Instance.userModel.ucId || '口算用户';
  }

  /** One row for each; those left over stay hidden. */
  private showKnowledgePoints(): void {
    // Keyed by the point's name, so several levels of the same point make one row. The row keeps
    // the place of the first such level but takes the grade of the last.
    const gradeOf = new Map<string, string>();
    for (const { gradeType, travelId } of this._data) {
      const travel = travelTable.getTravelByTravelID(gradeType, travelId);
      if (travel) gradeOf.set(travel.knowledgePointName, travel.gradeName);
    }
    const rows = this.knowledgePointContent.children;
    // Points beyond the number of prepared rows are dropped, as no rows are created here.
    [...gradeOf].slice(0, rows.length).forEach(([point, grade], i) => {
      // Names are escaped because the row is rich text, where a "<" in a name could be read as the
      // start of a tag.
      const coloured = (text: string) => `<color=${HIGHLIGHT}>${escapeRichText(text)}</color>`;
      rows[i]!.active = true;
      rows[i]!.getChildByName('knowledge_point')!.getComponent<RichText>('RichText')!.text =
        `掌握${coloured(grade)}知识点“${coloured(point)}”!`;
    });
    // Hidden as a whole when none of the items was found in the travel table.
    this.knowledgePointContent.parent!.active = gradeOf.size > 0;
  }

  /** The badge for the rate: thresholds from high to low, one for each picture but the last. */
  @hookCheckPoint
  async loadLevel(correctRate: number): Promise<void> {
    // Turns the callback into a promise that can be awaited. An empty answer is logged below and
    // leaves the badge as it was.
    const rule = await new Promise<{ configValue?: { value?: unknown } } | null>((resolve) =>
      CalculateBridge.Instance.getSingleAdContent('StudyReportLevel', resolve),
    );
    if (!rule) {
      UserCenter.UpLoadKeywordLog(new Error('no badges'), 'getNewConfigInfoWithKey');
      return;
    }
    const value = rule.configValue?.value;
    if (!value || !this.isValid) return;
    // The first threshold that the rate reaches gives the index, hence the order from high to low.
    // With "90,80,60", a rate of 85 fails 90 and reaches 80, which gives index 1.
    const reached = `${value}`.split(',').findIndex((least) => correctRate >= Number.parseFloat(least));
    // A rate below all thresholds gives index -1, which has no picture, so the last one is used.
    this.level.spriteFrame = frameOf(this.levelImgs[reached] ?? this.levelImgs.at(-1) ?? null);
  }

  /** The picture of the official account's code, where the operators have set one. */
  @hookCheckPoint
  async drawQRCode(): Promise<void> {
    const problem = (...what: unknown[]) =>
      QZLog.error(LOG_TAG.StudyReport, 'StudyReport->drawQRCode()', ...what);
    const sprite = this.qrcode.getComponent(Sprite);
    if (!sprite) return problem('sp is null!');
    const account = services.CompoundADManager.getGZHADModel() as
      | { follow_gzh_if?: unknown; link_without_wechat?: string }
      | null
      | undefined;
    // Nothing to follow, nothing to show.
    this.qrcodeNode.active = !!account;
    if (!account) return problem('gzhADModel is null!');
    if (!account.follow_gzh_if) return;
    const address = account.link_without_wechat ?? '';
    const image = await ResourceManager.Instance.loadRemote(address, { ext: '.jpeg' });
    if (!image) return problem('respond asset is null!', address);
    if (!(image instanceof ImageAsset)) return problem('asset is not instance of ImageAsset!');
    // The popup may have been closed while the picture was loading; its sprite must not be touched
    // then.
    if (!this.isValid) return;
    const texture = new Texture2D();
    texture.image = image;
    const picture = new SpriteFrame();
    picture.texture = texture;
    sprite.spriteFrame = picture;
    ResourceManager.keepAssets(sprite.node, image, texture, picture);
  }

  @hookCheckPoint
  onClickBack(): void {
    this.close();
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
  }

  // ---- sharing a picture of the report

  @hookCheckPoint
  onClickShareToFriend(): void {
    PopupManager.Instance.openForParents(() => this.shareToFriend());
  }

  @hookCheckPoint
  onClickShareToCircle(): void {
    PopupManager.Instance.openForParents(() => this.shareToCircle());
  }

  shareToFriend(): void {
    this.share(0, '分享到好友');
  }

  shareToCircle(): void {
    this.share(1, '分享到朋友圈');
  }

  private share(scene: number, element: string): void {
    ApiServiceManager.isWechatInstall((isInstalled) => {
      // The answer comes through a callback, by which time the popup may be gone.
      if (!this.isValid) return;
      if (!isInstalled) {
        void ToastManager.Instance.showToast('未安装微信，无法分享');
        return;
      }
      this.prepareShare();
      // Deferred to a later tick so that the hidden buttons and the scroll to the top can take
      // effect before the host takes its picture.
      this.scheduleOnce(() => {
        void ApiServiceManager.shareWechat(scene);
        tumi.sensors.trackEvent('$AppClick', {
          $screen_name: SCREEN,
          $element_name: element,
          custom_state: '1',
        });
      });
    });
  }

  /** The host's picture shows the report from its top, without buttons. */
  prepareShare(): void {
    const show = (hasButtons: boolean) => {
      this.btnBack.active = hasButtons;
      this.shareNode.active = hasButtons;
      this.leaveRoomBelow(hasButtons ? this.shareNode.height - OVERLAP : 0);
    };
    // Without the share bar the scroll view can reach the bottom, so the room is given up along
    // with the buttons and restored with them.
    show(false);
    this.scrollView.scrollToTop();
    // The buttons return after POSE seconds or when the app comes back to the front, whichever is
    // first. Running both is harmless, since show(true) sets the same state again. The listener on
    // director can outlive the popup, hence its check of isValid.
    this.scheduleOnce(() => show(true), POSE);
    // Whoever has shared it needn't wait for the way on.
    director.events.once('show', () => this.isValid && show(true));
  }

  /**
   * adaptUI measures heights, so it is handed to onceArranged instead of being called directly.
   */
  private fit(): void {
    onceArranged(this, () => this.adaptUI());
  }

  /** What is a little too long for the screen becomes smaller. */
  adaptUI(): void {
    const layout = this.scrollView.content.getComponent(Layout)!;
    const content = layout.node.getChildByName('content');
    const room = this.scrollView.view.height - layout.paddingTop;
    if (!content) return;
    // Dividing by the world scale and multiplying by the own scale leaves only the parents' scale
    // in the sum, so the present shrinking doesn't count twice. With parents at scale 1, room 900
    // and height 1000 give 0.9, and a second run at 0.9 gives 0.9 again. The limit of 1 keeps
    // short content from being enlarged.
    const scale = Math.min(1, (room / content.height / content.worldScale.y) * content.scale);
    if (scale === content.scale) return;
    content.scale = scale;
    layout.updateLayout();
    // The new scale changes the content's height, so the scroll position is reset once the layout
    // has been updated.
    this.scheduleOnce(() => this.scrollView.scrollToTop());
  }

  private get scrollView(): ScrollView {
    return this.scrollViewNode.getComponent(ScrollView)!;
  }

  private leaveRoomBelow(bottom: number): void {
    const align = this.scrollViewNode.getComponent(Align)!;
    align.bottom = bottom;
    // Applied at once, so that code measuring the view afterwards finds the new edge.
    align.updateAlignment();
  }
}

import { type ClickEvent, type Label, type Node, Toggle, tween } from '#engine';
import { inTime, PROMPT } from '../../app/inTime.ts';
import { awaitHere } from '../../app/popups/awaitHere.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { CommonRes } from '../../data/CommonRes.ts';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { GradeType, SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath } from '../../data/paths.ts';
import { isH5, isInTuMiApp } from '../../data/platform.ts';
import { AllDanInfo, BigDanChinese, BigDanEnum } from '../../data/ranks.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { DebugScript } from '../../user/debug/DebugScript.ts';
import { openAfterLogin } from '../../user/login/logIn.ts';
import { reportBattle, reportOf, step } from '../../user/progress/starLadder.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPBattlePopup } from '../king/PVPBattlePopup.ts';
import { noTicketsLeft } from '../noTicketsLeft.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { rankIcon } from '../pictures.ts';
import { gradeName, rankTag, seen, tapped } from '../reports.ts';
import type { StarRow } from '../StarRow.ts';

const SCREEN = '王者对战';
const HOME_SCREEN = '王者对战_首页';
/** Places for stars where they are counted by a number. */
const ALL_PLACES = 5;
/** Seconds in which what the backend told comes on the page. */
const FADE = 0.2;

/** The king's tab: where the child stands, and the way into the next battle. */
export class PVPEnterPage extends BaseView {
  /** What only the whole page has: the season with its days, and the tickets; and what the others show instead. */
  season_info_node!: Node;
  tickets_node!: Node;
  gold_node!: Node;
  title_img_node!: Node;
  tickets_last_label!: Label;
  stars!: StarRow;

  /** The page has shown all that a match needs. */
  dataPrepared = false;
  /** The child was away: the tickets may be another day's, and the season over. */
  private isOld = false;

  private get model() {
    return UserCenter.Instance.userModel.pvpModel;
  }

  /** The web build inside the host's app: there is less room, and no ticket is needed. */
  private get isReduced(): boolean {
    return isH5 && isInTuMiApp;
  }

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(TumiCustomEvent.SyncDataPvp, () => this.refreshUI(true), this);
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, () => this.requestUserData(), this);
    eventCenter.on('BackHome', this.readAgain, this);
    // Whoever closes a popup may first open another.
    eventCenter.on('OnViewClose', () => this.scheduleOnce(() => void this.tellLastSeason()), this);
    this.initUI();
  }

  @hookCheckPoint
  protected override onEnable(): void {
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.gamepve_bgm_1);
    if (this.isOld) void this.readAgain();
    void this.tellLastSeason();
  }

  protected override async start(): Promise<void> {
    await Promise.all([CommonRes.Instance.loadPVPSeasonInfo(), ConfigManagr.loadAllBin()]);
    this.refreshSeasonUI();
    await this.requestUserData();
    seen(SCREEN, { custom_state: rankTag(), grade: String(this.model.Grade) });
    seen(HOME_SCREEN);
    const { Gold } = UserCenter.Instance.userModel;
    QZLog.info(LOG_TAG.PVP, `gold:${Gold}`, `rank:${rankTag()}`, `grade:${this.model.Grade}`);
    CommonTools.Instance.Log_playerLocation('PVPEnterScene场景start');
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  initUI(): void {
    const { isDebug } = DebugScript;
    for (const name of ['DebugBtn', 'DebugToggle']) this.GetGameObject(name)!.active = isDebug;
    for (const node of [this.season_info_node, this.gold_node, this.tickets_node])
      node.active = !this.isReduced;
    this.title_img_node.active = this.isReduced;
    this.GetGameObject('Content')!.opacity = 0;
  }

  /** Nobody knows yet where the child stands: it would seem to be on the lowest rank, and in the first grade. */
  private lacksRecord = false;

  /** What can't be had now stays as it is. Another tab's page waits until it is opened. */
  private async readAgain(): Promise<void> {
    this.isOld = !this.node.activeInHierarchy;
    if (this.isOld || !this.dataPrepared) return;
    await this.readSeason();
    if (this.isValid) await this.requestUserData(true);
  }

  private async readSeason(): Promise<void> {
    await CommonRes.Instance.loadPVPSeasonInfo(true);
    if (this.isValid) this.refreshSeasonUI();
  }

  async requestUserData(isQuiet = false): Promise<void> {
    const center = UserCenter.Instance;
    if (!center.isUserLogin()) this.model.Grade = gradeOnMap();
    const hasCome = !center.isUserLogin() || (await center.initPVPData(isQuiet));
    if (hasCome || !isQuiet) this.lacksRecord = !hasCome;
    if (this.isValid) void this.refreshUI(isQuiet);
  }

  /** A guest is greeted as a king, and so is a child whose record hasn't come. */
  @hookCheckPoint
  async refreshUI(isQuiet = false): Promise<void> {
    const { model } = this;
    const isLogin = UserCenter.Instance.isUserLogin() && !this.lacksRecord;
    const rank = isLogin ? (model.BigDan ?? BigDanEnum.Bronze) : BigDanEnum.King;
    const stage = model.getPvpChapterCfg(model.Grade, rank, isLogin ? model.DanLevel : 0);
    this.SetText('Content/Top/ICON/Name', stage?.rankName ?? BigDanChinese[rank]);
    this.SetText('Content/Top/Des', stage?.name ?? '');
    this.SetText(
      'Content/Top/GradeBtn/Grade',
      this.lacksRecord ? '年级' : (gradeName() ?? SchoolAgeGradeNameArray[0]!),
    );
    this.GetSprite('Content/Top/ICON')!.picture = rankIcon(rank);
    this.parseStarUI();
    tween(this.GetGameObject('Content')!).to(FADE, { opacity: 255 }).start();

    if (this.isReduced) {
      await this.offerGradeOnce();
      this.dataPrepared = true;
      return;
    }
    void this.showLastTicket(isQuiet);
    void this.tellLastSeason();
  }

  /** A proud moment: it waits until nothing lies over this page. */
  private async tellLastSeason(): Promise<void> {
    const isDue = () =>
      this.isValid &&
      this.node.activeInHierarchy &&
      !PopupManager.Instance.hasPopup() &&
      !this.isReduced &&
      !!this.model.lastSeasonPvpData;
    if (!isDue()) return;
    // A battle may be the first to hear of the change.
    if (this.model.CurSportsSeason !== this.model.currentSeason) await this.readSeason();
    if (isDue() && this.model.CurSportsSeason)
      PopupManager.Instance.Popup(PopupResPath.PVPParagraphAupgrade, 'PVPParagraphAupgrade');
  }

  /** More stars than there are places are counted. */
  parseStarUI(): void {
    const { BigDan, DanStar } = this.model;
    const { starNum } = AllDanInfo[BigDan ?? BigDanEnum.Bronze];
    const isCounted = DanStar > starNum;
    this.stars.show(starNum || ALL_PLACES, isCounted ? ALL_PLACES : DanStar);
    this.GetGameObject('Content/DuanNode')!.active = isCounted;
    this.SetText('Content/DuanNode/kindStar/Label_num', `x${DanStar}`);
  }

  refreshSeasonUI(): void {
    const { CurSportsSeason, CurSportsSeasonTime } = this.model;
    // Nobody has told yet which one runs.
    this.season_info_node.active = CurSportsSeason > 0 && !this.isReduced;
    const days = String(CurSportsSeasonTime).padStart(2, '0');
    const block = 'Content/Top/ICON/CountDownBtn';
    this.SetText(`${block}/Content`, `S${CurSportsSeason}赛季倒计时`);
    this.SetText(`${block}/AnimNode/Time_0`, days[0]!);
    this.SetText(`${block}/AnimNode/Time_1`, days[1]!);
  }

  async showLastTicket(isQuiet = false): Promise<void> {
    const left = await PVPGameManager.Instance.getLeftTickets(!isQuiet);
    if (!this.isValid) return;
    this.tickets_last_label.text = String(left);
    this.dataPrepared = true;
  }

  // ---- into the battle

  @hookCheckPoint
  async starMatch(): Promise<void> {
    if (!this.dataPrepared) {
      const isAwaited = () => this.isValid && this.node.activeInHierarchy && !this.dataPrepared;
      void ToastManager.Instance.showWhile('请稍等', isAwaited);
      return;
    }
    tapped(SCREEN, '开始匹配', { custom_state: rankTag() });
    tapped(HOME_SCREEN, `${HOME_SCREEN}_开始匹配`, { grade: gradeName(), custom_state: rankTag() });
    const left = await awaitHere(this, async () => {
      if (this.lacksRecord) await this.requestUserData();
      return isH5 ? 1 : PVPGameManager.Instance.getLeftTickets(true);
    });
    if (left === undefined) return;
    if (this.lacksRecord) return void ToastManager.Instance.tellFailure();
    if (!isH5) this.tickets_last_label.text = String(left);
    if (left > 0) this.matchView();
    else this.showNoTicktsPop();
  }

  @hookCheckPoint
  matchView(): void {
    seen('王者对战等待匹配', { $element_name: '开始匹配', custom_state: gradeName() });
    seen('王者对战_匹配对手页');
    PopupManager.Instance.Popup(PopupResPath.PVPStartMatchPopup, 'PVPStartMatchPopup');
  }

  showNoTicktsPop(): void {
    seen(`${HOME_SCREEN}_次数到期弹窗`, { grade: gradeName(), custom_state: rankTag() });
    noTicketsLeft();
  }

  // ---- buttons

  @hookCheckPoint
  override onBtnClicked(event: ClickEvent): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const tell = (element: string) => tapped(SCREEN, element, { custom_state: rankTag() });
    const tellHome = (element: string) =>
      tapped(HOME_SCREEN, `${HOME_SCREEN}_${element}`, { grade: gradeName(), custom_state: rankTag() });
    switch (event.target.name) {
      case 'Help':
        tell('段位说明');
        tellHome('查看规则');
        PopupManager.Instance.Popup(PopupResPath.PVPExplainPopup, 'PVPExplainPopup');
        break;
      case 'GradeBtn':
        tell('年级选择');
        tellHome('切换年级');
        PopupManager.Instance.Popup(PopupResPath.PVPGradeChoicePopup, 'PVPGradeChoicePopup');
        break;
      case 'SeasonList':
        tell('王者成就');
        this.seasonListBtnCallBack();
        break;
      case 'Bg':
        tell('对战图标');
        break;
      case 'CountDownBtn':
        tell('赛季倒计时');
        break;
      case 'ICON':
        tell('段位图标');
        break;
      case 'DebugBtn':
        this.debugBtnCallBack();
        break;
      case 'DebugToggle':
        this.onTapDebugToggle(event);
    }
  }

  /** Only an account has past seasons. */
  @hookCheckPoint
  seasonListBtnCallBack(): void {
    void openAfterLogin(this, () =>
      PopupManager.Instance.Popup(PopupResPath.PVPHistorySeasonInfo, 'PageHistorySeasonList'),
    );
  }

  /** A won battle that nobody fought. */
  debugBtnCallBack(): void {
    step(this.model, true);
    reportBattle(reportOf(this.model, true, { correctNum: 10, incorrectNum: 0, timeCost: 30 }));
  }

  /** The toggle shows its new state a frame later. */
  onTapDebugToggle(event: ClickEvent): void {
    this.scheduleOnce(() => {
      const toggle = event.target.getComponent(Toggle);
      if (toggle) PVPBattlePopup.TestDamage = toggle.isChecked;
    });
  }

  /** In the web build inside the host's app a beginner chooses a grade before anything else. */
  private async offerGradeOnce(): Promise<void> {
    const key = PLAYERPVEDATA.H5HasSelectGrade;
    const asked = LocalDataManager.Instance.getNativeValue(key);
    const hasChosen = await inTime(asked, PROMPT).catch(() => false);
    if (this.model.Grade !== 1 || hasChosen) return;
    PopupManager.Instance.Popup(PopupResPath.PVPGradeChoicePopup, 'PVPGradeChoicePopup', (choice) => {
      if (choice) void LocalDataManager.Instance.setNativeValue(key, 'true');
    });
  }
}

/** The questions of a guest, whom no record describes, are those of the grade in which it plays. */
function gradeOnMap(): number {
  const { gradeType, gradeId = 1 } = PVETopicDataManager.Instance.getCurTravel() ?? {};
  return gradeType === GradeType.preSchool ? 1 : gradeId;
}

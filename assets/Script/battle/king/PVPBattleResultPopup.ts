import { director, type Label, type Node, type Sprite, tween } from '#engine';
import { awaitHere } from '../../app/popups/awaitHere.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { isH5, isInTuMiApp } from '../../data/platform.ts';
import { registered } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PlayerPVPDataEnum } from '../../data/storageKeys.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { noTicketsLeft } from '../noTicketsLeft.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { opponentHead } from '../pictures.ts';
import { gradeName, rankTag, seen, tapped } from '../reports.ts';

const DATA_SCREEN = '王者对战对战数据';
const ANSWERS_SCREEN = '王者对战_答题结算页';

/** How far below its place begins what slides in. */
const BELOW = 1300;
/** Seconds after which nothing of the battle is seen any more. */
export const COVERED = 0.25;

/** A battle that was fought to its end costs its ticket. */
export function payTicket(): void {
  if (isH5 || isInTuMiApp) return;
  void PVPGameManager.Instance.consumeTickets();
  eventCenter.emit(TumiCustomEvent.SyncDataPvp);
}

/** The figures of a king battle: P0 is the opponent, P1 the child. Here the battle costs its ticket. */
export class PVPBattleResultPopup extends PopupBaseView {
  P0_correctNum_Label!: Label;
  P0_errorNum_Label!: Label;
  P0_RobbedNum_Label!: Label;
  P1_correctNum_Label!: Label;
  P1_errorNum_Label!: Label;
  P1_RobbedNum_Label!: Label;
  Sprite_right_head!: Sprite;
  Label_right_name!: Label;
  Label_left_name!: Label;
  winNode!: Node;
  winLight!: Node;
  failNode!: Node;
  failLight!: Node;
  /** The meadow, the sheet with its rows, and where to go from there. */
  ground!: Node;
  sheet!: Node;
  rows!: readonly Node[];
  buttons!: readonly Node[];

  protected override onLoad(): void {
    super.onLoad();
    this.arrive();
  }

  /** The meadow grows over the battle, and the sheet slides up with one row after another. */
  private arrive(): void {
    const { ground, sheet, rows, buttons } = this;
    const appear = (node: Node, delay: number) => {
      const { opacity } = node;
      node.opacity = 0;
      tween(node).delay(delay).to(0.25, { opacity }).start();
    };
    appear(ground, 0);
    for (const light of [this.winLight, this.failLight]) appear(light, COVERED);
    this.slideIn(sheet);
    for (const [i, row] of rows.entries()) appear(row, 0.4 + 0.15 * i);
    for (const button of buttons) {
      button.scale = 0;
      tween(button).delay(0.7).to(0.3, { scale: 1 }, 'backOut').start();
    }
  }

  private slideIn(node: Node): void {
    const { y } = node;
    node.y = y - BELOW;
    tween(node).to(0.5, { y }, 'backOut').start();
  }

  /** The king jumps from his tower onto the sheet. */
  private takeOver(champion: Node): void {
    const { winNode } = this;
    const { x, y, scale } = winNode;
    winNode.worldPosition = champion.worldPosition;
    winNode.worldScale = champion.worldScale;
    champion.opacity = 0;
    tween(winNode).to(0.5, { x, y, scale }, 'backOut').start();
  }

  /** `champion` is the child's king, who stands in the battle still. */
  initUI(
    P0_correctNum: number,
    P0_errorNum: number,
    P0_RobbedNum: number,
    P1_correctNum: number,
    P1_errorNum: number,
    P1_RobbedNum: number,
    isWin = false,
    champion: Node | null = null,
  ): void {
    if (isWin && champion?.activeInHierarchy) this.takeOver(champion);
    else this.slideIn(isWin ? this.winNode : this.failNode);
    for (const node of [this.winNode, this.winLight]) node.active = isWin;
    for (const node of [this.failNode, this.failLight]) node.active = !isWin;
    this.P0_correctNum_Label.text = String(P0_correctNum);
    this.P0_errorNum_Label.text = String(P0_errorNum);
    this.P0_RobbedNum_Label.text = String(P0_RobbedNum);
    this.P1_correctNum_Label.text = String(P1_correctNum);
    this.P1_errorNum_Label.text = String(P1_errorNum);
    this.P1_RobbedNum_Label.text = String(P1_RobbedNum);
    const { ucId } = UserCenter.Instance.userModel;
    if (UserCenter.Instance.isUserLogin() && ucId) this.Label_left_name.text = ucId;
    this.Label_right_name.text = PVPGameManager.Instance.AIName;
    this.Sprite_right_head.picture = opponentHead();
    payTicket();
  }

  protected override start(): void {
    seen('王者对战结算页', { u_tag: rankTag() });
    seen(ANSWERS_SCREEN);
  }

  async again_btn(): Promise<void> {
    tapped(DATA_SCREEN, '再来一次');
    tapped(ANSWERS_SCREEN, `${ANSWERS_SCREEN}_再来一次`, { grade: gradeName(), custom_state: rankTag() });
    void AudioController.Instance.playCommonEffect();
    const left = await awaitHere(this, () => PVPGameManager.Instance.getLeftTickets(true));
    if (left === undefined) return;
    if (left > 0)
      PopupManager.Instance.Popup(PopupResPath.PVPStartMatchPopup, 'PVPStartMatchPopup', () => this.close());
    else this.showNoTicktsPop();
  }

  showNoTicktsPop(): void {
    noTicketsLeft();
  }

  gotoPVPEnterScene_btn(): void {
    void AudioController.Instance.playCommonEffect();
    tapped(DATA_SCREEN, '返回主页');
    this.close();
    if (director.sceneName !== SceneName.MainScene) return;
    PopupManager.Instance.showAchivementPopop();
    const scene = registered.MainScene?.Instance;
    scene?.checkFlamePopup();
    scene?.tryShowIndexAd();
  }

  saveLastTickets(): void {
    LocalDataManager.Instance.setObjectValue(PlayerPVPDataEnum.PVPLastTickets, {
      date: new Date().toLocaleDateString(),
      lastTickets: PVPGameManager.Instance.lastTickets,
    });
  }
}

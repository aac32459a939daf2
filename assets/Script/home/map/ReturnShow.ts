import { Component, type Node, type Prefab } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { collectionAni } from '../../app/widgets/CoinCollect.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { TravelState } from '../../data/levels.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { returnStep } from '../../user/progress/mapStep.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { PageHomeNew } from './PageHomeNew.ts';

const COINS = 10;
/** The child sees first where it is. */
const LOOK = 0.3;

/** Tells on the map what the last level has brought. It is all saved: the show may end anywhere. */
export class ReturnShow extends Component {
  flyCoin!: Prefab;
  flyBox!: Prefab;
  /** Knowledge point whose treasure box hasn't reached the unit's bar yet; 0 for none. */
  pointUnderWay = 0;

  private page!: PageHomeNew;

  protected override onEnable(): void {
    eventCenter.on(ALLEVENTENUM.PlayTreasureBoxOpenAnimation, this.playTreasureBoxOpenAnimation, this);
  }

  protected override onDisable(): void {
    eventCenter.targetOff(this);
  }

  async play(page: PageHomeNew): Promise<void> {
    this.page = page;
    const progress = UserCenter.Instance.userModel?.pveModel;
    const step = progress && returnStep(PVETopicDataManager.Instance, progress);
    if (!step) return;
    const snapshoot = progress.snapshoot!;
    if (step.coins)
      this.pointUnderWay = PVETopicDataManager.Instance.getTravelByIdx(step.idx)!.knowledgePointId;
    await this.wait(LOOK);
    // What greets the child comes first: below it nobody would see the map change.
    while (PopupManager.Instance.hasPopup()) await this.wait(LOOK);
    snapshoot.handleTravel = true;
    for (const part of page.pages) await part.findButton(step.idx)?.playChange(step.to);
    if (!this.isValid || step.to !== TravelState.Stage3 || progress.CurrentLevel !== step.idx) return;
    if (step.coins) await this.openBox(page, step.idx);
    // A box that can't be shown goes on waiting, but not the child.
    if (!snapshoot.handleTreasureBox && !SceneManager.Instance.isLoadingScene())
      progress.updateCurrentLevel(step.next);
  }

  /** The child may have scrolled away from it. */
  private async openBox(page: PageHomeNew, idx: number): Promise<void> {
    const isOpening = () => UserCenter.Instance.userModel.pveModel?.snapshoot?.handleTreasureBox;
    eventCenter.emit(ALLEVENTENUM.StartTreasureBoxAnimation, idx);
    const layer = page.travelIdxToLayerMap.get(idx);
    if (isOpening() || !layer) return;
    page.forceFocusToLayer(layer + 1, LOOK);
    await this.wait(2 * LOOK);
    eventCenter.emit(ALLEVENTENUM.StartTreasureBoxAnimation, idx);
  }

  /** Ten coins fly to the counter, and the box to the bar of its unit. The reward itself pays. */
  playTreasureBoxOpenAnimation(box: Node): void {
    const { goldNode, unitProgressContainer } = this.page;
    this.node.worldPosition = box.worldPosition;
    const fly = (endNode: Node, count: number, prefab: Prefab) =>
      collectionAni({ startNode: this.node, endNode, count, prefab, timeScale: 1.5 });
    if (goldNode) void fly(goldNode, COINS, this.flyCoin);
    void fly(unitProgressContainer.node, 1, this.flyBox).then(() => this.land());
  }

  private land(): void {
    this.pointUnderWay = 0;
    const { snapshoot } = UserCenter.Instance.userModel?.pveModel ?? {};
    if (snapshoot) snapshoot.handleUnitProgress = true;
    this.page.updateUnitProgress();
  }
}

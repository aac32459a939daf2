import { Component, Layout, type Node, type Prefab, type ScrollView, tween } from '#engine';
import { UserCenter } from '../../user/UserCenter.ts';
import { ActiveBirdRankItem } from './ActiveBirdRankItem.ts';
import { placeOf, type Rank } from './ranking.ts';

/** From one row to the next. */
const PITCH = 125;
/** Rows above the child's own. */
const ABOVE = 2;
/** Seconds in which the child's row passes another one, and in which those make room. */
const PASS = 0.1;
const DROP = 1;

/** The national list, as far as it can be seen around the child's own row. */
export class RankBoard extends Component {
  Content!: Node;
  RankScrollView!: ScrollView;
  ActiveBirdRankItemPrefab!: Prefab;

  private rows: ActiveBirdRankItem[] = [];
  /** The view keeps this row where it is. */
  private moveNode: Node | null = null;
  private lastY = 0;

  createRankUI(ranks: readonly Rank[]): void {
    const { Content, RankScrollView } = this;
    Content.destroyAllChildren();
    this.rows = ranks.map(({ ucId, score }, i) => {
      const row = Content.addChild(this.ActiveBirdRankItemPrefab.instantiate());
      const item = row.getComponent(ActiveBirdRankItem)!;
      item.RefreshUI(i + 1, ucId, score);
      return item;
    });
    const layout = Content.getComponent(Layout)!;
    layout.enabled = true;
    layout.updateLayout();
    const place = placeOf(ranks, UserCenter.Instance.userModel.ucId);
    RankScrollView.scrollTo({ y: Math.max(0, place - 1 - ABOVE) * PITCH });
  }

  /** The child's row rises past all others up to its new place, and they make room. */
  async RankUpAnimation(currentRank: number, oldRank: number, own: Rank): Promise<void> {
    const gained = oldRank - currentRank;
    const row = this.rows[oldRank - 1];
    if (!row) return;
    this.Content.getComponent(Layout)!.enabled = false;
    row.node.siblingIndex = this.rows.length - 1;
    this.moveNode = row.node;
    this.lastY = row.node.y;
    const hasArrived = await tween(row.node)
      .by(gained * PASS, { y: gained * PITCH })
      .play();
    if (!hasArrived) return;
    this.moveNode = null;
    row.RefreshUI(currentRank, own.ucId, own.score);
    for (const passed of this.rows.slice(currentRank - 1, oldRank - 1)) {
      passed.RefreshDropOneRank();
      tween(passed.node).by(DROP, { y: -PITCH }, 'sineInOut').start();
    }
  }

  protected override lateUpdate(): void {
    if (!this.moveNode) return;
    const { y } = this.moveNode;
    const { RankScrollView } = this;
    RankScrollView.scrollTo({ y: RankScrollView.offset.y - (y - this.lastY) });
    this.lastY = y;
  }
}

import { type Label, ListItem, type Node, type Prefab, Sprite, VirtualList } from '#engine';
import { STEP } from '../../../../resources/Texture/road.ts';
import { getGradeByGradeTypeAndId } from '../../../data/gradeSteps.ts';
import { type Land, landOf } from '../road/lands.ts';
import type { LayerData } from '../road/layers.ts';
import { GATE, mapScale } from '../road/MapMeasures.ts';
import { type Spot, spotsOf, TILE } from '../road/spots.ts';
import { liven } from './liven.ts';
import { PageHomeNewDecoration } from './PageHomeNewDecoration.ts';
import { PageHomeNewLevelButton } from './PageHomeNewLevelButton.ts';
import { PageHomeNewPVEBattle } from './PageHomeNewPVEBattle.ts';
import { PageHomeNewTreasureBox } from './PageHomeNewTreasureBox.ts';
import { PageHomeNewUnitBoard } from './PageHomeNewUnitBoard.ts';
import { RoadSteps } from './RoadSteps.ts';
import { Shelf } from './Shelf.ts';

/** Nothing on the map reaches further from its middle. */
const REACH = 260;

/** A page of the map: its ground, and of what stands on it only what is in sight. Page 0 is the grade gate. */
export class PageHomeNewListItemMap extends ListItem {
  /** Holds everything in the size of the drawings. */
  frame!: Node;
  ground!: Sprite[];
  firstLayer!: Node;
  gradeName!: Label;
  mapTop!: Sprite;
  btnSlotsContainer!: Node;
  boardContainer!: Node;
  decorationSlots!: Node;

  level!: Prefab;
  box!: Prefab;
  steps!: Prefab;
  board!: Prefab;
  battle!: Prefab;
  decoration!: Prefab;
  moving!: Prefab;

  data: readonly LayerData[] = [];

  private land!: Land;
  private spots: readonly Spot[] = [];
  private readonly standing = new Map<Spot, Node>();
  private shelves!: Record<Spot['kind'], Shelf>;

  private get list(): VirtualList {
    return this.node.parent!.parent!.getComponent(VirtualList)!;
  }

  /** What stands there now for a travel. */
  findButton(travelIdx: number): PageHomeNewLevelButton | null {
    for (const [spot, piece] of this.standing)
      if (spot.kind === 'level' && spot.travel.idx === travelIdx)
        return piece.getComponent(PageHomeNewLevelButton);
    return null;
  }

  /** The child has come to the first level of a unit. */
  greetUnit(unitName: string): void {
    for (const [spot, piece] of this.standing)
      if (spot.kind === 'board' && spot.unitName === unitName)
        piece.getComponent(PageHomeNewUnitBoard)!.greet();
  }

  updateData(index: number, data: readonly LayerData[]): void {
    this.index = index;
    this.data = data;
    for (const [spot, piece] of this.standing) this.remove(spot, piece);
    const first = data[0]?.data;
    if (!first) return;
    this.land = landOf(getGradeByGradeTypeAndId(first.gradeType, first.gradeId));
    this.frame.scale = mapScale();
    const isGate = index === 0;
    const isTop = index === this.list.itemCount - 1;
    this.spots = isGate ? [] : spotsOf(data, this.land);
    this.firstLayer.active = isGate;
    this.gradeName.text = first.gradeName;
    if (isGate) this.showGround(1, GATE - TILE * STEP);
    else this.showGround(Math.ceil(data.length / TILE) + (isTop ? 1 : 0));
    this.mapTop.node.active = isTop && !isGate;
    this.mapTop.picture = this.land.sky;
    this.mapTop.node.y = (data.length + 0.5) * STEP;
    this.trimRender();
  }

  /** Something has changed on the road, not beside it. */
  updateRoad(): void {
    for (const [spot, piece] of this.standing) {
      if (spot.kind === 'level') piece.getComponent(PageHomeNewLevelButton)!.refresh();
      else if (spot.kind === 'steps') this.fill(spot, piece);
    }
  }

  /** Builds what has come into sight and takes away what has left it. */
  trimRender(): void {
    const { viewBottom, viewTop } = this.list;
    const { scale } = this.frame;
    const bottom = this.node.y - this.node.parent!.box.y;
    const low = (viewBottom - bottom) / scale - REACH;
    const high = (viewTop - bottom) / scale + REACH;
    for (const spot of this.spots) {
      const isSeen = spot.y > low && spot.y < high;
      const piece = this.standing.get(spot);
      if (isSeen && !piece) this.add(spot);
      else if (!isSeen && piece) this.remove(spot, piece);
    }
  }

  protected override onLoad(): void {
    const { btnSlotsContainer, boardContainer, decorationSlots } = this;
    this.shelves = {
      level: new Shelf(btnSlotsContainer, this.level),
      box: new Shelf(btnSlotsContainer, this.box),
      steps: new Shelf(decorationSlots, this.steps),
      board: new Shelf(boardContainer, this.board),
      battle: new Shelf(decorationSlots, this.battle),
      decoration: new Shelf(decorationSlots, this.decoration),
      moving: new Shelf(decorationSlots, this.moving),
    };
  }

  protected override lateUpdate(): void {
    this.trimRender();
  }

  private showGround(count: number, bottom = 0): void {
    this.ground.forEach((tile, i) => {
      tile.node.active = i < count;
      tile.node.y = bottom + i * TILE * STEP;
      tile.picture = this.land.ground;
    });
  }

  private add(spot: Spot): void {
    const piece = this.shelves[spot.kind].take();
    this.standing.set(spot, piece);
    piece.setPosition(spot.x, spot.y);
    this.fill(spot, piece);
  }

  private remove(spot: Spot, piece: Node): void {
    this.standing.delete(spot);
    this.shelves[spot.kind].give(piece);
  }

  private fill(spot: Spot, piece: Node): void {
    switch (spot.kind) {
      case 'level':
        piece.getComponent(PageHomeNewLevelButton)!.updateData(spot.travel);
        break;
      case 'box':
        piece.getComponent(PageHomeNewTreasureBox)!.updateData(spot.travel);
        break;
      case 'steps':
        piece.getComponent(RoadSteps)!.updateData(spot.position, spot.travel);
        break;
      case 'board':
        piece.getComponent(PageHomeNewUnitBoard)!.updateData(spot.unitName, spot.x);
        break;
      case 'battle':
        piece.getComponent(PageHomeNewPVEBattle)!.updateData(spot.travel, spot.slot);
        break;
      case 'decoration':
        piece.getComponent(PageHomeNewDecoration)!.updateData(this.land, spot.slot);
        break;
      case 'moving':
        piece.getComponent(Sprite)!.picture = spot.moving.picture;
        liven(piece, { ...spot.moving, y: spot.y });
    }
  }
}

import type { Button, Node, Sprite, VirtualList } from '#engine';
import { bendOf } from '../../../resources/Texture/road.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { onceArranged } from '../../app/views/onceArranged.ts';
import { ALLEVENTENUM, HomeEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { type Grade, GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import type { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { MapCompanion, Standpoint } from './MapCompanion.ts';
import { mapReports } from './mapReports.ts';
import { PageHomeNewListItemMap } from './pieces/PageHomeNewListItemMap.ts';
import { keepLand, type Land, landOf } from './road/lands.ts';
import { GradeRoad, type LayerData } from './road/layers.ts';
import { MapMeasures, mapScale, perPageLevelCount } from './road/MapMeasures.ts';

/** Further away than so many layers, the child is offered the way back to its level. */
const NEAR = 16;

/** The road of one grade, and where on it the child stands and looks. */
export class GradeMap extends BaseView {
  listMap!: VirtualList;
  btnGoTop!: Button;
  btnGoBottom!: Button;
  /** Lies on the map and moves with it, in the size of the drawings. */
  tagLayer!: Node;
  companion!: MapCompanion;
  /** Stands still above the map; the road comes out of its clouds. */
  sky!: Sprite;
  backdrop!: Sprite;

  currentGradeType = GradeType.preSchool;
  currentGradeId = 1;
  /** Of the child's level; 1 while another grade is shown. */
  currentUserLayer = 1;
  currentScreenNearestLayer = 1;
  /** Chosen in the menu or the knowledge navigation; -1 for none. */
  currentknowledgeLayer = -1;
  isForceScrolling = false;

  private road = new GradeRoad(new Map(), GradeType.preSchool, 1);
  private measures = new MapMeasures(0);
  private focusedLayer = 1;

  protected override onLoad(): void {
    super.onLoad();
    this.listMap.node.on('size-changed', this.fit, this);
  }

  get layerDataMap(): ReadonlyMap<number, LayerData> {
    return this.road.layerDataMap;
  }

  get travelIdxToLayerMap(): ReadonlyMap<number, number> {
    return this.road.travelIdxToLayerMap;
  }

  get currentGradeTravelCfgsByKnowledgePoint(): ReadonlyMap<number, readonly Travel[]> {
    return this.road.currentGradeTravelCfgsByKnowledgePoint;
  }

  get currentGradeOrder(): Grade {
    return PVETopicDataManager.Instance.getGradeByGradeTypeAndId(this.currentGradeType, this.currentGradeId);
  }

  /** The pages in sight. */
  get pages(): PageHomeNewListItemMap[] {
    const { content } = this.listMap.scrollView;
    return content.children.flatMap((page) =>
      page.active ? page.getComponents(PageHomeNewListItemMap) : [],
    );
  }

  protected get progress(): PVEModel | undefined {
    return UserCenter.Instance.userModel?.pveModel;
  }

  /** Of the child's level, if this map has it. */
  protected get userLayer(): number | undefined {
    return this.travelIdxToLayerMap.get(this.progress?.CurrentLevel ?? 0);
  }

  updateCurrentGradeData(gradeType: GradeType, gradeId: number): void {
    const map = PVETopicDataManager.Instance;
    mapReports.seenGrade(map.getGradeByGradeChinese(gradeType, gradeId));
    this.currentGradeType = gradeType;
    this.currentGradeId = gradeId;
    this.currentknowledgeLayer = -1;
    this.road = new GradeRoad(map.travelCfgsByKnowledgePoint, gradeType, gradeId);
    this.showLand(landOf(this.currentGradeOrder));
    this.measure();
    eventCenter.emit(ALLEVENTENUM.UpdateBtnGrade);
  }

  /** Goes to the child's level, or to the beginning of another grade. */
  updateMap(): void {
    this.currentUserLayer = this.userLayer ?? 1;
    this.companion.standAt(this.standpoint());
    this.forceFocusToLayer(this.currentUserLayer, 0);
    this.updateRoad();
  }

  onListMapRender(item: Node, page: number): void {
    const first = Math.max(0, page - 1) * perPageLevelCount + 1;
    const layers = Array.from({ length: page ? perPageLevelCount : 1 }, (_, i) =>
      this.layerDataMap.get(first + i),
    );
    const there = layers.filter((layer) => layer !== undefined);
    item.getComponent(PageHomeNewListItemMap)!.updateData(page, there);
  }

  /** Scrolls a layer to the middle of the view. */
  forceFocusToLayer(layer: number, seconds = 0.5): void {
    const { listMap, measures } = this;
    this.isForceScrolling = true;
    this.focusedLayer = layer;
    listMap.scrollView.stopScrolling();
    const offset = listMap.node.height / 2 - measures.heightInPage(layer);
    listMap.scrollToItem(measures.pageOf(layer), seconds, offset);
    this.scheduleOnce(this.endForcedScroll, seconds);
  }

  forceFocusKnowlodgeLayer(layer: number): void {
    this.currentknowledgeLayer = layer;
  }

  /** A copy of the travel chosen last, else of the one in the middle of the view. */
  getCurrentTravel(): Travel | undefined {
    const { currentknowledgeLayer: chosen, currentScreenNearestLayer: nearest } = this;
    const layer = this.layerDataMap.get(chosen === -1 ? nearest : chosen);
    if (layer) return { ...layer.data };
    QZLog.error(LOG_TAG.PageHomeNew, 'getCurrentTravel()->no layer', chosen, nearest);
    return undefined;
  }

  onTapButtonGo(): void {
    this.forceFocusToLayer(this.currentUserLayer, 0.5);
  }

  protected override lateUpdate(): void {
    const { listMap, tagLayer, measures } = this;
    const { content } = listMap.scrollView;
    tagLayer.y = content.y + content.box.y;
    const nearest = measures.layerAt((listMap.viewTop + listMap.viewBottom) / 2);
    if (nearest === this.currentScreenNearestLayer) return;
    this.currentScreenNearestLayer = nearest;
    if (!this.isForceScrolling) eventCenter.emit(HomeEvent.UpdateFocusLevel, nearest);
  }

  /** The child has gone on to another travel. */
  protected goToCurrentLevel(): void {
    this.updateRoad();
    const to = this.standpoint();
    if (!to) return;
    this.currentUserLayer = this.userLayer!;
    this.companion.goTo(to);
    this.forceFocusToLayer(this.currentUserLayer, 0.8);
    this.greetUnit();
  }

  /** Where the child has come to the first level of one. */
  protected greetUnit(): void {
    const { isFirstInUnit, data } = this.layerDataMap.get(this.currentUserLayer)!;
    if (isFirstInUnit) for (const page of this.pages) page.greetUnit(data.unitName);
  }

  protected updateButtonGo(): void {
    const distance = this.userLayer ? this.userLayer - this.currentScreenNearestLayer : 0;
    this.btnGoTop.node.active = distance > NEAR;
    this.btnGoBottom.node.active = distance < -NEAR;
  }

  private showLand(land: Land): void {
    keepLand(land);
    this.sky.picture = land.sky;
    this.backdrop.color = land.colour;
  }

  private measure(): void {
    this.measures = new MapMeasures(this.layerDataMap.size, mapScale());
    this.tagLayer.scale = this.measures.scale;
    this.listMap.sizes = this.measures.pageHeights;
    this.listMap.itemCount = this.measures.pageCount;
  }

  /** A foldable was opened or closed: what was in the middle of the view stays there. */
  private fit(): void {
    if (!this.layerDataMap.size || mapScale() === this.measures.scale) return;
    const layer = this.isForceScrolling ? this.focusedLayer : this.currentScreenNearestLayer;
    this.measure();
    this.companion.standAt(this.standpoint());
    // The child may just be going on.
    onceArranged(this, () => this.forceFocusToLayer(this.isForceScrolling ? this.focusedLayer : layer, 0));
  }

  private updateRoad(): void {
    for (const page of this.pages) page.updateRoad();
  }

  private standpoint(): Standpoint | undefined {
    const { userLayer, measures } = this;
    if (!userLayer) return undefined;
    const y = measures.heightOf(userLayer) / measures.scale;
    const x = bendOf(userLayer - 1);
    // On a tablet boards stand further outside.
    const hasBoard = measures.scale === 1 && this.layerDataMap.get(userLayer)!.isFirstInUnit;
    // The bean stands on the road's outer side, like the boards.
    return { x, y, side: x < 0 ? -1 : 1, hasBoard };
  }

  private readonly endForcedScroll = () => {
    this.isForceScrolling = false;
    eventCenter.emit(HomeEvent.UpdateFocusLevel, this.focusedLayer);
  };
}

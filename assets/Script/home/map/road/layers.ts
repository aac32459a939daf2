import type { GradeType } from '../../../data/grades.ts';
import type { Travel } from '../../../data/Travel.ts';

export const LayerType = {
  Normal: 'Normal',
  TreasureBox: 'TreasureBox',
  Monster: 'Monster',
} as const;
export type LayerType = (typeof LayerType)[keyof typeof LayerType];

/** A step of the road: the button of a travel, or the treasure box behind the last one of a knowledge point. */
export interface LayerData {
  type: LayerType;
  data: Travel;
  isFirstInUnit: boolean;
}

/** The road of one grade from below; layers count from 1. */
export class GradeRoad {
  readonly layerDataMap = new Map<number, LayerData>();
  readonly travelIdxToLayerMap = new Map<number, number>();
  readonly currentGradeTravelCfgsByKnowledgePoint = new Map<number, readonly Travel[]>();

  /** Also numbers the knowledge points of the grade, for those who list them. */
  constructor(points: ReadonlyMap<number, Travel[]>, gradeType: GradeType, gradeId: number) {
    const units = new Set<number>();
    for (const [id, travels] of points) {
      if (travels[0]?.gradeType !== gradeType || travels[0].gradeId !== gradeId) continue;
      this.currentGradeTravelCfgsByKnowledgePoint.set(id, travels);
      for (const travel of travels) {
        const isFirstInUnit = !units.has(travel.unitId);
        units.add(travel.unitId);
        travel.knowledgePointNumbering = this.currentGradeTravelCfgsByKnowledgePoint.size;
        this.travelIdxToLayerMap.set(travel.idx, this.add(LayerType.Normal, travel, isFirstInUnit));
        if (travel === travels.at(-1)) this.add(LayerType.TreasureBox, travel, isFirstInUnit);
      }
    }
  }

  private add(type: LayerType, data: Travel, isFirstInUnit: boolean): number {
    const layer = this.layerDataMap.size + 1;
    this.layerDataMap.set(layer, { type, data, isFirstInUnit });
    return layer;
  }
}

import {
  getGradeByGrade,
  getGradeByGradeChinese,
  getGradeByGradeTypeAndId,
  getNextGrade,
  getPreviousGrade,
} from './gradeSteps.ts';
import { Grade, GradeType } from './grades.ts';
import type { TitleRecord, Travel, TravelRow } from './Travel.ts';
import { Utils } from './tools/Utils.ts';

export interface GradeInfo {
  grade: number;
  gradeType: GradeType;
  name: string;
}

export interface Unit {
  unitName: string;
  unitDetail: string;
  /** By id, each with the index of its first travel in the unit. */
  knowledgePointMap: Map<number, { knowledgePointName: string; idx: number }>;
}

/** The level map: all travels in the order in which they unlock each other, and the ways to look them up. */
export class TravelTable {
  /** By index, in table order. */
  readonly _travelCfgs = new Map<number, Travel>();
  /** By grade type and travel id. */
  readonly _travelCfgsByGradeType = new Map<GradeType, Map<number, Travel>>();
  /** Knowledge points and their travels, in table order. */
  readonly travelCfgsByKnowledgePoint = new Map<number, Travel[]>();
  readonly chapter2titleID = new Map<number, number>();
  readonly chapter2TravelData = new Map<number, Travel>();
  /** By grade number, 0 for preschool, and unit id. */
  readonly gradeUnitKnowledgeMap = new Map<number, Map<number, Unit>>();
  /** By grade type and grade id. */
  readonly gradeData = new Map<GradeType, Map<number, GradeInfo>>();
  readonly knowledgePointNameArr: string[] = [];
  readonly grades = new Set<Grade>();
  readonly titleData = new Map<number, TitleRecord>();
  /** Coins in the treasure box of a knowledge point. */
  knowledgeCoin = 300;

  readonly getGradeByGradeTypeAndId = getGradeByGradeTypeAndId;
  readonly getGradeByGrade = getGradeByGrade;
  readonly getGradeByGradeChinese = getGradeByGradeChinese;
  readonly getPreviousGrade = getPreviousGrade;
  readonly getNextGrade = getNextGrade;

  analysisTravelData(rows: readonly TravelRow[] | undefined | null): void {
    if (!rows) return;
    this.travelCfgsByKnowledgePoint.clear();
    this.gradeUnitKnowledgeMap.clear();
    this.gradeData.set(GradeType.preSchool, new Map()).set(GradeType.schoolAge, new Map());
    rows.forEach((row, i) => {
      const point = entry(this.travelCfgsByKnowledgePoint, row.knowledgePointId, (): Travel[] => []);
      const travel: Travel = { ...Utils.clone(row), idx: i + 1, knowledgePointOrder: point.length + 1 };
      point.push(travel);
      this.file(travel);
    });
  }

  getTravelByIdx(idx: number): Travel | undefined {
    return this._travelCfgs.get(idx);
  }

  getTravelByTravelID(gradeType: GradeType, travelId: number): Travel | undefined {
    return this._travelCfgsByGradeType.get(gradeType)?.get(travelId);
  }

  /** By the name that `placeOf` gives it. */
  getTravelByPlace(place: string): Travel | undefined {
    const [gradeType, travelId] = place.split('_').map(Number);
    return this.getTravelByTravelID(gradeType!, travelId!);
  }

  getTravelIdx(gradeType: GradeType, travelId: number): number | undefined {
    return this.getTravelByTravelID(gradeType, travelId)?.idx;
  }

  getTravelByKnowledgePoint(knowledgePointId: number): Travel[] | undefined {
    return this.travelCfgsByKnowledgePoint.get(knowledgePointId);
  }

  /** The first travel of the knowledge point that a travel's questions belong to. */
  getSubject({ repeats, knowledgePointId }: Travel): Travel | undefined {
    return this.getTravelByKnowledgePoint(repeats ?? knowledgePointId)?.[0];
  }

  getTravelByChapter(chapterId: number): Travel | undefined {
    return this.chapter2TravelData.get(chapterId);
  }

  getTitleIDByChapter(chapterId: number): number | undefined {
    return this.chapter2titleID.get(chapterId);
  }

  parseTitleData(titles: readonly TitleRecord[]): void {
    for (const title of titles) this.titleData.set(title.titleId, title);
  }

  getTitleData(titleId: number): TitleRecord | undefined {
    return this.titleData.get(titleId);
  }

  getTravelTotal(): number {
    return this._travelCfgs.size;
  }

  getMaxTravelIdx(): number | undefined {
    return this._travelCfgs.size || undefined;
  }

  /** `grade` is 0 for preschool. */
  getUnitByGrade(grade: number): Map<number, Unit> | undefined {
    return this.gradeUnitKnowledgeMap.get(grade);
  }

  getKnwoledgeList(grade: number, unitId: number): Unit['knowledgePointMap'] | undefined {
    return this.getUnitByGrade(grade)?.get(unitId)?.knowledgePointMap;
  }

  getGradeNameByGrade(gradeType: GradeType, gradeId: number): string {
    return this.gradeData.get(gradeType)?.get(gradeId)?.name ?? '';
  }

  isFirstTravelOfKnowledgePoint(travel: Travel | undefined): boolean {
    return (
      !!travel && this.getTravelByKnowledgePoint(travel.knowledgePointId)?.[0]?.travelId === travel.travelId
    );
  }

  isLastTravelOfKnowledgePoint(travel: Travel | undefined): boolean {
    return (
      !!travel &&
      this.getTravelByKnowledgePoint(travel.knowledgePointId)?.at(-1)?.travelId === travel.travelId
    );
  }

  private file(travel: Travel): void {
    const { idx, travelId, chapterId, gradeType, gradeId, gradeName, knowledgePointName } = travel;
    this._travelCfgs.set(idx, travel);
    entry(this._travelCfgsByGradeType, gradeType, () => new Map()).set(travelId, travel);
    this.chapter2titleID.set(chapterId, travel.titleId);
    this.chapter2TravelData.set(chapterId, travel);
    this.gradeData.get(gradeType)?.set(gradeId, { grade: gradeId, gradeType, name: gradeName });
    if (!this.knowledgePointNameArr.includes(knowledgePointName))
      this.knowledgePointNameArr.push(knowledgePointName);
    const units = entry(this.gradeUnitKnowledgeMap, getGradeByGrade(gradeType, gradeId), () => new Map());
    const { unitName, unitDetail } = travel;
    const unit: Unit = entry(units, travel.unitId, () => ({
      unitName,
      unitDetail,
      knowledgePointMap: new Map(),
    }));
    entry(unit.knowledgePointMap, travel.knowledgePointId, () => ({ knowledgePointName, idx }));
    const grade = getGradeByGradeTypeAndId(gradeType, gradeId);
    if (grade !== Grade.None) this.grades.add(grade);
  }
}

/** The table that the game goes by, for all who needn't know where a child stands. Empty until the level map loads. */
export let travelTable = new TravelTable();

/** Called once, when the level map's program loads. */
export function installTravelTable(table: TravelTable): void {
  travelTable = table;
}

/** What the map has under the key, or else gets. */
function entry<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  const known = map.get(key);
  if (known !== undefined) return known;
  const made = make();
  map.set(key, made);
  return made;
}

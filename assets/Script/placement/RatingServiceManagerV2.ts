import type { RatingConfigRow, RatingTopicRow } from '#curriculum/rows';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { ask, orKeywordLog } from '../net/api/asking.ts';
import { savePlacement } from '../net/api/learning.ts';
import { askForTable } from '../net/api/tables.ts';
import { wrapABTag } from '../net/reports/wrapABTag.ts';
import { HttpAPI } from '../net/transport/HttpAPI.ts';

/** What the placement test asks of the backend. */
export class RatingServiceManagerV2 {
  /** The knowledge points of all grades and terms; nothing when they can't be had. */
  static requestRatingCfg(): Promise<RatingConfigRow[] | undefined> {
    return orKeywordLog(askForTable(HttpAPI.getRatingConfigData), 'requestRatingCfg', undefined);
  }

  /** The questions of a grade; nothing when they can't be had. */
  static requestTopicCfg(grade: {
    gradeType: number;
    gradeId: number;
  }): Promise<RatingTopicRow[] | undefined> {
    wrapABTag(HttpAPI.getRatingTopicData);
    return orKeywordLog(ask(HttpAPI.getRatingTopicData, grade), 'requestTopicCfg', undefined);
  }

  static requestUserRatingData = ApiServiceManager.requestUserRatingData;

  /** Rejects as long as the backend doesn't have it, which goes on being told. */
  static saveOrUpdateRatingData(gradeType: number, grade: number, startLevel: number): Promise<unknown> {
    return savePlacement({ travelId: startLevel, gradeType, gradeId: grade });
  }
}

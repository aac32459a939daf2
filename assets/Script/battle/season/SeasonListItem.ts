/*
 * Fills one row of the season list from a backend record. Rank, grade and level look up a chapter
 * in the child's pvp model; where none is found, the row shows the rank's own text and leaves the
 * chapter out. The caller decides whether the year heading shows, since a row does not know its
 * neighbours.
 */
import { type Label, ListItem, type Node, type Sprite } from '#engine';
import { SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { BigDanEnglish } from '../../data/ranks.ts';
import TimeUtil from '../../data/tools/TimeUtil.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { rankIcon } from '../pictures.ts';

/** A season that is over. Times are texts of the backend, "2027-03-01 00:00:00". */
export interface SeasonInfoBin {
  currentSeason: number;
  startTime: string;
  endTime: string;
  grade: number;
  seasonBestLevel: number;
  /**
   * The rank by its Chinese name, such as 聪慧黄金, which is the key into BigDanEnglish.
   */
  seasonBestRank: string;
}

/** The time as the child's clock reads it. */
export const timeOf = (text: string) => new Date(text.replace(' ', 'T'));

/**
 * "2027-03-01 00:00:00" becomes "2027/03"; an unreadable time becomes an empty text instead of
 * NaN.
 */
const month = (text: string) => {
  const time = timeOf(text);
  return Number.isNaN(time.getTime()) ? '' : TimeUtil.formatDate('yyyy/MM', time);
};

/** A row of the season list; the first of each year stands below its number. */
export class SeasonListItem extends ListItem {
  danSprite!: Sprite;
  rankName!: Label;
  seasonIndexLabel!: Label;
  desLabel!: Label;
  time!: Label;
  splitTitleNode!: Node;
  splitTitleLabel!: Label;

  updateData(season: SeasonInfoBin, showsYear: boolean): void {
    const { grade, seasonBestRank, seasonBestLevel, startTime, endTime } = season;
    const rank = BigDanEnglish[seasonBestRank];
    const { pvpModel } = UserCenter.Instance.userModel;
    const stage = pvpModel.getPvpChapterCfg(grade, rank, seasonBestLevel);
    this.danSprite.picture = rank ? rankIcon(rank) : '';
    this.rankName.text = stage?.rankName ?? seasonBestRank;
    this.seasonIndexLabel.text = `S${season.currentSeason}赛季`;
    this.desLabel.text = `${SchoolAgeGradeNameArray[grade - 1] ?? ''}${stage ? `（${stage.name}）` : ''}`;
    this.time.text = `赛季时间：${month(startTime)}-${month(endTime)}`;
    this.splitTitleNode.active = showsYear;
    // Set even while the heading is hidden. The year of an unreadable time is NaN, which the
    // fallback drops, leaving just 年.
    this.splitTitleLabel.text = `${timeOf(startTime).getFullYear() || ''}年`;
  }
}

import { frame, type Label, ListItem, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { AudioController } from '../app/sound/AudioController.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { GradeType } from '../data/grades.ts';
import { travelTable } from '../data/TravelTable.ts';
import { WORKBOOK_NAME } from './shelves.ts';

const TEXT = { chosen: '#C65F00', other: '#65BAE9' };

/** A grade, or the workbook, in the wrong-question book. */
export class GradeListItem extends ListItem {
  GradeLabel!: Label;
  BtnBgSprite!: Sprite;
  /** For the chosen one and the others. */
  BgSpriteFrames: PicturePath[] = [];
  head!: Sprite;
  /** By grade, kindergarten first. */
  heads: PicturePath[] = [];
  workbook!: PicturePath;

  _grade = 1;
  _gradeType: number = GradeType.preSchool;
  _currentIndex = 0;
  /** Until then further taps count for nothing. */
  private openAt = 0;

  updateData(gradeType: number, grade: number, index: number, chosen: number): void {
    this._gradeType = gradeType;
    this._grade = grade;
    this._currentIndex = index;
    const isBook = gradeType === -1;
    const isChosen = index === chosen;
    this.GradeLabel.text = isBook ? WORKBOOK_NAME : travelTable.getGradeNameByGrade(gradeType, grade);
    this.GradeLabel.color = isChosen ? TEXT.chosen : TEXT.other;
    this.GradeLabel.outlineWidth = isChosen ? 3 : 0;
    this.BtnBgSprite.picture = this.BgSpriteFrames[isChosen ? 0 : 1]!;
    this.head.picture = isBook ? this.workbook : this.heads[gradeType === GradeType.preSchool ? 0 : grade]!;
  }

  onBtnClicked(): void {
    void AudioController.Instance.playCommonEffect();
    if (frame.time < this.openAt) return;
    this.openAt = frame.time + 1;
    eventCenter.emit('onChooseGrade', this._gradeType, this._grade);
  }
}

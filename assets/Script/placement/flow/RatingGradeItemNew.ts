import type { RatingConfigRow } from '#curriculum/rows';
import { Align, Component, type Label, type Sprite, Toggle, type Touch } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { AudioController } from '../../app/sound/AudioController.ts';
import { GradeType } from '../../data/grades.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { tumi } from '../../net/tumi.ts';
import { showChosen } from './showChosen.ts';

const FIRST_TERM = 1;

/** A grade and its term, to be chosen. */
export class RatingGradeItemNew extends Component {
  sprBG!: Sprite;
  sfUnSelect!: PicturePath;
  sfSelect!: PicturePath;
  lblGrade!: Label;
  /** Who can't read knows a grade by its head. */
  head!: Sprite;
  heads: readonly PicturePath[] = [];
  season!: Sprite;
  seasons: readonly PicturePath[] = [];

  /** Between two choices. */
  gap = 0;

  cfg: RatingConfigRow | null = null;

  get toggle(): Toggle {
    return this.getComponent(Toggle)!;
  }

  protected override onLoad(): void {
    this.node.on('toggle', this.onItemChecked, this);
  }

  /** The kindergarten has one choice for both terms: the other one only keeps its place. */
  updateData(cfg: RatingConfigRow): void {
    this.cfg = cfg;
    const { gradeType, gradeId, gradeName, term } = cfg;
    const isPreschool = gradeType === GradeType.preSchool;
    this.lblGrade.text = gradeName + (isPreschool ? '' : term === FIRST_TERM ? '上学期' : '下学期');
    const grade = travelTable.getGradeByGrade(gradeType, gradeId);
    this.head.picture = this.heads[grade] ?? '';
    this.season.picture = this.seasons[term - 1] ?? '';
    this.season.node.active = !isPreschool;
    this.switchState(false);
    if (!isPreschool) return;
    if (term === FIRST_TERM) this.reachOver();
    else {
      this.node.opacity = 0;
      this.sprBG.node.active = false;
      this.toggle.enabled = false;
    }
  }

  /** Its plate takes the room of the invisible one beside it, where the toggle itself feels no tap. */
  private reachOver(): void {
    const { node, sprBG } = this;
    const stretch = () => {
      sprBG.getComponent(Align)!.right = -node.width - this.gap;
    };
    stretch();
    node.on('size-changed', stretch, this);
    sprBG.node.on(
      'touch-end',
      ({ x, y }: Touch) => {
        if (!node.containsWorldPoint(x, y)) this.toggle.isChecked = true;
      },
      this,
    );
  }

  onItemChecked(): void {
    const { isChecked } = this.toggle;
    this.switchState(isChecked);
    if (!isChecked || !this.cfg) return;
    const { gradeType, gradeId, term } = this.cfg;
    void AudioController.Instance.playEffect(`Audio/Rating/grade_${gradeType}_${gradeId}_${term}`);
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '年龄选择页',
      $element_name: 'OK',
      grade: this.lblGrade.text,
    });
  }

  switchState(select: boolean): void {
    showChosen(this, select);
  }
}

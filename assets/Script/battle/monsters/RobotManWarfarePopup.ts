import { type Label, type Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { GradeType } from '../../data/grades.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import { tapped } from '../reports.ts';

/** Questions of a level. */
const QUESTIONS = { preSchool: 5, schoolAge: 10 };
/** Seconds. Levels leave time for writing; beside cards no monster would ever be the first to answer. */
const LONGEST_PACE = 10;

/** Leads from the map into the monster battle of a knowledge point. */
export class RobotManWarfarePopup extends PopupBaseView {
  content!: Label;
  /** Who looked out of the cave on the map. */
  creature!: Sprite;

  private _travel: Travel | undefined;

  initTravel(travel: Travel, creature: PicturePath | '' = ''): void {
    this._travel = travel;
    this.creature.picture = creature;
    const breathes = tween(this.creature.node);
    breathes
      .by(0.7, { scaleY: 0.1 }, 'sineInOut')
      .by(0.7, { scaleY: -0.1 }, 'sineInOut')
      .repeatForever()
      .start();
    this.content.text = travel.knowledgePointName;
  }

  startBigFight(): void {
    const travel = this._travel;
    if (!travel) return;
    tapped('王者关卡', '确认', { lesson_key: `第${travel.travelId}关` });
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const { preSchool, schoolAge } = QUESTIONS;
    const picker = PVPTopicCreateManager.Instance;
    picker.currentTravel = travel;
    const pace =
      (travel.recommendTime ?? 0) / (travel.gradeType === GradeType.preSchool ? preSchool : schoolAge);
    picker.AIAnswerSpeed = Math.min(pace, LONGEST_PACE);
    PopupManager.Instance.Popup(PopupResPath.PVEBattlePopup, 'PVEBattlePopup', () => this.close());
  }
}

/*
 * Shows the change of season in one popup. With data of a past season it first fills the labels
 * with that season's best rank, holds them for CHANGE seconds, shows the light for CHANGED seconds
 * and then fills the same labels with the starting rank of the current season. Without such data
 * the second picture appears at once.
 */
import type { Label, Node, Sprite } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import type { CfgPVPChapterList } from '../../data/config/configs.ts';
import { SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { BigDanEnglish, type BigDanEnum } from '../../data/ranks.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { rankIcon } from '../pictures.ts';

/** Seconds until the medal begins to change, and until it has. */
const CHANGE = 1.5;
const CHANGED = 0.5;

/** A new season: how far the child came in the last one, and where it begins now. */
export class PVPParagraphAupgrade extends PopupBaseView {
  season!: Label;
  segment!: Sprite;
  rankName!: Label;
  gradeContent!: Label;
  titleContent!: Label;
  /** The light in which one medal becomes the other. */
  spine!: Node;
  closeButton!: Node;

  protected override async start(): Promise<void> {
    const model = UserCenter.Instance.userModel.pvpModel;
    const last = model.lastSeasonPvpData;
    // Taken out of the model before the first wait, so a later opening does not show the same past
    // season again.
    model.lastSeasonPvpData = undefined;
    this.spine.active = false;
    if (last) {
      this.closeButton.active = false;
      const { grade = 1, level = 0, rank = '' } = last;
      const dan = BigDanEnglish[rank];
      // The rank's own text goes along as the name to show when no chapter matches grade, rank and
      // level.
      this.fill(`S${last.currentSeason}最高段位`, dan, model.getPvpChapterCfg(grade, dan, level), rank);
      void AudioController.Instance.playEffect(AudioClips.Instance.segment_up_level);
      await this.wait(CHANGE);
      this.spine.active = true;
      await this.wait(CHANGED);
      this.spine.active = false;
    }
    this.fill(`S${model.CurSportsSeason}起始段位`, model.BigDan, model.getCurrentPvpChapterCfg());
    // The child can close only now, so the change of medals is not cut short by this button.
    this.closeButton.active = true;
  }

  private fill(
    season: string,
    rank: BigDanEnum | undefined,
    stage: CfgPVPChapterList | undefined,
    name = '',
  ): void {
    this.season.text = season;
    this.segment.picture = rankIcon(rank ?? 'Bronze');
    this.rankName.text = stage?.rankName ?? name;
    // Names are indexed from 0: grade 3 reads entry 2.
    this.gradeContent.text = SchoolAgeGradeNameArray[(stage?.grade ?? 1) - 1] ?? '';
    this.titleContent.text = stage?.name ?? '';
  }
}

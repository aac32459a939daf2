import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { type CfgPVPChapterList, type CfgPVPTopic, CfgPVPTopics } from '../../data/config/configs.ts';
import { AllDanInfo, BigDanEnum, BigDanIndex } from '../../data/ranks.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** What a battle asks. */
export interface BattleTopic {
  id: number;
  /** The formula, with "?" where the answer goes. */
  topicString: string;
  answer: string;
  /** Two or three, joined by ",". */
  wrongAnswers: string;
  type: number;
}

/** Deals the questions of the king battle: at each place of the ladder all of them before one comes again. */
export class PVPTopicCreateManager extends Singleton {
  static get Instance(): PVPTopicCreateManager {
    return PVPTopicCreateManager.GetInstance(PVPTopicCreateManager);
  }

  /** The last travel of the knowledge point whose monster battle is fought. */
  currentTravel: Travel | undefined;
  /** Seconds that its monsters have for a question. */
  AIAnswerSpeed = 0;

  /** Questions by chapter. */
  readonly topicCfgs = new Map<number, CfgPVPTopic[]>();
  /** Questions of each stage, by its id, and those of them that were dealt since the last round. */
  readonly topicDirectory = new Map<number, CfgPVPTopic[]>();
  readonly topicMarks = new Map<number, Set<number>>();

  /** Brings the questions that the child's next king battle needs. Never fails. */
  async load(): Promise<void> {
    await ConfigManagr.loadAllBin();
    await ConfigManagr.loadBattleTopics(UserCenter.Instance.userModel.pvpModel.Grade);
    this.topicCfgs.clear();
    this.parseTopicCfg();
  }

  /** The next question; nothing when there is none. */
  getTopicString(): BattleTopic | undefined {
    if (!this.topicCfgs.size) this.parseTopicCfg();
    const stage = this.chooseStage();
    const questions = stage && this.parseTopicDirectory(stage);
    if (!questions?.length) return undefined;
    const marks = this.parseTopicMarks(stage!);
    if (questions.every(({ id }) => marks.has(id))) marks.clear();
    const open = questions.filter(({ id }) => !marks.has(id));
    const { id, topic, answer, wrongAnswers, type } = open[draw(0, open.length - 1)]!;
    marks.add(id);
    return { id, topicString: topic, answer, wrongAnswers, type };
  }

  parseTopicCfg(): void {
    for (const row of Object.values(CfgPVPTopics)) {
      const chapter = this.topicCfgs.get(row.chapter);
      if (chapter) chapter.push(row);
      else this.topicCfgs.set(row.chapter, [row]);
    }
  }

  parseTopicDirectory({ id, chapterList }: CfgPVPChapterList): CfgPVPTopic[] {
    const known = this.topicDirectory.get(id);
    if (known) return known;
    const questions = chapterList.flatMap((chapter) => this.topicCfgs.get(chapter) ?? []);
    // A stage without questions may have them once the table has come.
    if (questions.length) this.topicDirectory.set(id, questions);
    return questions;
  }

  parseTopicMarks({ id }: CfgPVPChapterList): Set<number> {
    const marks = this.topicMarks.get(id) ?? new Set();
    this.topicMarks.set(id, marks);
    return marks;
  }

  /** Kings are asked what all others are asked, every big rank as often as the next. */
  private chooseStage(): CfgPVPChapterList | undefined {
    const { pvpModel } = UserCenter.Instance.userModel;
    if (pvpModel.BigDan !== BigDanEnum.King) return pvpModel.getCurrentPvpChapterCfg();
    const rank = BigDanIndex[draw(0, BigDanIndex.length - 2)]!;
    return pvpModel.getPvpChapterCfg(pvpModel.Grade, rank, draw(1, AllDanInfo[rank].levelNum));
  }
}

/** A whole number, both ends included. */
const draw = (low: number, high: number) => CommonTools.Instance.randomNum(low, high, true);

services.PVPTopicCreateManager = PVPTopicCreateManager.Instance;

import { director, type Label, type Node } from '#engine';
import { wait } from '#engine/core/wait';
import { DialogIp } from '../app/popups/Dialog.ts';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { AudioClips } from '../app/sound/AudioClips.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { hookCheckPoint } from '../data/log/PathTracing.ts';
import type { PositionAd } from '../data/managers.ts';
import { PopupResPath } from '../data/paths.ts';
import type { Topic } from '../data/questions/Topic.ts';
import { questionType } from '../data/questions/topicTypes.ts';
import { services } from '../data/services.ts';
import { travelTable } from '../data/TravelTable.ts';
import { tumi } from '../net/tumi.ts';
import { Run } from '../question/frame/Run.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { BOOK, WORKBOOK_NAME } from './shelves.ts';
import type { WrongQuestionSetController } from './WrongQuestionSetController.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';

/** Names of chapters that are none. */
const SOURCES: Readonly<Record<string, string>> = { [BOOK]: WORKBOOK_NAME, pvp: '王者对战' };
/** Seconds that a child waits for the backend; the book knows already what was solved. */
const PATIENCE = 2;
/** Seconds in which the joy has covered the last question. */
const JOY = 0.3;

/** The practice of the wrong-question book: how many questions are left, and the joy when none is. */
export class WrongQuestionSetPractisePopup extends PopupBaseView {
  controller!: WrongQuestionSetController;
  allEliminatedNode!: Node;
  LinkCourseADBtn!: Node;
  labelErrorCount!: Label;
  labelTitle!: Label;
  labelDate!: Label;

  /** Those still to be solved. */
  currentTopicArray: Topic[] = [];
  chapterName = '';
  adModel: PositionAd | null = null;
  currentTopic: Topic | null = null;

  private isLeaving = false;

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    director.events.on('updateTitleUI', this.updateTitleUI, this);
    this.allEliminatedNode.active = false;
    this.currentTopicArray = WrongQuestionSetDataManager.Instance.getCurrentWrongQuestionSet();
    void this.tryShowLearnMoreAD();
  }

  protected override async start(): Promise<void> {
    await this.controller.init(this.resLoader, this.currentTopicArray);
    if (!this.isValid) return;
    const isSolved = !this.currentTopicArray.length;
    if (isSolved) await this.wait(JOY);
    this.controller.hide();
    // Some questions couldn't be shown.
    if (!isSolved) void this.returnToBook();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    director.events.off('updateTitleUI', this.updateTitleUI, this);
  }

  updateTitleUI(topic: Topic, solved = false): void {
    const isNew = topic.titleId !== this.currentTopic?.titleId;
    this.currentTopic = topic;
    this.chapterName =
      SOURCES[topic.chapter] ?? (Number(topic.chapter) ? topic.chapterName : this.chapterName);
    this.labelTitle.text = `知识点：${this.chapterName}`;
    this.labelDate.text = topic.updateTime.split(' ')[0]!.replaceAll('-', '/');
    if (solved) {
      const place = this.currentTopicArray.findIndex((other) => other.topic === topic.topic);
      if (place >= 0) this.currentTopicArray.splice(place, 1);
      this.checkAllEliminated(this.currentTopicArray.length);
    }
    this.labelErrorCount.text = `错题数：${this.currentTopicArray.length}`;
    const { talk } = this.controller.frame;
    const title = travelTable.getTitleData(topic.titleId);
    talk.say(title?.name ?? '', title?.audio);
    // Scenes say themselves what to do.
    if (isNew && !questionType(topic.type)?.scene) void talk.repeat();
  }

  checkAllEliminated(count: number): void {
    this.allEliminatedNode.active = !count;
    if (count) return;
    this.labelTitle.text = '';
    this.labelDate.text = '';
    void new Run(this.node).sound(AudioClips.Instance.pve_complete);
  }

  // ---- the way out

  onTapOK(): void {
    tap();
    void this.returnToBook();
  }

  onTapExit(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (!this.currentTopicArray.length) {
      this.onTapOK();
      return;
    }
    const { controller } = this;
    controller.askInDialog((dialog) => {
      dialog
        .setIp(DialogIp.MungSad)
        .setMessage('小朋友\n确定不再消灭错题了吗？')
        .setNegativeButton('退出', () => {
          dialog.close();
          track('点击“退出”');
          void this.returnToBook();
        })
        .setPositiveButton('继续练习', () => {
          track('点击“继续练习”');
          dialog.close();
          controller.resume('exit');
        });
    });
  }

  private async returnToBook(): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const book = WrongQuestionSetDataManager.Instance.getAndUpdateALlWrongQuestion();
    await ToastManager.Instance.awaiting(Promise.race([book, wait(PATIENCE)]));
    if (!this.isValid) return;
    const { WrongQuestionSetLisPopup } = PopupResPath;
    PopupManager.Instance.Popup(WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup', () => this.close());
  }

  // ---- learning more

  async tryShowLearnMoreAD(): Promise<void> {
    this.LinkCourseADBtn.active = false;
    const asked = services.ADService.getAdConfigInfo('WrongQuestionPractiseAD');
    const ad = await asked?.catch((error) => {
      UserCenter.UpLoadKeywordLog(error, 'getAdConfigInfo');
      return undefined;
    });
    if (!this.isValid || !ad) return;
    this.adModel = ad;
    if (!ad.enable()) return;
    this.LinkCourseADBtn.active = true;
    ad.saveAdLocalData();
  }

  actionLinkCourseAD(): void {
    if (!this.adModel) return;
    tap();
    services.ADService.handleAdBussiness(this.node, this.adModel);
  }
}

const tap = () => void AudioController.Instance.playEffect(AudioClips.Instance.homepage_click_pvpetr);
const track = (custom_state: string) =>
  tumi.sensors.trackEvent('$AppClick', {
    $screen_name: '退出练习弹窗',
    $element_name: '错题集',
    custom_state,
  });

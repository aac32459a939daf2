/*
 * Tells a short story over the home page and then leads the child to the activity page. The story
 * and the character start together, and an event inside the story's animation brings on the bear
 * and the button. Taps count only once `isAnimationPlayOver` is set, by the end of the bear's run
 * or by the longest wait, whichever is first. Both tap handlers end in `tryShowActivityPage`,
 * which marks the guide as done and opens the page a single time.
 */
import type { Figure, Node, Prefab, Sprite } from '#engine';
import { leadOn } from '../../app/popups/openPage.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM, HomeEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { PopupResPath } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { Run } from '../../question/frame/Run.ts';
import { missionPage } from './missionPage.ts';
import { reportTap, reportView } from './report.ts';

const SCREEN = '限时活动蒙层引导';
const clips = AudioClips.Instance;
/** Seconds after which nobody is kept here, whatever became of the story. */
const LONGEST = 10;

/** The bear comes out beside the bean and runs away: the story that leads to the activity, told once. */
export class ActivitySevenMissionIncentivesGuidePopup extends PopupBaseView {
  maskNode!: Node;
  /** Lies where the home menu has its button. */
  sprBtn!: Sprite;
  spCharacter!: Figure;
  spBear!: Figure;
  spStory!: Figure;
  finger!: Prefab;

  isAnimationPlayOver = false;
  opened = false;
  private run!: Run;

  protected override onLoad(): void {
    super.onLoad();
    this.run = new Run(this.node);
  }

  protected override start(): void {
    this.setSpineNodeVisible(this.spCharacter.node, false);
    this.setSpineNodeVisible(this.spBear.node, false);
    this.sprBtn.node.active = false;
    this.playStoryAnimation();
    this.playerCharacterAnimation();
    // If the story never gets as far as the bear, the button stays hidden, but a tap on the
    // background works from now on.
    void this.run.wait(LONGEST).then(() => {
      this.isAnimationPlayOver = true;
    });
    PopupManager.Instance.clearQueueRestInListView();
    // The button of this popup lies over that of the home menu, so the home page has to be the one
    // beneath.
    eventCenter.emit(HomeEvent.switchTab, COREPAGE.HomePage);
    void this.run.wait(0.5).then(() => eventCenter.emit(HomeEvent.HideHandGuide));
    reportView(SCREEN);
    // Loaded ahead, while the story still runs, for the page that follows it.
    void PopupManager.Instance.LoadCache(PopupResPath.PageActivitySevenMissionIncentives);
  }

  protected override onDestroy(): void {
    // Gives back the hand guide that `start` and `playBearAnimation` hid, however the popup ends.
    eventCenter.emit(HomeEvent.ShowHandGuide);
    super.onDestroy();
  }

  playStoryAnimation(): void {
    // The bear waits for the event `run` within the animation, not for its end.
    this.spStory.play('play', { loop: false, on: { run: () => void this.playBearAnimation() } });
    void this.run.sound(clips.activity_28);
  }

  playerCharacterAnimation(): void {
    this.setSpineNodeVisible(this.spCharacter.node, true);
    for (const name of ['play', 'loop', 'out']) this.spCharacter.queue(name, { loop: false });
    void this.run.wait(2).then(() => this.run.sound(clips.activity_16));
    void this.run.sound(clips.activity_10);
  }

  async playBearAnimation(): Promise<void> {
    this.sprBtn.node.active = true;
    this.setSpineNodeVisible(this.spBear.node, true);
    void this.run.sound(clips.activity_2);
    // At 0.8 of the speed, an animation of 4 seconds takes 5.
    await this.run.playFigure(this.spBear, 'play_1', { timeScale: 0.8 });
    this.isAnimationPlayOver = true;
    void this.run.sound(clips.activityFlowers);
    // Taps are accepted already; the finger joins the button only for a child that hasn't tapped
    // within three seconds.
    await this.run.wait(3);
    this.sprBtn.node.addChild(this.finger.instantiate());
    eventCenter.emit(HomeEvent.HideHandGuide);
  }

  onTapBg(): void {
    if (!this.isAnimationPlayOver) return;
    this.tryShowActivityPage();
    reportTap(SCREEN, '背景蒙层');
  }

  onTapButton(): void {
    void AudioController.Instance.playOneShot(clips.commonEffect);
    if (!this.isAnimationPlayOver) return;
    this.tryShowActivityPage();
    reportTap(SCREEN, '限时活动icon');
  }

  /**
   * The decorator holds back quick repeated taps, and `opened` those that come later while the
   * popup is still there.
   */
  @ignoreMultiClick(2000)
  tryShowActivityPage(): void {
    if (this.opened) return;
    this.opened = true;
    // Stored before the page is opened, so the story isn't told again even if the opening is cut
    // short.
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.HasDoneSevenMissionIncentivesGuide, 'true');
    // Tells the page to play the bear's run into the forest; the page resets it when it does so.
    missionPage.isFirstShown = true;
    leadOn(this, PopupResPath.PageActivitySevenMissionIncentives, 'PageActivitySevenMissionIncentives', () =>
      eventCenter.emit(ALLEVENTENUM.UpdateBtnActivity),
    );
  }

  /** By its scale: a figure that is hidden this way goes on playing. */
  setSpineNodeVisible(node: Node & { originScale?: number }, visible: boolean): void {
    if (!node.isValid) return;
    // Taken once only. A second hiding would otherwise remember 0, and the figure could never be
    // shown again: with a scale of 0.5 it goes to 0 and back to 0.5.
    node.originScale ??= node.scale;
    node.scale = visible ? node.originScale : 0;
  }
}

/*
 * Shows the tasks, their progress and the forest, or, once everything is done, the bear to be
 * stroked. `updateView` compares the snapshot of the last visit with what the activity knows now,
 * and `planPage` turns the difference into a plan that drives the bar, the list and the scene.
 * Without a plan the page goes straight to the completed view; otherwise `onAllTaskComplete` leads
 * there after the bear has come out. The snapshot lives in `missionPage` and is renewed when the
 * page is destroyed, so the next visit plays only what is new.
 */
import {
  Align,
  type Button,
  type Figure,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type ScrollView,
  type Sprite,
  type Tween,
  tween,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { type GestureDetector, GestureType } from '../../app/widgets/GestureDetector.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { isPREVIEW } from '../../data/platform.ts';
import { Run } from '../../question/frame/Run.ts';
import { DAY } from '../../user/activities/ActivityBase.ts';
import { ActivityConfig, ActivityKey } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { ActivitySevenMissionIncentives } from './ActivitySevenMissionIncentives.ts';
import { missionPage } from './missionPage.ts';
import { PageActivitySevenMissionIncentivesPerDayTask } from './PageActivitySevenMissionIncentivesPerDayTask.ts';
import { type PagePlan, planPage } from './pagePlan.ts';
import { PAGE, reportTap, reportView } from './report.ts';

const KEY = ActivityKey.SevenMissionIncentives;
const ALL = ActivityConfig.SevenMissionIncentives.maxCompleteCount;
const HOUR = 3_600_000;
const FOUND = '动物获得页';
const clips = AudioClips.Instance;
const GREETINGS = [clips.activity_29, clips.activity_30, clips.activity_31];

/** How much larger the forest is while there is nothing else to see. */
const NEAR = 1.6;

/** Seconds. */
const GLIDE = 0.5;
/**
 * The pause between two reminders.
 */
const HINT = 5;
/** The last stamp is seen before the bear comes. */
const LAST_STAMP = 1;
/** Units that a finger moves the list by accident. */
const SCROLLED = 100;
/**
 * Red, green, blue and opacity, each from 0 to 255; `showTone` climbs from here to 255 in all
 * four.
 */
const NIGHT = [63, 26, 0, 179] as const;

/** Six tasks bring the bear out of the forest. Once it was found, it is here to be stroked. */
export class PageActivitySevenMissionIncentives extends PopupBaseView {
  /**
   * Passes through to `missionPage`, as `isFirstShown` does: the activity and the guide write to
   * the same object, so nothing may be cached here.
   */
  static get snapshoot() {
    return missionPage.snapshoot;
  }
  static set snapshoot(snapshoot) {
    missionPage.snapshoot = snapshoot;
  }
  static get isFirstShown() {
    return missionPage.isFirstShown;
  }
  static set isFirstShown(isFirst) {
    missionPage.isFirstShown = isFirst;
  }

  sprTitle!: Sprite;
  btnAudio!: Button;
  progressBar!: ProgressBar;
  lblProgress!: Label;
  lblTaskTitle!: Label;
  pbPerDayTask!: Prefab;
  scrollView!: ScrollView;
  nodeTaskList!: Node;
  /** What holds the tasks and their progress. */
  card!: Node;
  /** Runs into the forest, the first time. */
  spBear!: Figure;
  spScene!: Figure;
  nodeSceneArea!: Node;
  sprSceneMask!: Sprite;
  lblCountdown!: Label;
  sprBearBorn!: Sprite;
  spBearBorn!: Figure;
  board!: Node;
  sprBg!: Sprite;
  sprBgTop!: Sprite;
  sprBgBottom!: Sprite;
  sfForest!: PicturePath;
  spBearInteract!: Figure;
  gestureDetector!: GestureDetector;
  spFinger!: Figure;
  fingerNode!: Node;

  /**
   * Set by the first scroll and not reset: a child that has scrolled during the bear's run gets no
   * reminders after it.
   */
  userOparated = false;
  scrollStartY = 0;
  testCompleteCount = 0;

  private run!: Run;
  /**
   * The line being spoken. `say` ends it before the next one begins; sounds played through `run`
   * are not cut off by this.
   */
  private voice: Run | undefined;
  /** Reminds a child that does nothing, once the story has been told. */
  private hints: Tween<object> | undefined;
  /**
   * Raised when the story has been told, and lowered by the first line that ends after it or by
   * the child's scrolling. It only permits the reminders; `say` starts them.
   */
  private mayHint = false;

  get activity(): ActivitySevenMissionIncentives | undefined {
    return ActivityManager.Instance.sevenMissionActivity as ActivitySevenMissionIncentives | undefined;
  }

  protected override onLoad(): void {
    super.onLoad();
    this.run = new Run(this.node);
  }

  protected override start(): void {
    const { activity } = this;
    if (!activity) {
      // The activity may be gone while its completion is still on record; then the bear is shown
      // without the tasks.
      if (ActivityManager.Instance.getIsAllCompleteByKey(KEY)) this.switchToCompletedView(false);
      else console.warn('当前没有ActivitySevenMissionIncentives活动');
      return;
    }
    this.scrollView.node.on('scroll-began', this.onUserOparate, this);
    this.scrollView.node.on('scroll-ended', this.onScrollEnd, this);
    this.nodeSceneArea.on('touch-start', this.onTapSceneArea, this);
    // Not awaited: the page is drawn at once, and until the run has begun the countdown shows the
    // full duration.
    void activity.trySetAndReportActivityOpenData();
    this.updateView();
    this.updateCountdown();
    this.run.every(60, () => this.updateCountdown());
    // Each day opens tasks of its own.
    eventCenter.on('NewDay', () => this.updateTaskList({ newTasks: [] }), this);
    // The child is looking at the progress now, so the page needn't open by itself for it any
    // more.
    activity.shouldShowProgressUpdatePopup = false;
    // A handle for the console, where `testAnimation` can be called. It is configurable, so the
    // next page can define it anew.
    Object.defineProperty(globalThis, 'pageActivitySevenMissionIncentives', {
      value: this,
      configurable: true,
      writable: true,
    });
    reportView(PAGE, this.state);
  }

  protected override onDestroy(): void {
    // What has been seen so far becomes the base of the next comparison. Left out, the same stamps
    // would be played again on the next visit.
    if (this.activity) missionPage.snapshoot = this.activity.captureSnapshoot();
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  override onTapClose(): void {
    this.close();
    reportTap(PAGE, '返回', this.state);
    void AudioController.Instance.playOneShot(clips.commonEffect);
  }

  onTapAudio(): void {
    void this.say(clips.activity_25);
    reportTap(PAGE, '喇叭图标', this.state);
  }

  /** One voice at a time; it ends with the page. */
  async say(clip: string): Promise<void> {
    this.voice?.end();
    this.voice = new Run(this.node);
    await this.voice.sound(clip);
    if (!this.mayHint) return;
    this.mayHint = false;
    this.hints = this.run.every(HINT, () => this.onNoAction());
  }

  /** Shows everything anew from what the activity knows. */
  updateView(): void {
    const { activity } = this;
    if (!activity) return;
    const progress = activity.compareSnapshoot(missionPage.snapshoot, activity.captureSnapshoot());
    const plan = planPage(progress, {
      isAllComplete: ActivityManager.Instance.getIsAllCompleteByKey(KEY),
      bearComes: activity.justCompleteAllTask,
    });
    // No plan means that there is nothing left to do or to play: the bear was found and has been
    // seen.
    if (!plan) {
      this.switchToCompletedView(false);
      return;
    }
    this.updateProgressBar(plan);
    this.updateTaskList(plan);
    void this.updateSceneAnimation(plan);
  }

  // ---- the tasks

  updateProgressBar({ from, to, newTasks }: PagePlan): void {
    // A guest sees no progress here, except in a preview.
    if (!UserCenter.Instance.isUserLogin() && !isPREVIEW) return;
    this.lblProgress.text = `${to}/${ALL}`;
    this.progressBar.progress = to / ALL;
    if (!newTasks.length) return;
    void this.run.sound(clips.activity_1);
    // Put back to the old value and moved from there. With `from` 1, `to` 3 and a total of 6, the
    // text says 3/6 at once, while the bar glides from about 0.17 to 0.5.
    this.progressBar.progress = from / ALL;
    void this.run.play(tween(this.progressBar, this.node).to(GLIDE, { progress: to / ALL }));
  }

  /**
   * Builds the rows anew, for `updateView` as well as at the turn of a day. `newTasks` decides
   * which stamps are played; an empty list shows everything at rest.
   */
  updateTaskList({ newTasks }: Pick<PagePlan, 'newTasks'>): void {
    const { activity } = this;
    if (!activity) return;
    if (missionPage.isFirstShown) {
      // Lowered before the animation starts, or a new day in the middle of it would start the bear
      // once more.
      missionPage.isFirstShown = false;
      void this.playBearGetInAnimation();
    }
    const infos = activity.getAllTaskState();
    for (const info of infos)
      info.shouldPlayCompleteAnimation = newTasks.some(
        ({ taskNumbering }) => taskNumbering === info.config.taskNumbering,
      );
    // One row for each day that has tasks, so no row is empty. If today is day 2 and all of day 1
    // is done, the days 1, 2, 3 are shown as 2, 3, 1; with a task of day 1 still open the order
    // stays.
    const days = [...new Set(infos.map(({ belongToDay }) => belongToDay))];
    const rows = days.map((day) => infos.filter(({ belongToDay }) => belongToDay === day));
    const today = activity.getDaySinceBeginTime();
    const isOver = ([first, ...others]: typeof infos) =>
      first!.belongToDay < today && [first!, ...others].every(({ config }) => config.finishTime);
    // Goes through a copy, as the destroyed rows may leave the list of children during the loop.
    for (const row of [...this.nodeTaskList.children]) row.destroy();
    // What is all done makes room for what is to do.
    for (const row of [...rows.filter((row) => !isOver(row)), ...rows.filter(isOver)]) {
      const node = this.nodeTaskList.addChild(this.pbPerDayTask.instantiate());
      node.getComponent(PageActivitySevenMissionIncentivesPerDayTask)!.updateData(row, this);
    }
  }

  private updateCountdown(): void {
    const { activity } = this;
    if (!activity) return;
    const left = activity.getLeftTime();
    // Before the run begins there is no end to count towards, so the label shows the configured
    // duration. It is visible only together with the card, and disappears when the time of a begun
    // run is up.
    const isBegun = KEY in UserCenter.Instance.userModel.userActivityData;
    // Whoever takes longer is not told off.
    this.lblCountdown.node.parent!.active = this.card.activeInHierarchy && (!isBegun || left > 0);
    this.lblCountdown.text = this.formatDuration(0, isBegun ? left : activity.rawInfo.duration * DAY);
  }

  /**
   * Whole days and the whole hours left over, from two times in milliseconds in either order.
   * 178,200,000 ms are 49.5 hours and give 2天1时; minutes are dropped.
   */
  formatDuration(t1: number, t2: number): string {
    const duration = Math.abs(t1 - t2);
    return `${Math.floor(duration / DAY)}天${Math.floor((duration % DAY) / HOUR)}时`;
  }

  // ---- the first visit

  /** The bear runs into the forest, seen from near; only then the tasks show. */
  async playBearGetInAnimation(): Promise<void> {
    const { board, card } = this;
    const frame = board.getComponent(Align)!;
    // The alignment must be settled before `y` is read, since the board glides back to that value.
    frame.updateAlignment();
    const { y } = board;
    board.scale = NEAR;
    // Moves the enlarged board down by half of what it has grown: at a height of 1000 that is 0.6
    // × 1000 / 2 = 300.
    board.y = y - ((NEAR - 1) * board.height) / 2;
    card.active = false;
    this.spBear.node.active = true;
    void this.say(clips.activity_6);
    await this.run.playFigure(this.spBear, 'play_2');
    card.active = true;
    card.opacity = 0;
    // The countdown follows the visibility of the card, so it has to be asked again now and not at
    // the next full minute.
    this.updateCountdown();
    // Must be set before the line is spoken, because the reminders start when that line ends.
    this.mayHint = !this.userOparated;
    void this.say(clips.activity_21);
    void this.run.play(tween(card).to(GLIDE, { opacity: 255 }));
    // Runs beside the fading in of the card; both take half a second.
    await this.run.play(tween(board).to(GLIDE, { scale: 1, y }, 'sineInOut'));
    frame.updateAlignment();
  }

  onNoAction(): void {
    this.fingerNode.active = true;
    void this.say(clips.activity_25);
  }

  /** The child has found out by itself. */
  onUserOparate(): void {
    this.userOparated = true;
    this.mayHint = false;
    this.fingerNode.active = false;
    // Ends reminders that are already running; `mayHint` above keeps new ones from starting.
    this.hints?.stop();
    this.scrollStartY = this.scrollView.offset.y;
  }

  onScrollEnd(): void {
    // Shorter movements aren't reported: from 0 to 80 counts as an accident, from 0 to 120 as
    // scrolling.
    if (Math.abs(this.scrollView.offset.y - this.scrollStartY) > SCROLLED)
      reportTap(PAGE, '任务列表滑动', this.state);
  }

  // ---- the forest

  async updateSceneAnimation({ scene, nextScene, reached, comesOut }: PagePlan): Promise<void> {
    this.spScene.play(scene);
    for (const count of reached) reportView(PAGE, { custom_state: `完成${count}个任务` });
    if (nextScene) await this.playSceneChangeAnimation(nextScene);
    if (comesOut) {
      await this.run.wait(LAST_STAMP);
      await this.onAllTaskComplete(true);
    }
  }

  async playSceneChangeAnimation(scene: string): Promise<void> {
    const cover = this.sprSceneMask.node;
    cover.opacity = 0;
    await this.run.play(tween(cover).to(0.333, { opacity: 255 }));
    // The scene is exchanged while the cover is opaque, so the jump between the two animations
    // isn't seen. The whole change takes about a second.
    this.spScene.play(scene);
    await this.run.play(tween(cover).delay(0.166).to(0.5, { opacity: 0 }));
  }

  /** Touched, the bear answers from wherever it hides. */
  onTapSceneArea(): void {
    reportTap(PAGE, '动效区', this.state);
    // Only a resting scene answers: `loop_3` gives place 3 and plays `click_3`. During that the
    // pattern doesn't match, and further taps are reported but have no effect until the loop is
    // back.
    const place = /^loop_(\d)$/.exec(this.spScene.animation)?.[1];
    if (!place) return;
    this.spScene.play(`click_${place}`, { mix: 0.1, loop: false });
    this.spScene.queue(`loop_${place}`);
    this.playRandomGreetAudio();
  }

  playRandomGreetAudio(): void {
    void this.run.sound(GREETINGS[Math.floor(Math.random() * GREETINGS.length)]!);
  }

  // ---- the bear

  /** It comes out of the forest, and day breaks. Whoever leaves before will see it another time. */
  async onAllTaskComplete(firstBorn: boolean): Promise<void> {
    const night = this.sprBearBorn;
    // Sets the night's colour and its opacity of 179, which is read as the goal; then the backdrop
    // starts at 0 and darkens within 0.3 seconds.
    showTone(night, 0);
    const dark = night.node.opacity;
    night.node.opacity = 0;
    night.node.active = true;
    await this.run.play(tween(night.node).to(0.3, { opacity: dark }));
    void this.say(clips.activity_7);
    reportView(PAGE, { custom_state: '动物出现' });
    this.spBearBorn.node.active = true;
    // In the dark nobody sees it go.
    const dawn = tween(night, this.node)
      .delay(0.3)
      .call(() => this.hideBoard())
      .delay(2.4)
      .run(2, (part) => showTone(night, part));
    // Runs alongside the bear's animation. The board goes after 0.3 seconds, the dawn begins at
    // 2.7 and is complete at 4.7.
    void this.run.play(dawn);
    await this.run.playFigure(this.spBearBorn, 'play');
    // Until now the flag has stayed up, and `updateView` hands it to the plan as `bearComes`.
    if (this.activity) this.activity.justCompleteAllTask = false;
    this.switchToCompletedView(firstBorn);
  }

  /**
   * Reached from three sides: without an activity, without a plan, and after the bear has come
   * out. It therefore puts away both the board and the night, whichever of them was showing.
   */
  switchToCompletedView(firstBorn: boolean): void {
    this.hideBoard();
    this.sprBg.picture = this.sfForest;
    this.spBearBorn.node.active = false;
    this.sprBearBorn.node.active = false;
    this.showBearInteract(firstBorn);
    void this.say(clips.activity_19);
  }

  showBearInteract(firstBorn: boolean): void {
    this.spBearInteract.node.active = true;
    this.idle();
    // The finger shows how to touch the bear, the first time only, and goes at the first tap or
    // stroke.
    this.spFinger.node.active = firstBorn;
    reportView(FOUND, { custom_state: firstBorn ? '完成7个任务进入时' : '完成任务后点击icon' });
    const { node } = this.gestureDetector;
    node.active = true;
    node.on(GestureType.Tap, this.onTapBear, this);
    node.on(GestureType.LongPressStart, this.onStrokeBear, this);
  }

  private idle(): void {
    // Each turn of the loop speaks when the animation reaches these events, so voice and movement
    // stay together.
    const on = {
      waving: () => void this.say(clips.activity_8),
      scratching: () => void this.say(clips.activity_9),
    };
    this.spBearInteract.play('loop', { loop: true, on });
  }

  private async onTapBear(): Promise<void> {
    this.spFinger.node.active = false;
    reportTap(FOUND, '点击动物', { custom_state: '点击' });
    void this.run.wait(0.5).then(() => this.say(clips.activity_5));
    // Back to rest only if the click was played out. If a stroke has taken its place, going to
    // rest here would break that off.
    if (await this.run.playFigure(this.spBearInteract, 'click')) this.idle();
  }

  private onStrokeBear(): void {
    this.spFinger.node.active = false;
    reportTap(FOUND, '点击动物', { custom_state: '长按' });
    void this.playFondleAnimation();
  }

  /** As long as the finger stays. */
  async playFondleAnimation(): Promise<void> {
    // One round is played even for a finger that has already left. Whether it still presses is
    // asked after each round, so a round isn't cut short by letting go.
    do {
      void this.say(clips.activity_5);
      if (!(await this.run.playFigure(this.spBearInteract, 'fondle'))) return;
    } while (this.gestureDetector.pressed);
    this.idle();
  }

  /** For developers: plays what one more task would bring. */
  testAnimation(): void {
    if (this.testCompleteCount >= ALL) return;
    const oldCompleteCount = this.testCompleteCount++;
    const task = {
      ...ActivityConfig.SevenMissionIncentives.tasks[oldCompleteCount]!,
      finishTime: Date.now(),
    };
    const progress = {
      oldCompleteCount,
      newCompleteCount: this.testCompleteCount,
      newCompletedTasks: [task],
    };
    const plan = planPage(progress, { isAllComplete: false, bearComes: false })!;
    this.updateProgressBar(plan);
    void this.updateSceneAnimation(plan);
  }

  private hideBoard(): void {
    const { sprTitle, lblTaskTitle, sprBgTop, sprBgBottom } = this;
    for (const { node } of [sprTitle, lblTaskTitle, sprBgTop, sprBgBottom]) node.active = false;
    this.board.active = false;
    this.lblCountdown.node.parent!.active = false;
  }

  /**
   * The number of finished tasks, as a string for the reports. Without an activity it is counted
   * from the stored records.
   */
  private get state() {
    const { userTaskData } = UserCenter.Instance.userModel;
    const done = this.activity?.completedTasks ?? userTaskData[KEY] ?? [];
    return { custom_state: String(done.length) };
  }
}

/** From night, 0, to day, 1. */
function showTone(backdrop: Sprite, part: number): void {
  // Each channel goes the same part of its way to 255. Half way, 63, 26, 0 and 179 become 159,
  // 141, 128 and 217, which gives the colour 9f8d80.
  const [red, green, blue, opacity] = NIGHT.map((from) => Math.round(from + (255 - from) * part));
  // Two digits for each channel: at night blue is 0 and must be written 00, or the colour would be
  // one digit short.
  backdrop.color = `#${[red, green, blue].map((value) => value!.toString(16).padStart(2, '0')).join('')}`;
  backdrop.node.opacity = opacity!;
}

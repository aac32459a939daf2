import { Component, director, frame, type Point, type Prefab, standStill, touches, wait } from '#engine';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { beginGame } from '../../app/playing.ts';
import { Dialog } from '../../app/popups/Dialog.ts';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { EnumEventType, EventQuestion, FireworkEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT, type KeyKind } from '../../data/questions/keys.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType, TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { isNetworkAsked } from '../../net/transport/networkCapture.ts';
import { askTopic, openView } from '../../question/frame/askTopic.ts';
import { KeyboardView } from '../../question/frame/keypad/KeyboardView.ts';
import { Keystrokes } from '../../question/frame/keypad/Keystrokes.ts';
import type { LevelFrame } from '../../question/frame/level/LevelFrame.ts';
import { Run } from '../../question/frame/Run.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import type { QuestionContext } from '../../question/frame/viewData.ts';
import { celebrateWithFireworks } from '../fireworks/celebrateWithFireworks.ts';
import { Asked, TopicState } from './Asked.ts';
import type { Combo } from './Combo.ts';
import { TypedAnswer } from './TypedAnswer.ts';

/** Seconds for which a question's view is tried to be had, and between two tries. */
const PATIENCE = 10;
const PAUSE = 1;

/**
 * Asks one question after another: shows its view, hands it the keys, and judges. What an answer leads to is up to the
 * subclass. Question views find the controller as the first of this class in the scene.
 */
export abstract class QuestionControllerBase extends Component {
  frame!: LevelFrame;
  KeyboardViewPrefab!: Prefab;
  /** Little things to count, for questions with pictures. */
  element_prefabs: Prefab[] = [];
  combo!: Combo;

  /** Where this controller's questions stand, for views that are otherwise elsewhere. */
  protected readonly context: QuestionContext = 'level';

  /** The questions of the present run; some games put a missed one at its end again. */
  levelTopic: Topic[] = [];
  currentTopicIndex = 0;
  /** What has been asked so far; the last one is on screen. */
  asked: Asked[] = [];
  PVEGameTopic_component: TopicViewBase | null = null;
  /** No key counts: a question comes or goes, or an answer is being judged. */
  clickLock = true;
  /** Seconds of play. */
  currentTime = 0;

  /** Owns all that goes on in the present run of questions. */
  protected run: Run | null = null;
  /** From the first question on, until the last one has its result. */
  protected isPlaying = false;
  private isAsking = false;
  private loader: ResLoader | null = null;
  /** Types whose view hasn't come in this run. */
  private readonly lost = new Set<number>();
  private typed: TypedAnswer | null = null;
  private readonly strokes = new Keystrokes();
  private keypad!: KeyboardView;

  get KeyboardView_component(): KeyboardView {
    return this.keypad;
  }

  get currentTopic(): Topic | undefined {
    return this.levelTopic[this.currentTopicIndex];
  }

  get currentTopicType(): number {
    return this.currentTopic?.type ?? 0;
  }

  /** The clock stands still and no key counts. */
  get pauseTime(): boolean {
    return !this.isPlaying || !!this.run?.isPaused;
  }

  /** The question, its characters and all that goes on wait until each reason is gone. */
  pause(reason: string): void {
    this.run?.pause(reason);
    // What another finger still holds is no answer.
    touches.cancelAll();
    AudioController.Instance.stopEffect();
    this.frame.talk.hush();
    standStill(this.frame.node, true);
  }

  resume(reason: string): void {
    this.run?.resume(reason);
    if (!this.run?.isPaused) standStill(this.frame.node, false);
  }

  /** Everything stands still while a dialog asks whether to leave. Another tap meanwhile asks nothing more. */
  askInDialog(fill: (dialog: Dialog) => void): void {
    if (this.isAsking) return;
    this.isAsking = true;
    this.pause('exit');
    const end = () => {
      this.isAsking = false;
    };
    const open = (dialog: Dialog | undefined) => {
      if (dialog) return fill(dialog);
      end();
      this.resume('exit');
    };
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, open, UIIndex.STACK, false, end);
  }

  private standBehindQuestion(isOpen: boolean): void {
    if (isOpen) this.pause('network');
    else this.resume('network');
  }

  getResLoader(): ResLoader | null {
    return this.loader;
  }

  isLastTopic(): boolean {
    return this.levelTopic.length > 0 && this.currentTopicIndex === this.levelTopic.length - 1;
  }

  isSameTopicTypeAsNext(): boolean {
    return this.levelTopic[this.currentTopicIndex + 1]?.type === this.currentTopicType;
  }

  protected override onLoad(): void {
    beginGame(this, () => this.isPlaying);
    eventCenter.on(EnumEventType.SCENE_FAILED, () => this.resume('exit'), this);
    eventCenter.on(EventQuestion.KeyboardClick, this.receiveEvent, this);
    eventCenter.on(EventQuestion.OnGetTotalResult, this.OnGetTotalResult, this);
    eventCenter.on(EventQuestion.OnSolved, this.onSolved, this);
    eventCenter.on(FireworkEvent.FireCraftTopicCorrect, this.fireworkCraftCorrent, this);
    eventCenter.on('NetworkQuestion', this.standBehindQuestion, this);
    const keypad = this.KeyboardViewPrefab.instantiate();
    this.keypad = keypad.getComponent(KeyboardView)!;
    keypad.active = false;
    this.frame.keypad = this.keypad;
    // Celebrations lie above it.
    this.node.insertChild(keypad, 0);
  }

  protected override update(dt: number): void {
    if (this.pauseTime) return;
    this.currentTime += dt;
    const asked = this.asked.at(-1);
    if (asked) asked.seconds += dt;
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
    this.run?.end();
    this.loader?.release();
    this.loader?.destructor();
    this.loader = null;
  }

  // ---- answers

  /** The child gives the question up: by the button beside it, or by the view's own. */
  abstract skipTopic(): void;
  protected abstract onJudgeCorrect(asked: Asked, view: TopicViewBase): void;
  protected abstract onJudgeWrong(asked: Asked, view: TopicViewBase): void;

  /** The question on screen while it has no result. */
  protected get open(): { asked: Asked; view: TopicViewBase } | null {
    const asked = this.asked.at(-1);
    const view = this.PVEGameTopic_component;
    return asked && view && !asked.state ? { asked, view } : null;
  }

  /** An answer is judged: the typed text, or what the view says of itself. */
  OnGetTotalResult(isRight: boolean): void {
    const { open } = this;
    if (!open) return;
    const { asked, view } = open;
    this.clickLock = true;
    if (isRight) {
      asked.state = TopicState.Correct;
      this.onJudgeCorrect(asked, view);
    } else {
      asked.wrongAnswers++;
      this.onJudgeWrong(asked, view);
    }
  }

  /** A scene celebrates the right answer before it gives its result. */
  protected onSolved(): void {
    if (this.open) this.open.asked.isSolved = true;
  }

  receiveEvent(key: KeyKind, value = ''): void {
    const { open } = this;
    if (!open || this.clickLock || this.pauseTime) return;
    this.strokes.take(open.view, key, () => {
      this.useKey(open.view, key, value);
      return this.clickLock;
    });
  }

  private useKey(view: TopicViewBase, key: KeyKind, value: string): void {
    if (questionType(this.currentTopicType)?.boxes) {
      eventCenter.emit(KEYBOARD_CLICK_EVENT, key, value);
      if (key === KEYBOARD.DEL) view.onDeleteKey();
      else if (key === KEYBOARD.OK) view.judgeTotalResult();
    } else if (key === KEYBOARD.DEL) this.deleteCurrentAnswer();
    else if (key === KEYBOARD.OK) this.confirmAnswer(true);
    else if (key === KEYBOARD.NUM || key === KEYBOARD.SYMBOL) {
      this.typed?.add(value);
      view.updateAnswerUI(this.typed?.text ?? '');
      this.confirmAnswer(false);
    }
  }

  /** Empties the blanks for another try. */
  deleteCurrentAnswer(): void {
    if (this.typed) this.typed.text = '';
    if (this.PVEGameTopic_component?.isValid) this.PVEGameTopic_component.clearAnswerUI();
  }

  private confirmAnswer(isFinal: boolean): void {
    const isRight = this.typed?.judge(isFinal);
    if (isRight !== undefined) this.OnGetTotalResult(isRight);
  }

  /** The longer the child's run, the more fireworks rise from an answer. */
  fireworkCraftCorrent(from: Point): void {
    const { sheet, sky } = this.frame;
    void celebrateWithFireworks(this.run!, from, this.combo.count, sheet.active ? sky : null);
  }

  // ---- questions

  /** Ends the former run, and begins one that has no questions yet. */
  protected beginRun(loader: ResLoader): Run {
    this.run?.end();
    standStill(this.frame.node, false);
    this.run = new Run(this.node);
    this.loader = loader;
    this.lost.clear();
    this.leaveView();
    this.levelTopic = [];
    this.asked = [];
    this.currentTopicIndex = 0;
    this.currentTime = 0;
    this.isPlaying = false;
    this.clickLock = true;
    this.combo.reset();
    if (isNetworkAsked()) this.pause('network');
    return this.run;
  }

  /**
   * Shows a question and settles when keys count. Rejects where it can't be shown. With `stays`, all questions have one
   * view, which neither comes nor goes.
   */
  protected async initTopicView(topic: Topic, stays = false): Promise<Asked> {
    this.clickLock = true;
    // The question before stays in sight until this one can take its place.
    if (!stays || !this.PVEGameTopic_component) await this.awaitView(topic.type);
    if (!stays) this.leaveView();
    const view = this.PVEGameTopic_component ?? (await this.createTopicView(topic.type));
    this.updateTopicView(view, topic);
    if (!stays) touches.replaceBy(view.node);
    const asked = new Asked(topic);
    this.asked.push(asked);
    // The first one is read with the level's beginning.
    if (view.story && this.asked.length > 1) void this.frame.talk.repeat();
    director.events.emit('updateTitleUI', topic);
    if (!stays) await this.run!.until(new Promise<void>((entered) => view.initAnim(entered)));
    // A quick child may have answered already.
    if (!asked.state) this.clickLock = false;
    void this.fetchAhead(asked);
    return asked;
  }

  /** Types that the next question may have, the likeliest first. */
  protected get typesAhead(): readonly number[] {
    const next = this.levelTopic[this.currentTopicIndex + 1];
    return next ? [next.type] : [];
  }

  /** While the child thinks, the next view comes. */
  private async fetchAhead(asked: Asked): Promise<void> {
    for (const type of this.typesAhead) {
      if (this.asked.at(-1) !== asked) return;
      await this.loadView(type).catch(() => {});
    }
  }

  /** Brings a type's view into memory. */
  protected async loadView(type: number): Promise<Prefab> {
    const prefab = await this.run!.until(this.loader!.load<Prefab>(pathOfView(type)));
    if (!prefab) throw new Error(`no view for questions of type ${type}`);
    return prefab;
  }

  /** The child waits for it, but only once; a lost line may come back meanwhile. */
  private async awaitView(type: number): Promise<void> {
    const since = frame.time;
    const load = async (): Promise<unknown> => {
      const prefab = await this.loader?.load(pathOfView(type));
      if (prefab || !this.run?.isOpen || frame.time - since > PATIENCE) return prefab;
      await wait(PAUSE);
      return load();
    };
    const isHere = !this.lost.has(type) && (await this.run!.until(ToastManager.Instance.awaiting(load())));
    if (isHere) return;
    this.lost.add(type);
    throw new Error(`no view for questions of type ${type}`);
  }

  protected async createTopicView(type: number): Promise<TopicViewBase> {
    const prefab = await this.loadView(type);
    const view = openView(prefab.instantiate(), this.frame.content, this.context);
    this.PVEGameTopic_component = view;
    return view;
  }

  protected updateTopicView(view: TopicViewBase, topic: Topic): void {
    this.typed = new TypedAnswer(topic);
    this.frame.updateTopicTheme(topic.type);
    const { element_prefabs: pictures, frame } = this;
    askTopic(view, topic, { skip: () => this.skipTopic(), pictures, bar: frame.topBar });
    // Views that show an answer again are answered by tapping and dragging.
    this.keypad.node.active = !questionType(topic.type)?.restores;
    this.keypad.isWhole = !this.levelTopic.some(({ answer }) => answer.includes('.'));
    this.keypad.switchKeyboard(topic.type);
    this.frame.show(view);
  }

  protected leaveView(): void {
    if (this.PVEGameTopic_component?.isValid) this.PVEGameTopic_component.destroyAnim();
    this.PVEGameTopic_component = null;
  }
}

function pathOfView(type: number): string {
  const name = TopicWithPrefabMap.get(type);
  if (!name) throw new Error(`题目对应Prefab不存在:${type}`);
  return `Prefabs/TopicViews/${name}`;
}

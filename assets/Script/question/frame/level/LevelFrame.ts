import { Align, Component, type Node, stopTweens, type Tween, tween } from '#engine';
import type { TopicViewBase } from '../TopicViewBase.ts';
import { fitQuestion, isLowScreen, roomFor, topPlaces } from './fitQuestion.ts';
import { PropertyTarget } from './PropertyTarget.ts';
import type { Talk } from './Talk.ts';

/** Of a view's own tray on low screens, where the keypad is smaller too. */
const SMALL_TRAY = 0.72;
/** Seconds in which all that is around the questions comes, and goes. */
const ENTER = 0.3;
const LEAVE = 0.3;
/** How far a button at the sheet's lower rim, or at the bean's bubble, reaches over it. */
const OVERLAP = { sheet: 46, bubble: 6 };

/** What the child answers with, along the screen's lower edge. */
interface Keys {
  node: Node;
  height: number;
}

/**
 * The screen around a question: top bar, the bean with the task, the sheet, and the keypad or what the view brings in
 * its place, a child named "Tray". A question is as large as its view's node says, and is fitted into what lies
 * between; scenes fill the screen themselves.
 */
export class LevelFrame extends Component {
  topBar: Node | null = null;
  /** Hills that begin where the keys end. */
  land!: Node;
  /** Behind the sheet: what flies there hides no question. */
  sky!: Node;
  sheet!: Node;
  /** Holds the views. */
  content!: Node;
  talk!: Talk;
  keypad: Keys | null = null;

  private view: TopicViewBase | null = null;
  private hung: Node | null = null;
  /** The sheet and the bean on their way to the next question. */
  private ways: Tween<Node>[] = [];

  /** To be called whenever a view has built a question and the keypad has been switched. */
  show(view: TopicViewBase): void {
    const isFirst = !this.view;
    this.view?.node.targetOff(this);
    this.view = view;
    view.room = roomFor(this.node, this.foot);
    view.node.on('size-changed', this.fit, this);
    this.talk.silent = !view.showsTask;
    this.talk.isAlone = view.hasBean;
    this.talk.bean.skin = view.beanSkin;
    view.bean = this.talk.bean;
    view.talk = this.talk;
    this.talk.story = view.story;
    this.talk.onTold = () => view.onTaskTold();
    this.place(isFirst ? 0 : 0.25);
    if (isFirst) comeIn(this.sheet, this.keypad?.node);
  }

  /** The look that goes with a type's scene, or the frame's own. */
  updateTopicTheme(type: number): void {
    for (const part of this.node.getComponentsInChildren(PropertyTarget)) part.updateTopicTheme(type);
  }

  /** Puts a button where it covers nothing: on the sheet's lower rim, in a scene below what the bean says. */
  hang(button: Node): void {
    this.hung = button;
    const { sheet, talk } = this;
    const { y, height } = talk.bubble;
    button.scale = this.trayScale;
    const [edge, overlap] = sheet.active
      ? [sheet.y - sheet.height / 2, OVERLAP.sheet]
      : [talk.node.y + y - height / 2, OVERLAP.bubble];
    button.y = edge + overlap - (button.height * button.scale) / 2;
  }

  /** After the last question: only the bean stays, for whatever comes next. */
  leave(): void {
    const { sheet, talk, keypad } = this;
    for (const part of [sheet, talk.bubble]) tween(part).to(LEAVE, { opacity: 0 }, 'sineOut').start();
    const place = keypad?.node.getComponent(Align);
    if (!keypad || !place) return;
    const hide = () => {
      keypad.node.opacity = 0;
    };
    tween(place).to(LEAVE, { bottom: -keypad.height }, 'sineIn').call(hide).start();
  }

  /** Nothing is asked: the land lies open. */
  clear(): void {
    const { sheet, talk, keypad } = this;
    for (const part of [sheet, talk.bubble, talk.bean.node, keypad?.node]) {
      if (!part) continue;
      stopTweens(part);
      part.opacity = 255;
    }
    const place = keypad?.node.getComponent(Align);
    if (place) {
      stopTweens(place);
      place.bottom = 0;
    }
    this.view?.node.targetOff(this);
    this.view = null;
    this.sheet.active = false;
    this.talk.node.active = false;
    if (this.keypad) this.keypad.node.active = false;
  }

  protected override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    this.place(0);
    if (this.hung?.isValid) this.hang(this.hung);
  }

  private get trayScale(): number {
    return isLowScreen(this.node) ? SMALL_TRAY : 1;
  }

  /** Height of what the child answers with. */
  private get foot(): number {
    const { keypad, view } = this;
    if (keypad?.node.active) return keypad.height;
    return (view?.node.getChildByName('Tray')?.height ?? 0) * this.trayScale;
  }

  private place(seconds: number): void {
    const { node, view, land, sheet, talk } = this;
    for (const way of this.ways) way.stop();
    const { bar, bean } = topPlaces(node);
    if (this.topBar) this.topBar.getOrAddComponent(Align).top = bar;
    if (!view?.isValid) return;
    const { isScene } = view;
    const { foot, trayScale } = this;
    view.room = roomFor(node, foot);
    const { isLow, scale, sheet: height, middle } = fitQuestion(node, foot, view.node);
    talk.arrange(isLow);
    sheet.active = !isScene && view.hasSheet;
    talk.cloud.active = !sheet.active && !view.hasHill && !view.hasBean;
    if (isScene) {
      talk.node.y = bean;
      return;
    }
    view.node.setPosition(0, middle).scale = scale;
    const tray = view.node.getChildByName('Tray');
    tray?.setPosition(0, (-node.height / 2 - middle) / scale).setScale(trayScale / scale);
    if (tray) tray.width = node.width / trayScale;
    const hills = land.getComponent(Align);
    if (hills) hills.bottom = foot - 40;
    // The sheet's lower rim lies outside the content.
    const rim = { y: middle - 6, height: height + 12 };
    const place = { y: middle + height / 2 };
    if (seconds) {
      this.ways = [tween(sheet).to(seconds, rim, 'sineOut'), tween(talk.node).to(seconds, place, 'sineOut')];
      for (const way of this.ways) way.start();
    } else {
      Object.assign(sheet, rim);
      Object.assign(talk.node, place);
    }
  }
}

/** Together with the first question. */
export function comeIn(...parts: (Node | undefined)[]): void {
  for (const part of parts) {
    if (!part) continue;
    part.opacity = 0;
    tween(part).to(ENTER, { opacity: 255 }, 'sineOut').start();
  }
}

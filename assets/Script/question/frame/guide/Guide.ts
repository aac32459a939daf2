import { assets, director, type Node, type Point, wait } from '#engine';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { KEYBOARD } from '../../../data/questions/keys.ts';
import { LocalDataManager } from '../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../data/storageKeys.ts';
import { KeyboardView } from '../keypad/KeyboardView.ts';
import type { TopicViewBase } from '../TopicViewBase.ts';
import { TopicGuide } from './TopicGuide.ts';

/** Question types that the child knows how to answer, by their numbers. */
type Known = Record<string, 1>;

const OVERLAY = 'Prefabs/TopicViews/TopicGuide';
/** Seconds for which a question waits for the finger; without it the next question shows the way. */
const PATIENCE = 1;

/** Shows how a question type is answered when a child meets it for the first time: a finger at one step after another. */
export class Guide {
  /** What is still to be touched, the next thing first. */
  private steps: Node[] = [];
  private finger: TopicGuide | null = null;
  private isKnown = false;

  constructor(private readonly view: TopicViewBase) {}

  /** The child knows the way, or this is no place to show it: a test asks what it can do without help. */
  get isOver(): boolean {
    const { config, context } = this.view;
    this.isKnown ||= !!readKnown()[config?.type ?? -1];
    return this.isKnown || context !== 'level';
  }

  /**
   * Points at the first of these as soon as no dialog is in the way, and then settles with true; at the others in their
   * turn. A radius makes the light place round.
   */
  show(steps: readonly (Node | null | undefined)[], radius?: number): Promise<boolean> {
    this.steps = steps.filter((node) => !!node);
    return this.point(radius);
  }

  /** Shows the keys of an answer. */
  showKeys(answer: Iterable<string>, keypad = keypadOnScreen()): void {
    const kind = (sign: string) => (/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL);
    void this.show([...answer].map((sign) => keypad?.getKeyNode(kind(sign), sign)));
  }

  /** The finger goes to a place, as the child is to drag what it points at. */
  async lead(to: Point, seconds: number): Promise<void> {
    await this.finger?.lead(this.view.run, to, seconds);
  }

  /** The child has done a step, in whatever way. Behind the last one it knows the type. */
  next(): void {
    if (!this.steps.length || this.isOver) return;
    this.steps.shift();
    if (this.finger?.isValid) this.finger.node.active = false;
    if (this.steps.length) void this.point();
    else this.end();
  }

  private async point(radius?: number): Promise<boolean> {
    if (this.isOver || !this.steps.length) return false;
    const { run } = this.view;
    const prefab = await run.until(Promise.race([assets.load(OVERLAY, 'prefab'), wait(PATIENCE)]));
    while (PopupManager.Instance.hasDialog()) await run.wait(0);
    // The frame in which the question was built has yet to lay it out.
    await run.wait(0);
    const [target] = this.steps;
    if (!target?.isValid || !prefab || SceneManager.Instance.isLoadingScene()) return false;
    if (!this.finger?.isValid) {
      const node = prefab.instantiate();
      PopupManager.Instance.popupNode(node);
      this.finger = node.getComponent(TopicGuide)!;
      run.add({ hold: () => {}, stop: () => node.destroy() });
    }
    this.finger.node.active = true;
    if (radius !== undefined) this.finger.setRounded(radius);
    this.finger.guide(target);
    return true;
  }

  private end(): void {
    if (this.finger?.isValid) this.finger.node.destroy();
    const type = this.view.config?.type;
    if (type === undefined) return;
    this.isKnown = true;
    LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { ...readKnown(), [type]: 1 });
  }
}

function readKnown(): Known {
  const stored = LocalDataManager.Instance.getObjectValue<Known>(PLAYERPVEDATA.TopicGuide);
  return stored && typeof stored === 'object' ? stored : {};
}

const keypadOnScreen = () => director.scene?.getComponentInChildren(KeyboardView);

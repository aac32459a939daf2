import { assets, director, type Node, type Prefab } from '#engine';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { KEYBOARD } from '../../../data/questions/keys.ts';
import { LocalDataManager } from '../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../data/storageKeys.ts';
import { KeyboardView } from '../keypad/KeyboardView.ts';
import { TopicViewBase } from '../TopicViewBase.ts';
import { TopicGuide } from './TopicGuide.ts';

/** Question types whose guide the child has been through, by their numbers. */
type Guided = Record<string, 1>;

const GUIDE = 'Prefabs/TopicViews/TopicGuide';

/** Shows how a question type is answered when a child meets it for the first time: a finger at one step after another. */
export abstract class GuidedView extends TopicViewBase {
  /** In place of the usual overlay. */
  guidePfb: Prefab | null = null;
  topicGuide: TopicGuide | null = null;
  /** What is still to be pressed, the next one first. */
  readonly guideSteps: Node[] = [];

  /** -1 until it is asked. */
  private _guided = -1;

  /** The child knows the way, or this is no place to show it. */
  get guided(): boolean {
    if (this._guided < 0) {
      const { type } = this.config ?? {};
      const knows = type !== undefined && !!readGuided()[type];
      this._guided = this.context === 'preview' || this.needsNoGuide() || knows ? 1 : 0;
    }
    return this._guided === 1;
  }

  /** Points at the first step, as soon as no dialog is in the way. */
  async showGuide(radius?: number): Promise<void> {
    if (this.guided || !this.guideSteps.length) return;
    const { run } = this;
    const prefab = this.guidePfb ?? (await run.until(assets.load(GUIDE, 'prefab')));
    while (PopupManager.Instance.hasDialog()) await run.wait(0);
    // The frame in which the question was built has yet to lay it out.
    await run.wait(0);
    const [target] = this.guideSteps;
    if (!target?.isValid || !prefab || this.guided || SceneManager.Instance.isLoadingScene()) return;
    if (!this.topicGuide?.isValid) {
      const node = prefab.instantiate();
      PopupManager.Instance.popupNode(node);
      this.topicGuide = node.getComponent(TopicGuide);
    }
    const { topicGuide } = this;
    if (!topicGuide) return;
    topicGuide.node.active = true;
    if (radius !== undefined) topicGuide.setRounded(radius);
    topicGuide.guide(target);
  }

  /**
   * Points at the keys of an answer, one after another. By itself only in a level: a test asks what the child can do
   * without help.
   */
  protected guideKeys(answer: Iterable<string>, everywhere = false): void {
    if (this.guided) return;
    const isHelped = everywhere || this.context === 'level';
    const keypad = isHelped ? this.findKeypad() : null;
    const keys = [...answer].map((sign) =>
      keypad?.getKeyNode(/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL, sign),
    );
    this.guideSteps.length = 0;
    this.guideSteps.push(...keys.filter((key) => !!key));
    void this.showGuide();
  }

  protected findKeypad(): KeyboardView | null | undefined {
    return director.scene?.getComponentInChildren(KeyboardView);
  }

  showGuideRounded(radius: number): Promise<void> {
    return this.showGuide(radius);
  }

  /** A step is done; behind the last one the type counts as known. */
  hideGuide(): void {
    if (!this.node.isValid) return;
    this.guideSteps.shift();
    this.coverGuide();
    if (!this.guideSteps.length) this.completeGuide();
  }

  completeGuide(): void {
    this.dropGuide();
    const type = this.config?.type;
    if (this.guided || type === undefined) return;
    this._guided = 1;
    LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { ...readGuided(), [type]: 1 });
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.coverGuide();
  }

  override destroyAnim(callback?: () => void): void {
    this.dropGuide();
    super.destroyAnim(callback);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.dropGuide();
  }

  protected needsNoGuide(): boolean {
    return false;
  }

  private coverGuide(): void {
    if (this.topicGuide?.isValid) this.topicGuide.node.active = false;
  }

  private dropGuide(): void {
    if (this.topicGuide?.isValid) this.topicGuide.node.destroy();
    this.topicGuide = null;
  }
}

function readGuided(): Guided {
  const stored = LocalDataManager.Instance.getObjectValue<Guided>(PLAYERPVEDATA.TopicGuide);
  return stored && typeof stored === 'object' ? stored : {};
}

import {
  Align,
  DESIGN_WIDTH,
  director,
  Label,
  Mask,
  Node,
  type Prefab,
  Sprite,
  setPace,
  tween,
} from '#engine';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { questionType } from '../../../data/questions/topicTypes.ts';
import { CommonTools } from '../../../data/tools/CommonTools.ts';
import { controllerIn } from '../controller.ts';
import { inTwoLines } from '../level/inTwoLines.ts';
import { TopicTargetPopup } from './TopicTargetPopup.ts';
import { TopicViewBaseGuide } from './TopicViewBaseGuide.ts';

/** Of a scene's content on tablets. */
const PAD_SCALE = 0.72;

/** Heights of the screens of which a card is a picture, and the picture's scale. */
const CARD = { phone: 1365, pad: 1024, scale: 0.6 };
const INTRO = 'Prefabs/TopicViews/TopicTargetPopup';
/** Seconds for which a scene waits for whoever introduces it. */
const PATIENCE = 2;

/** Base of the scenes that fill the screen and are asked one question after another. */
export class TopicViewBaseGuideFullScreen extends TopicViewBaseGuide {
  /** What is smaller on tablets: all but the landscape. */
  contentNode: Node | null = null;
  /** In scenes whose own character says the task: the text in its bubble. */
  speech: Label | null = null;

  protected override onLoad(): void {
    super.onLoad();
    if (this.context === 'preview') this.becomeCard();
    else {
      this.adaptUi();
      director.events.on('resize', this.adaptUi, this);
    }
  }

  protected override onDestroy(): void {
    super.onDestroy();
    director.events.offOwner(this);
  }

  /** The scene fills the screen, on whatever it hangs. */
  adaptUi(): void {
    this.node.worldPosition = { x: director.width / 2, y: director.height / 2 };
    this.node.worldScale = { x: 1, y: 1 };
    const scale = CommonTools.Instance.getIsPad() ? this.padScale : 1;
    if (this.contentNode) this.contentNode.worldScale = { x: scale, y: scale };
    const edges = this.node.getComponent(Align);
    if (edges) edges.target = director.canvas;
    for (const each of this.node.getComponentsInChildren(Align)) each.updateAlignment();
  }

  /** In the wrong-question book: a picture of the scene, without what is at its top and foot. */
  private becomeCard(): void {
    const { node, contentNode } = this;
    const isPad = CommonTools.Instance.getIsPad();
    const shrink = isPad ? this.padScale : 1;
    const height = isPad ? CARD.pad : CARD.phone;
    const top = this.cutAtTop * shrink;
    const foot = this.showsTray ? 0 : (contentNode?.getChildByName('Tray')?.height ?? 0) * shrink;
    node.getComponent(Align)?.destroy();
    node.setSize(DESIGN_WIDTH * CARD.scale, (height - top - foot) * CARD.scale);
    Object.assign(node.addComponent(Mask), { shape: 'rounded' });
    for (const layer of node.children) {
      layer.getComponent(Align)?.destroy();
      const inner = layer === contentNode ? shrink : 1;
      // A landscape doesn't shrink: it reaches over the edges, so that no sky is seen.
      const over = inner === shrink ? 0 : 2 * (this.cutAtTop - top);
      layer.setSize(DESIGN_WIDTH / inner, height / inner + over).setScale(CARD.scale * inner);
      layer.y = ((top - foot) / 2) * CARD.scale;
    }
    const sky = node.insertChild(new Node('Sky'), 0).addComponent(Sprite);
    sky.picture = 'Texture/backdrop/sky';
    sky.node.setSize(node.width, node.height);
  }

  /** The wrong-question book shows what lay ready for the child's hands, too. */
  protected get showsTray(): boolean {
    return false;
  }

  /** What the wrong-question book leaves out above the scene. */
  protected get cutAtTop(): number {
    return 276;
  }

  protected get padScale(): number {
    return PAD_SCALE;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { speech, title } = this;
    if (!speech) return;
    speech.text = title?.name ?? '';
    speech.node.parent!.active = !!title;
  }

  /** Scenes tell their task themselves. */
  override onNoAction(): void {}

  override initAnim(callback?: () => void): void {
    void this.run.wait(0.3).then(callback);
  }

  override destroyAnim(callback?: () => void): void {
    this.run.end();
    this.node.destroy();
    callback?.();
  }

  override get locked(): boolean {
    return super.locked;
  }

  override set locked(value: boolean) {
    super.locked = value;
    if (!value) setPace(this.node, 1);
  }

  /** Until its next turn the child watches: all goes on a little faster. */
  protected override tellSolved(): void {
    super.tellSolved();
    this.hurry();
  }

  /** The answer stands for as long as a child needs to read it: only the way to the next question is hurried. */
  protected async showSolved(): Promise<void> {
    setPace(this.node, 1);
    await this.run.wait(1);
    this.hurry();
  }

  private hurry(): void {
    setPace(this.node, questionType(this.topicType)?.haste ?? 1);
  }

  /** At a level's end the scene stays below the result. */
  protected override report(isRight: boolean): void {
    if (isRight && this.judgeIsLastTopic()) setPace(this.node, 1);
    super.report(isRight);
  }

  /** A wrong answer was shown: the child tries again; the wrong-question book's practice goes on. */
  protected tellWrong(): void {
    this.locked = this.context === 'practice';
    this.report(false);
  }

  /** The last of a level: there is time to celebrate. */
  judgeIsLastTopic(): boolean {
    return controllerIn('PVEGameController')?.isLastTopic() ?? false;
  }

  /** In the wrong-question book's practice this scene stays for the next question. */
  isSameTopicTypeAsNextTopicWrongQuestion(): boolean {
    return controllerIn('WrongQuestionSetController')?.isSameTopicTypeAsNext() ?? false;
  }

  /** The scene as it stands behind the intro. */
  initialTopicViewUI(): void {}

  /** The bean comes in, tells the level's goal and leaves. Rejects where the intro can't be loaded. */
  async playTargetAnimation(targetName: string, _isFirstInit = false): Promise<void> {
    this.initialTopicViewUI();
    const node = await this.bringIn(INTRO, targetName);
    await new Promise<void>((resolve) => node.getComponent(TopicTargetPopup)?.comeIn(resolve));
  }

  /** Shows a popup that says the level's goal; settles when it has come in from the left. */
  protected async bringIn(path: string, goal: string): Promise<Node> {
    const loading = SceneManager.Instance.resLoader.load<Prefab>(path);
    const prefab = await Promise.race([loading, this.wait(PATIENCE)]);
    if (!prefab) throw new Error(`no prefab at "${path}"`);
    const node = prefab.instantiate();
    const label = node.getChildByName('Label')?.getComponent(Label);
    if (label) label.text = inTwoLines(goal);
    node.opacity = 0;
    node.x = -director.width;
    director.canvas?.addChild(node);
    tween(node).to(0.5, { opacity: 255 }).start();
    await tween(node).to(0.5, { x: 0 }, 'backOut').play();
    return node;
  }
}

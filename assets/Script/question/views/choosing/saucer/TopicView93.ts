import { director, type Label, type Node, type Prefab, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { onceArranged } from '../../../../app/views/onceArranged.ts';
import { random } from '../../../../data/tools/random.ts';
import { inOrder } from '../../../frame/pictures/groups.ts';
import { ChoiceView } from '../ChoiceView.ts';
import type { Option60 } from '../Option60.ts';
import { FlySaucer } from './FlySaucer.ts';

/** Seconds from the right tap until all beans are in the saucer. */
const COLLECT = 2.1;

/** A flying saucer wants a number of beans: which card has them? */
export class TopicView93 extends ChoiceView {
  /** Under this name the saucer stays beside the views. */
  static readonly flySaucerNodeName = 'flySaucer';

  override hasSheet = false;

  flyingSaucerPfb!: Prefab;
  imgMungBean!: PicturePath;
  /** Where the saucer hovers; a picture of it where the question is only looked at. */
  flySaucerImgNode!: Node;
  /** Where the beans go in. */
  flySaucerEntry!: Node;
  bgQuestion!: Node;
  questionNum!: Label;

  flySaucer: FlySaucer | null = null;

  protected override onLoad(): void {
    super.onLoad();
    director.events.on('resize', this.followQuestion, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    director.events.offOwner(this);
  }

  /** "3|5|4": the beans of each card. */
  protected override showQuestion(): void {
    const { nativeTopic, answer } = this.config!;
    const counts = nativeTopic.split('|').map(Number);
    this.answer = Number(answer);
    this.questionNum.text = answer;
    for (const count of counts) {
      const option = this.addOption();
      option.showPictures(this.imgMungBean, inOrder(count, option.container, Math.max(...counts)));
    }
    const isPreview = this.context === 'preview';
    this.flySaucerImgNode.active = isPreview;
    this.bgQuestion.active = isPreview;
  }

  /** The child can answer, and is guided, when the saucer is there. */
  override parseShowGuide(right: Option60): void {
    if (this.context !== 'preview') void this.initFlySaucer().then(() => super.parseShowGuide(right));
  }

  async initFlySaucer(): Promise<void> {
    this.locked = true;
    // By then the frame has placed the question.
    await this.run.wait(0);
    const known = this.node.parent!.getChildByName(TopicView93.flySaucerNodeName);
    this.flySaucer = known?.getComponent(FlySaucer) ?? this.makeSaucer();
    if (this.context !== 'level') this.flySaucer.hover();
    else if (!known) await this.run.until(this.flySaucer.appear());
    this.bgQuestion.active = true;
    this.locked = false;
  }

  flySaucerDisappear(): void {
    void this.flySaucer?.disappear();
  }

  destroyFlySaucer(): void {
    this.flySaucer?.node.destroy();
  }

  protected override tell(option: Option60, isRight: boolean): void {
    if (this.context === 'placement') this.report(isRight);
    else if (isRight) void this.collect(option);
    else {
      this.flySaucer?.wrong();
      super.tell(option, false);
    }
  }

  protected override reopen(): void {
    super.reopen();
    this.flySaucer?.hover();
  }

  private makeSaucer(): FlySaucer {
    const { node } = this;
    const saucer = node.parent!.addChild(this.flyingSaucerPfb.instantiate());
    saucer.name = TopicView93.flySaucerNodeName;
    this.place(saucer);
    const component = saucer.getComponent(FlySaucer)!;
    component.stayOnlyWith(node.name);
    return component;
  }

  private place(saucer: Node): void {
    saucer.worldPosition = this.flySaucerImgNode.worldPosition;
    saucer.worldScale = this.flySaucerImgNode.worldScale;
  }

  /** Goes along with the question, which the frame moves. */
  private followQuestion(): void {
    const saucer = this.flySaucer?.node;
    if (saucer) onceArranged(this, () => saucer.isValid && this.place(saucer));
  }

  /** The beans fly into the saucer; then the answer counts. */
  private async collect(option: Option60): Promise<void> {
    this.flySaucer?.takeIn();
    for (const bean of [...option.container.children]) void this.takeBean(bean);
    await this.run.wait(COLLECT);
    this.flySaucer?.hover();
    this.report(true);
  }

  private async takeBean(bean: Node): Promise<void> {
    await this.run.wait(1);
    bean.setParent(this.node, true);
    const { x, y } = this.flySaucerEntry.worldPosition;
    const place = this.node.toLocal(x + (random() - 1) * 50, y);
    await this.run.play(tween(bean).to(0.5 + random() / 2, { ...place, scale: 0.7 * bean.scale }, 'sineOut'));
    bean.destroy();
  }
}

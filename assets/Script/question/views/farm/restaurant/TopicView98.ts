import { Button, type Figure, Handler, Layout, Node, type Prefab, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import type { ClickEvent } from '#engine/controls/Button';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { ItemRes } from '../../../frame/pictures/ItemRes.ts';
import { isCount } from '../readCounts.ts';
import type { Customer } from './Customer.ts';
import type { CustomerManager } from './CustomerManager.ts';
import { Plate } from './Plate.ts';
import { TriangleLayoutFactory } from './TriangleLayoutFactory.ts';

/** Seconds from one tap to the next. */
const TAP_INTERVAL = 1;

/** Customers think of a number; the cook throws them the plate that the child taps. */
export class TopicView98 extends TopicViewBaseGuideFullScreen {
  /** Chooses the food: another one for each question, in all levels. */
  static plateRandomSeed = 2;

  spCharacter!: Figure;
  /** What the cook throws. */
  characterSocketNode!: Node;
  plateContainer!: Node;
  pbPlate!: Prefab;
  customerManager!: CustomerManager;
  sign!: Node;

  readonly plates: Plate[] = [];
  private amount = 0;
  private food: PicturePath = 'Texture/food/cupcake';

  protected override get padScale(): number {
    return 0.78;
  }

  /** The awning hangs above the cook's sprout. */
  protected override get cutAtTop(): number {
    return 240;
  }

  protected override get showsTray(): boolean {
    return true;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { config } = this;
    const amounts = config?.nativeTopic.split('|').map(Number) ?? [];
    this.amount = Number(config?.answer);
    if (!amounts.every(isCount) || !amounts.includes(this.amount))
      this.refuse(LOG_TAG.TopicView98, 'TopicView98->updateTopicUI() config error!', config);
    this.locked = true;
    const seed = ++TopicView98.plateRandomSeed;
    this.food = this.getComponent(ItemRes)?.getRandomFoodImg(seed) ?? this.food;
    this.layPlates(amounts);
    if (this.context === 'preview') this.preview();
    else void this.ask();
  }

  override getUserAnswer(): string[] {
    return [`${this.amount}`];
  }

  override restoreUserAnswer(_answers: string[]): void {
    for (const { amount, node } of this.plates) {
      if (amount !== this.amount) continue;
      // On the rim: what lies on the plate is counted.
      const tick = node.addChild(new Node('Tick')).setPosition(0, -28);
      tick.scale = 0.7;
      tick.addComponent(Sprite).picture = 'Texture/art/tick';
    }
  }

  /** The customer gives up and goes. */
  protected override showSkipped(callback: () => void): void {
    this.locked = true;
    const customer = this.customerManager.leave();
    if (!customer) {
      callback();
      return;
    }
    void customer.playSkipAnim().then(() => {
      void customer.jumpOut(false);
      callback();
    });
  }

  /** The stall stays below the result. */
  onShowResult(): void {
    for (const { node } of this.plates.splice(0)) node.destroy();
  }

  onPlateTapped({ target }: ClickEvent): void {
    if (this.locked) return;
    this.locked = true;
    this.guide.next();
    const plate = target.getComponent(Plate)!;
    const customer = this.customerManager.front!;
    if (plate.amount === this.amount) void this.serve(plate, customer);
    else void this.takeBack(plate, customer);
  }

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on('onShowResult', this.onShowResult, this);
  }

  /** The sign stands on the roof where there is room. */
  protected override arrange(): void {
    this.sign.active = this.sign.parent!.parent!.height > 950;
  }

  /** The next customer thinks of its number; then the child has its turn. */
  private async ask(): Promise<void> {
    const { run, customerManager, plates } = this;
    const hasNext = this.context === 'level' && !this.judgeIsLastTopic();
    await run.until(customerManager.serve(this.amount, hasNext));
    this.locked = false;
    void this.guide.show([plates.find(({ amount }) => amount === this.amount)?.node]);
  }

  /** The plate flies from the cook to the customer, who leaves with it. */
  private async serve(plate: Plate, customer: Customer): Promise<void> {
    const { run, food } = this;
    const { topic98_answer_right, topic98_character_answer_right } = AudioClips.Instance;
    this.tellSolved();
    this.speech!.node.parent!.active = false;
    void plate.playRightAnim();
    void customer.showTickBubble();
    void AudioController.Instance.playOneShot(topic98_answer_right);
    void run.wait(0.3).then(() => AudioController.Instance.playOneShot(topic98_character_answer_right));
    this.characterSocketNode.destroyAllChildren();
    this.characterSocketNode.addChild(TriangleLayoutFactory.createTriangleIcons(this.amount, food));
    await run.until(new Promise<void>((thrown) => this.playCharacter('right', thrown)));
    await run.until(customer.playRightAnim(food));
    this.customerManager.leave();
    const gone = customer.jumpOut(true);
    // The next one comes while it goes; behind the last one the stall closes.
    if (!this.customerManager.front) await run.until(gone);
    this.report(true);
  }

  /** Not that one. In the practice of wrong questions there is no second try. */
  private async takeBack(plate: Plate, customer: Customer): Promise<void> {
    const { run } = this;
    plate.playWrongAnim();
    this.playCharacter('wrong');
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic98_answer_wrong);
    const shaken = customer.playWrongAnim();
    if (this.context === 'practice') {
      await run.until(shaken);
      this.customerManager.leave();
      await run.until(customer.jumpOut(false));
      this.report(false);
      return;
    }
    this.report(false);
    await run.wait(TAP_INTERVAL);
    this.locked = false;
  }

  private playCharacter(animation: 'right' | 'wrong', thrown = () => {}): void {
    this.spCharacter.play(animation, { loop: false, on: { gk_right: thrown } });
    this.spCharacter.queue('idle');
  }

  private layPlates(amounts: readonly number[]): void {
    const { plateContainer: row } = this;
    const layout = row.getComponent(Layout)!;
    row.destroyAllChildren();
    this.plates.length = 0;
    for (const amount of amounts) {
      const plate = row.addChild(this.pbPlate.instantiate()).getComponent(Plate)!;
      plate.renderDots(amount, this.food);
      plate.getComponent(Button)!.handlers = [new Handler(this, 'onPlateTapped')];
      this.plates.push(plate);
    }
    layout.enabled = true;
    layout.updateLayout();
    // A plate that is taken away leaves its place free.
    layout.enabled = false;
  }

  private preview(): void {
    const customer = this.customerManager.initNewCustomer(true);
    customer.amount = this.amount;
    customer.preview();
    this.spCharacter.freeze('idle', 0);
  }
}

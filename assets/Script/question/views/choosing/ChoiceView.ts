import { Layout, type Node, type Prefab } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Utils } from '../../../data/tools/Utils.ts';
import { TopicViewBaseGuide } from '../../frame/guide/TopicViewBaseGuide.ts';
import { ItemRes } from '../../frame/pictures/ItemRes.ts';
import { shake } from '../../frame/verdicts.ts';
import { Option60, Option60State } from './Option60.ts';

/** Seconds until a wrong card can be forgotten. */
const FORGET = 1.5;
const WIDEST = 732;

/** Base of the questions that are answered by a tap on one of several cards. */
export abstract class ChoiceView extends TopicViewBaseGuide {
  optionPfb!: Prefab;
  optionContainer!: Node;

  readonly options: Option60[] = [];
  /** What the right card stands for. */
  answer: number | string = -1;

  /** Shows what is asked, and adds the cards. */
  protected abstract showQuestion(): void;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.options.length = 0;
    this.optionContainer.destroyAllChildren();
    this.showQuestion();
    const right = this.options.find((option) => this.isRight(option));
    if (!right) throw new Error(`no card is right: ${this.config!.nativeTopic} → ${this.config!.answer}`);
    this.optionContainer.getComponent(Layout)!.updateLayout();
    this.optionContainer.scale = Math.min(1, WIDEST / this.optionContainer.width);
    this.parseShowGuide(right);
  }

  /** Points at the right card when a child meets the type for the first time. */
  parseShowGuide(right: Option60): void {
    void this.guide.show([right.node]);
  }

  onClickOption(option: Option60): void {
    if (this.locked) return;
    this.locked = true;
    this.onUserOparate();
    this.guide.next();
    const isRight = this.isRight(option);
    option.state = isRight ? Option60State.Right : Option60State.Wrong;
    if (isRight) this.tellSolved();
    this.tell(option, isRight);
  }

  /** All cards are as before, and one can be chosen again. */
  protected reopen(): void {
    for (const option of this.options) option.state = Option60State.Normal;
    this.locked = false;
  }

  protected tell(option: Option60, isRight: boolean): void {
    option.answer(this.run);
    if (!isRight) void this.run.wait(FORGET).then(() => this.reopen());
    this.report(isRight);
  }

  /** The verdict's mark comes over the chosen card's own. */
  override adjustJudgeAni(): void {
    const chosen = this.options.find(({ state }) => state !== Option60State.Normal);
    if (chosen) this.topicJudge_sp!.node.worldPosition = chosen.resultIcon.node.worldPosition;
  }

  override onNoAction(): void {
    super.onNoAction();
    shake(this.run, this.optionContainer);
  }

  override getUserAnswer(): string[] {
    const chosen = this.options.find(({ state }) => state === Option60State.Right);
    return chosen ? [this.nameOf(chosen)] : [];
  }

  override restoreUserAnswer([answer]: string[]): void {
    const chosen = this.options.find((option) => this.nameOf(option) === answer);
    if (chosen) chosen.state = Option60State.Right;
  }

  /** How the wrong-question book keeps a choice. */
  protected nameOf(option: Option60): string {
    return `${option.data}`;
  }

  protected isRight({ data }: Option60): boolean {
    return data === this.answer;
  }

  protected addOption(): Option60 {
    const option = this.optionContainer.addChild(this.optionPfb.instantiate()).getComponent(Option60)!;
    option.registerClick((chosen) => this.onClickOption(chosen));
    this.options.push(option);
    return option;
  }

  /** A thing to count, another one each time. */
  protected pickThing(): PicturePath {
    return Utils.getRandomItemOfArray(this.getComponent(ItemRes)!.items)!;
  }

  protected get shape(): PicturePath {
    return this.getComponent(ItemRes)!.shapes[0]!;
  }
}

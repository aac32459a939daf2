import { type Figure, type Label, Layout, type Node } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { carry } from '../../../frame/drag/carry.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { cheer } from '../cheer.ts';
import type { AnimalCfg113 } from '../herds/TopicDefine113.ts';
import { LandScene } from '../LandScene.ts';
import type { Land116 } from './Land116.ts';
import type { Option116 } from './Option116.ts';

/** Seconds in which a tapped group flies to the blank land. */
const FLIGHT = 0.6;

/** "2+?=5|1,3,4": lands are the numbers. One of the groups belongs on the blank one; it is tapped or carried there. */
export class TopicView116 extends LandScene {
  animalCfgs: readonly AnimalCfg113[] = [];
  rightSpine!: Figure;
  /** Lands and signs in a row. */
  landsNode!: Node;
  lands: readonly Land116[] = [];
  symbols: readonly Label[] = [];
  options: readonly Option116[] = [];

  private _lands: readonly Land116[] = [];
  private _operators: string[] = [];
  private _questionLand!: Land116;
  private drag!: Drag;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.rightSpine.node.active = false;
    this.locked = true;
    const { operands, choices, answer } = this.parseConfig();
    this.initQuestion(operands, answer);
    this.initOptions(choices);
    if (this.context === 'preview') return;
    this.initDrag();
    void this.begin();
  }

  override getUserAnswer(): string[] {
    return [this.config?.answer ?? ''];
  }

  /** Only the right group was ever taken: the sum as it was solved. */
  override restoreUserAnswer(_answers: string[]): void {
    for (const land of this._lands) land.preview();
    this.showOperators();
  }

  private parseConfig(): { operands: number[]; choices: number[]; answer: number } {
    const { nativeTopic = '', answer } = this.config ?? {};
    const [formula = '', options = ''] = nativeTopic.split('|');
    const operands = (formula.match(/\d+|\?/g) ?? []).map(Number);
    this._operators = formula.split(/[\d?]+/).filter(Boolean);
    const choices = options.split(',').map(Number);
    const tag = LOG_TAG.TopicView116;
    const isSum =
      operands.length === this._operators.length + 1 && operands.filter(Number.isNaN).length === 1;
    if (!isSum || operands.length > this.lands.length || !options || choices.some(Number.isNaN))
      this.refuse(tag, 'TopicView116->parseConfig() config error!', nativeTopic || this.config);
    if (!answer || Number.isNaN(Number(answer)))
      this.refuse(tag, 'TopicView116->parseConfig() answer is invalid!', answer);
    return { operands, choices, answer: Number(answer) };
  }

  private initQuestion(operands: readonly number[], answer: number): void {
    const kinds = Utils.getRandomItemsOfArray2(this.animalCfgs, operands.length);
    const most = Math.max(...operands.map((num) => (Number.isNaN(num) ? answer : num)));
    for (const [i, land] of this.lands.entries()) land.node.active = i < operands.length;
    this._lands = this.lands.slice(0, operands.length);
    for (const [i, land] of this._lands.entries()) land.init(this.run, operands[i]!, kinds[i]!, answer, most);
    this._questionLand = this._lands.find((land) => land.isBlank())!;
    for (const [i, symbol] of this.symbols.entries()) {
      symbol.node.active = i < operands.length - 1;
      // Unseen at first, it keeps its place.
      symbol.text = this._operators[i] ?? '';
      symbol.node.opacity = 0;
    }
    this.landsNode.getComponent(Layout)!.updateLayout();
  }

  private initOptions(choices: readonly number[]): void {
    const kinds = Utils.getRandomItemsOfArray2(this.animalCfgs, this.options.length);
    const most = Math.max(...choices);
    for (const [i, option] of this.options.entries()) option.init(this.run, choices[i] ?? 0, kinds[i]!, most);
  }

  /** Who lets a group go beside the blank land has answered, too. */
  private initDrag(): void {
    const { node, options, _questionLand: blank } = this;
    const optionOf = (thing: Node) => options.find(({ animalContainer }) => animalContainer === thing)!;
    this.drag = carry(
      this,
      options.filter(({ num }) => num > 0).map(({ animalContainer }) => animalContainer),
      {
        hoverScale: 1.1,
        targets: () => [blank.node, node],
        onHover: (target) => blank.setHover(target === blank.node),
        onPick: (thing) => optionOf(thing).setHeld(true),
        onHome: (thing) => optionOf(thing).setHeld(false),
        onTap: (thing) => void this.fly(optionOf(thing)),
        onDrop: (thing, target) => {
          const option = optionOf(thing);
          this.locked = true;
          this.judge(option, target === blank.node && option.num === blank.answer);
          return false;
        },
      },
    );
  }

  private async begin(): Promise<void> {
    const { run, options, _lands: lands } = this;
    await Promise.all(lands.map((land) => land.playIn()));
    this.showOperators();
    for (const option of options) option.showAnimals();
    const right = options.find(({ num }) => num === this._questionLand.answer);
    void this.guide.show([right?.node], 40);
    this.locked = false;
    void run.wait(1).then(() => AudioController.Instance.playEffect(AudioClips.Instance.topic113Whistle));
    for (const land of lands) land.playAttention();
  }

  private showOperators(): void {
    for (const { node } of this.symbols) node.opacity = 255;
  }

  private async fly(option: Option116): Promise<void> {
    const { _questionLand: blank } = this;
    const isRight = option.num === blank.answer;
    this.locked = true;
    option.setHeld(true);
    await this.drag.send(option.animalContainer, blank.node.worldPosition, FLIGHT);
    this.judge(option, isRight);
    void this.drag.home(option.animalContainer);
  }

  private judge(option: Option116, isRight: boolean): void {
    if (isRight) void this.celebrate(option);
    else {
      this._questionLand.playWrong();
      this.tellWrong();
    }
  }

  private async celebrate(option: Option116): Promise<void> {
    this.tellSolved();
    option.animalContainer.active = false;
    await this._questionLand.playRight(option.animalCfg);
    void cheer(this.run, this.rightSpine, option.animalCfg);
    await this.showSolved();
    for (const { node } of this.symbols) node.opacity = 0;
    for (const other of this.options) if (other !== option) other.hideAnimals();
    await Promise.all(this._lands.map((land) => land.playOut()));
    this.report(true);
  }
}

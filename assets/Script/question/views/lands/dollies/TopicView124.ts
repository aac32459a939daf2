import type { Button, Figure, Node, Tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { ignoreMultiClick } from '../../../../data/tools/decorators.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { carry } from '../../../frame/drag/carry.ts';
import { pulse } from '../../../frame/verdicts.ts';
import { LandScene } from '../LandScene.ts';
import type { Animal124 } from './Animal124.ts';
import type { Land124 } from './Land124.ts';
import type { Option124 } from './Option124.ts';
import { type AnimalCfg124, FormulaType, MAX_ANIMAL } from './TopicDefine124.ts';

const clips = AudioClips.Instance;
const RIGHT_VOICES = [clips.topic124RightVoice1, clips.topic124RightVoice2];
const WRONG_VOICES = [clips.topic124WrongVoice1, clips.topic124WrongVoice2];
/** Seconds after which another dolly stands ready. */
const NEXT = 0.25;
/** Seconds without a dolly in the hand after which the way to hand the answer in is shown. */
const PAUSE = 0.8;

/** "7=3+?": every animal of the sum wants a dolly. The child carries those that are missing to the blank lands. */
export class TopicView124 extends LandScene {
  animalCfgs: readonly AnimalCfg124[] = [];
  option!: Option124;
  rightSpine!: Figure;
  addendLand!: Land124;
  summandLand!: Land124;
  sumLand!: Land124;
  /** The whole stands above its parts, and below those that are put together. */
  landContainer!: Node;
  links!: Node;
  btnClear!: Button;
  btnOk!: Button;

  private _questionLands: readonly Land124[] = [];
  private pulse: Tween<Node> | null = null;

  override initialTopicViewUI(): void {
    this.option.hide();
    this.enableButtons(false);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.locked = true;
    this.rightSpine.node.active = false;
    this.initialTopicViewUI();
    for (const { node } of [this.btnClear, this.btnOk]) node.active = this.context !== 'preview';
    this.initQuestion(this.parseConfig());
    if (this.context !== 'preview') void this.begin();
  }

  override getUserAnswer(): string[] {
    return this._questionLands.map((land) => `${land.getAnimalNumber()}`);
  }

  override restoreUserAnswer(answers: string[]): void {
    const rest = [...answers];
    for (const land of this.lands) land.preview(land.isBlank() ? (rest.shift() ?? '') : undefined);
  }

  @ignoreMultiClick(1000)
  onClickClear(): void {
    if (this.locked) return;
    void AudioController.Instance.playCommonEffect();
    this.enableButtons(false);
    for (const land of this._questionLands) land.clear();
  }

  @ignoreMultiClick(1000)
  onClickOk(): void {
    if (this.locked) return;
    void AudioController.Instance.playCommonEffect();
    this.locked = true;
    this.pulse?.stop();
    const [a, b, sum] = this.lands.map((land) => land.getAnimalNumber()) as [number, number, number];
    if (a && b && a + b === sum) void this.celebrate();
    else void this.shake();
  }

  private get lands(): Land124[] {
    return [this.addendLand, this.summandLand, this.sumLand];
  }

  /** The texts of the three lands. */
  private parseConfig(): { texts: string[]; type: FormulaType } {
    const { nativeTopic } = this.config ?? {};
    const tag = LOG_TAG.TopicView124;
    if (!nativeTopic) this.refuse(tag, 'TopicView124->parseConfig() config error! config:', this.config);
    const sides = nativeTopic.split('=').map((side) => side.match(/\d+|\?/g) ?? []);
    const [left, right] = sides;
    if (sides.length === 2 && left!.length === 1 && right!.length === 2)
      return { texts: [...right!, ...left!], type: FormulaType.Split };
    if (sides.length === 2 && left!.length === 2 && right!.length === 1)
      return { texts: [...left!, ...right!], type: FormulaType.Merge };
    return this.refuse(tag, 'TopicView124->parseConfig() config error! nativeTopic:', nativeTopic);
  }

  private initQuestion({ texts, type }: { texts: string[]; type: FormulaType }): void {
    const up = type === FormulaType.Split ? 1 : -1;
    for (const { node } of this.lands) node.y = up * (node === this.sumLand.node ? 1 : -1) * Math.abs(node.y);
    this.links.scaleY = up;
    const cfg = Utils.getRandomItemOfArray(this.animalCfgs)!;
    const hasSum = texts[2] !== '?';
    const most = hasSum ? Number(texts[2]) : Number(texts[0]) + Number(texts[1]) || MAX_ANIMAL;
    for (const [i, land] of this.lands.entries())
      land.init(this.run, texts[i]!, (land === this.sumLand) !== hasSum, cfg, most);
    this._questionLands = this.lands.filter((land) => land.isBlank());
  }

  private async begin(): Promise<void> {
    const { option, lands } = this;
    this.initDrag();
    for (const isDolly of [false, true])
      await Promise.all(lands.filter((land) => land.isDolly() === isDolly).map((land) => land.playIn()));
    option.comeIn();
    await this.guideDrag(option.node, this._questionLands[0]?.node);
    this.locked = false;
  }

  private initDrag(): void {
    const { option, _questionLands: blanks } = this;
    const landOf = (target: Node | null) => blanks.find(({ node }) => node === target);
    carry(this, [option.node], {
      touchClip: clips.topic124ClicedDolly,
      hoverScale: 1.1,
      targets: () => blanks.filter((land) => !land.isFull()).map(({ node }) => node),
      onTouch: () => {
        this.pulse?.stop();
        option.take();
      },
      onTap: () => this.rest(),
      onHome: () => this.rest(),
      onHover: (target) => {
        for (const land of blanks) land.setHover(land === landOf(target));
      },
      onDrop: (_thing, target) => {
        void AudioController.Instance.playOneShot(clips.topic124PlaceDolly);
        landOf(target)!.addAnimal();
        this.enableButtons(true);
        option.hide();
        void this.run.wait(NEXT).then(() => option.comeIn());
        return false;
      },
    });
  }

  /** Nobody holds a dolly. Who has put down the last one needn't read how to go on. */
  private rest(): void {
    this.option.rest();
    this.pulse?.stop();
    if (this._questionLands.every((land) => land.getAnimalNumber()))
      this.pulse = pulse(this.run, this.btnOk.node, PAUSE);
  }

  private enableButtons(areAble: boolean): void {
    this.pulse?.stop();
    this.btnClear.interactable = areAble;
    this.btnOk.interactable = areAble;
  }

  private async celebrate(): Promise<void> {
    const { run, rightSpine } = this;
    this.tellSolved();
    void AudioController.Instance.playOneShot(clips.topic124Right);
    void AudioController.Instance.playOneShot(Utils.getRandomItemOfArray(RIGHT_VOICES)!);
    rightSpine.node.active = true;
    await run.playFigure(rightSpine, 'play');
    rightSpine.node.active = false;
    await this.flyAnimals();
    this.report(true);
  }

  /** Each animal gets a dolly. */
  private async flyAnimals(): Promise<void> {
    const figuresOf = (isDolly: boolean) =>
      this.lands.filter((land) => land.isDolly() === isDolly).flatMap((land) => land.getAnimals());
    for (const land of this.lands) if (!land.isDolly()) land.node.siblingIndex = -1;
    const animals = figuresOf(false);
    await Promise.all(figuresOf(true).map((dolly, i) => this.flyAnimal(animals[i]!, dolly)));
  }

  private async flyAnimal(animal: Animal124, dolly: Animal124): Promise<void> {
    await animal.getOn(this.run, dolly.node.worldPosition);
    void AudioController.Instance.playOneShot(clips.topic124GetOnDolly);
    await dolly.drive(this.run, this.sumLand.animalCfg.rides);
  }

  private async shake(): Promise<void> {
    void AudioController.Instance.playOneShot(clips.topic124Wrong);
    void AudioController.Instance.playOneShot(Utils.getRandomItemOfArray(WRONG_VOICES)!);
    this.enableButtons(false);
    await Promise.all(this.lands.map((land) => land.playWrong()));
    this.tellWrong();
  }
}

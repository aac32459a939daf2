import type { ClickEvent, Node, Prefab } from '#engine';
import { Figure } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { showEnd } from '../../../frame/pictures/crowd.ts';
import { cheer } from '../cheer.ts';
import { LandScene } from '../LandScene.ts';
import { Land113 } from './Land113.ts';
import { AlignMode, type AnimalCfg113 } from './TopicDefine113.ts';

const ROWS = 10;
const ROW = 102;
/** Small herds are larger, up to so much in a column and anywhere. */
const LARGEST = { column: 1.5, anywhere: 1.3 };
/** From the land's middle up to where the first animal's feet would be without it. */
const TOP = 512;

/** "4,6|2": two herds of so many animals. The one that the level asks for is tapped. */
export class TopicView113 extends LandScene {
  animalCfgs: readonly AnimalCfg113[] = [];
  rightSpine!: Figure;
  leftLand!: Land113;
  rightLand!: Land113;
  linePfb!: Prefab;
  /** Between the lands, as high as their columns. */
  lineContainer!: Node;

  private _alignMode = AlignMode.Random;
  private _answer = -1;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.rightSpine.node.active = false;
    this.locked = true;
    for (const line of this.lineContainer.children) line.active = false;
    this.initLand(this.parseConfig());
    if (this.context === 'preview') this.initLines();
    else void this.begin();
  }

  override getUserAnswer(): string[] {
    return [this.config?.answer ?? ''];
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const land of this.lands) land.preview(Number(answers[0]));
  }

  onClickOption({ target }: ClickEvent): void {
    if (this.locked) return;
    this.locked = true;
    this.guide.next();
    const land = target.parent!.getComponent(Land113)!;
    if (land.num === this._answer) void this.celebrate(land);
    else void this.refuseLand(land);
  }

  private get lands(): [Land113, Land113] {
    return [this.leftLand, this.rightLand];
  }

  private parseConfig(): number[] {
    const { nativeTopic = '', answer } = this.config ?? {};
    const [herds = '', mode, ...rest] = nativeTopic.split('|');
    const [left, right] = herds.split(',').map(Number);
    const tag = LOG_TAG.TopicView113;
    if (!herds || mode === undefined || rest.length || !(left! >= 0 && right! >= 0))
      this.refuse(tag, 'TopicView113->parseConfig() config error!', nativeTopic || this.config);
    this._answer = Number(answer);
    if (Number.isNaN(this._answer))
      this.refuse(tag, 'TopicView113->parseConfig() answer is invalid!', answer);
    if (!Number.isNaN(Number(mode))) this._alignMode = Number(mode);
    return [left!, right!];
  }

  private initLand(counts: readonly number[]): void {
    const { _alignMode, lineContainer } = this;
    const isRandom = _alignMode === AlignMode.Random;
    const most = isRandom ? LARGEST.anywhere : LARGEST.column;
    const size = Math.min(most, ROWS / Math.max(1, ...counts));
    const height = ROWS * ROW * size;
    const y = isRandom ? 0 : TOP - ROW * size - height / 2;
    const kinds = Utils.getRandomItemsOfArray2(this.animalCfgs, 2);
    for (const [i, land] of this.lands.entries()) {
      land.animalContainer.height = height;
      land.animalContainer.y = y;
      land.init(this.run, counts[i]!, kinds[i]!, _alignMode, size);
    }
    lineContainer.height = height;
    lineContainer.y = y + 0.4 * ROW * size;
  }

  private async begin(): Promise<void> {
    const { run, lands } = this;
    await Promise.all(lands.map((land) => land.playIn()));
    const asked = lands.find(({ num }) => num === this._answer);
    void this.guide.show([asked?.clickNode], 40);
    this.locked = false;
    void run.wait(1).then(() => AudioController.Instance.playEffect(AudioClips.Instance.topic113Whistle));
    const haveLinedUp = await Promise.all(lands.map((land) => land.playAttention()));
    if (haveLinedUp.every(Boolean)) this.initLines();
  }

  /** Ties the animals into pairs, so that those left over are seen. */
  private initLines(): void {
    if (this._alignMode !== AlignMode.NeatAlign) return;
    const { lineContainer } = this;
    const row = lineContainer.height / ROWS;
    for (let i = 0; i < Math.min(...this.lands.map(({ num }) => num)); i++) {
      const line = lineContainer.children[i] ?? lineContainer.addChild(this.linePfb.instantiate());
      line.active = true;
      line.setPosition(0, row * (ROWS / 2 - i));
      const spine = line.getComponent(Figure)!;
      if (this.context === 'preview') showEnd(spine, 'in');
      else {
        spine.play('in');
        spine.queue('loop');
      }
    }
  }

  private async recycleLines(): Promise<void> {
    const lines = this.lineContainer.children.filter((line) => line.active);
    await Promise.all(lines.map((line) => this.run.playFigure(line.getComponent(Figure), 'out')));
    for (const line of lines) line.active = false;
  }

  private async celebrate(land: Land113): Promise<void> {
    this.tellSolved();
    void this.recycleLines();
    await land.playRight();
    await cheer(this.run, this.rightSpine, land.animalCfg);
    await Promise.all(this.lands.map((each) => each.playOut()));
    this.report(true);
  }

  private async refuseLand(land: Land113): Promise<void> {
    void this.complain(land.animalCfg.wrongAudio);
    await land.playWrong();
    this.tellWrong();
  }
}

import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { LandScene } from '../LandScene.ts';
import type { Land118 } from './Land118.ts';
import {
  GOPHER_GLOBAL_SKINS,
  getRandomTime,
  LandState,
  RIGHT_AUDIOS,
  TopicEventKey,
  WRONG_AUDIOS,
} from './TopicDefine118.ts';

const { topic118RightEffect, topic118WrongEffect } = AudioClips.Instance;
/** Gophers that see a wrong answer; the others are down or on their way. */
const UP = [LandState.Out, LandState.Outing, LandState.Wrong, LandState.Initial];

/** "3,7,5,9": gophers with these numbers look out of their holes. The one that the level asks for is tapped. */
export class TopicView118 extends LandScene {
  lands: readonly Land118[] = [];

  private _nums: number[] = [];
  private _answer = -1;
  private _skinIdx = -1;
  /** Gophers come and go; not while an answer is shown. */
  private isOpen = false;

  override updateTopicUI(): void {
    this._skinIdx++;
    super.updateTopicUI();
    this.isOpen = false;
    this.locked = true;
    for (const land of this.lands) {
      land.stopRound();
      void land.setState(LandState.Reset);
    }
    this.parseConfig();
    this.initLands();
    if (this.context !== 'preview') void this.ready();
  }

  override getUserAnswer(): string[] {
    return [this.config?.answer ?? ''];
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const land of this.lands) land.preview(Number(answers[0]));
  }

  protected override onLoad(): void {
    super.onLoad();
    for (const land of this.lands) land.node.on('touch-start', () => this._onClickLand(land), this);
    eventCenter.on(TopicEventKey.GopherHoled, this.onGopherHoled, this);
  }

  private parseConfig(): void {
    const { nativeTopic, answer } = this.config ?? {};
    const tag = LOG_TAG.TopicView118;
    if (!nativeTopic) this.refuse(tag, 'parseConfig() config error!', this.config);
    this._nums = nativeTopic.split(',').map(Number);
    if (this._nums.length !== this.lands.length)
      this.refuse(tag, 'parseConfig() nums length is not 4!', this._nums.length);
    if (this._nums.some(Number.isNaN)) this.refuse(tag, 'parseConfig() num is invalid!', this._nums.join());
    this._answer = Number(answer);
    if (Number.isNaN(this._answer)) this.refuse(tag, 'parseConfig() answer is invalid!', answer);
  }

  private initLands(): void {
    const skin = GOPHER_GLOBAL_SKINS[this._skinIdx % GOPHER_GLOBAL_SKINS.length]!;
    Utils.shuffleArray(this._nums);
    for (const [i, land] of this.lands.entries()) land.init(this.run, this._nums[i]!, skin);
  }

  /** The first time all gophers wait until the child has tapped. */
  private async ready(): Promise<void> {
    this.isOpen = true;
    if (this.guide.isOver) this.gophersOut();
    else {
      const asked = this.lands.find(({ num }) => num === this._answer);
      await this.all(async (land) => {
        await this.run.wait(getRandomTime());
        await land.setState(LandState.Outing);
      });
      void this.guide.show([asked?.node]);
    }
    this.locked = false;
  }

  private gophersOut(): void {
    this.initLands();
    for (const land of this.lands) void land.playRound();
  }

  private onGopherHoled(): void {
    if (this.isOpen && this.lands.every(({ state }) => state === LandState.In)) this.gophersOut();
  }

  private _onClickLand(land: Land118): void {
    if (this.locked) return;
    this.guide.next();
    if (!land.isClickable()) return;
    this.locked = true;
    this.isOpen = false;
    for (const each of this.lands) each.hit = each === land;
    if (land.num === this._answer) void this._handleRight();
    else void this._handleWrong();
  }

  private async _handleRight(): Promise<void> {
    this.tellSolved();
    void AudioController.Instance.playOneShot(Utils.getRandomItemOfArray(RIGHT_AUDIOS)!);
    void AudioController.Instance.playOneShot(topic118RightEffect);
    await this.all(async (land) => {
      land.stopRound();
      await land.setState(LandState.Right);
      if (!land.hit) await land.setState(LandState.Ining);
    });
    this.report(true);
  }

  private async _handleWrong(): Promise<void> {
    void this.complain(Utils.getRandomItemOfArray(WRONG_AUDIOS)!);
    void AudioController.Instance.playOneShot(topic118WrongEffect);
    await this.all(async (land) => {
      if (!UP.includes(land.state)) return;
      land.stopRound();
      await land.setState(LandState.Wrong);
      await this.run.wait(getRandomTime());
      await land.setState(LandState.Ining);
    });
    this.tellWrong();
    if (this.locked) return;
    this.isOpen = true;
    this.gophersOut();
  }

  private all(act: (land: Land118) => Promise<void>): Promise<void[]> {
    return Promise.all(this.lands.map(act));
  }
}

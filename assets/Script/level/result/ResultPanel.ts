import { Component, type Figure, type Label, type Node, type Sprite, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { Run } from '../../question/frame/Run.ts';
import { passLine } from '../play/LevelEndRecord.ts';
import { formattingTime, type Praise } from './praise.ts';
import type { ResultRow } from './ResultRow.ts';

/** Width and height that the sheet takes with the bean on it. */
const SIZE = { height: 1250, margin: 40 };
const STAR_SOUNDS = ['result_star1', 'result_star2', 'result_star3'] as const;

/** What a child reached. */
export interface Figures {
  correctNumber: number;
  topicCount: number;
  correctRate: number;
  useTime: number;
  comboAllCount: number;
}

/** The bean dances or comforts, and the figures come one after another. */
export class ResultPanel extends Component {
  /** Covers the level bit by bit. */
  background!: Node;
  /** Rays and confetti. */
  party!: Node;
  dancer!: Figure;
  loser!: Figure;
  sheet!: Node;
  ribbon!: Sprite;
  title!: Label;
  evaluation!: Label;
  stars!: Figure;
  /** How far the right answers went, and how far they should have. */
  goal!: Node;
  goalBar!: Node;
  goalMark!: Node;
  rows!: ResultRow[];

  private run!: Run;

  protected override onLoad(): void {
    this.run = new Run(this.node);
    for (const part of [this.party, this.dancer, this.loser, this.stars, this.goal, this.sheet])
      ('node' in part ? part.node : part).active = false;
    this.background.opacity = 0;
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  /** Settles when the child may go on. With stars, they take the place of the words. */
  async celebrate(title: string, figures: Figures, words: Praise, stars?: number): Promise<void> {
    const { run, dancer, sheet } = this;
    this.sound('result_success_bgm');
    void run.wait(0.2).then(() => this.sound('result_success_kidsHappys'));
    void run.play(tween(this.background).to(1.5, { opacity: 255 }));
    this.party.active = true;
    dancer.node.active = true;
    dancer.play('play', { loop: false });
    dancer.queue('end', { loop: true });
    await run.wait(0.8);

    this.fill(title, 'Texture/art/ribbon', figures, words);
    this.rows[0]!.fill('正确率', `${Math.round(figures.correctRate * 100)}%`, words.accuracy);
    sheet.active = true;
    if (stars === undefined) await this.praise(words.evaluation);
    else await this.giveStars(stars);
    await run.play(tween(this.ribbon.node).to(0.4, { opacity: 255 }));
    const [first, second, third] = this.rows;
    void first!.rise(run, 0.3);
    await run.wait(0.8);
    void second!.rise(run, 0.5);
    await run.wait(0.8);
    await third!.rise(run, 0.5);
    await run.wait(0.6);
  }

  /** Settles when the child may go on. */
  async comfort(title: string, figures: Figures): Promise<void> {
    const { run, loser } = this;
    const { correctNumber, topicCount } = figures;
    this.sound('result_failed_bgm');
    void run.play(tween(this.background).to(0.6, { opacity: 255 }));
    await run.wait(0.3);
    loser.node.active = true;
    loser.play('fail_normal');
    await run.wait(0.3);

    this.fill(title, 'Texture/art/ribbon-blue', figures);
    this.rows[0]!.fill('答对', `${correctNumber}/${topicCount}`);
    this.evaluation.text = '再来一次，你能行！';
    Object.assign(this.evaluation, { size: 60, color: '#5b3a1e' });
    this.goal.active = true;
    const length = this.goalBar.width;
    this.goalMark.x = this.goalBar.x + length * passLine(topicCount);
    this.goalBar.width = length * (correctNumber / topicCount);
    this.goalBar.active = correctNumber > 0;
    this.sheet.active = true;
    void run.play(tween(this.evaluation.node).to(0.3, { opacity: 255 }));
    await run.wait(0.6);
    for (const node of [this.ribbon.node, ...this.rows.map((row) => row.node)])
      void run.play(tween(node).to(0.3, { opacity: 255 }));
    await run.wait(0.6);
  }

  private fill(
    title: string,
    ribbon: 'Texture/art/ribbon' | 'Texture/art/ribbon-blue',
    figures: Figures,
    words?: Praise,
  ): void {
    this.title.text = title;
    this.ribbon.picture = ribbon;
    this.ribbon.node.opacity = 0;
    this.evaluation.node.opacity = 0;
    this.rows[1]!.fill(words ? '闯关时间' : '用时', formattingTime(figures.useTime), words?.speed);
    this.rows[2]!.fill('最高连击', String(figures.comboAllCount), words?.combo);
  }

  private async praise(words: string): Promise<void> {
    const { run, evaluation } = this;
    const { node } = evaluation;
    evaluation.text = words;
    node.scale = 2;
    await run.play(tween(node).to(0.4, { opacity: 255, scale: 0.9 }, 'elasticOut'));
    this.sound('result_text');
    await run.play(tween(node).to(0.2, { scale: 1 }, 'elasticOut'));
  }

  /** A battle can be won without any. */
  private async giveStars(count: number): Promise<void> {
    this.stars.node.active = true;
    const clip = STAR_SOUNDS[count - 1];
    if (!clip) return;
    this.sound(clip);
    await this.run.playFigure(this.stars, `star${count}`);
  }

  private sound(clip: keyof AudioClips): void {
    void this.run.sound(AudioClips.Instance[clip]);
  }

  private fit(): void {
    this.sheet.parent!.scale = Math.min(1, (this.node.height - SIZE.margin) / SIZE.height);
  }
}

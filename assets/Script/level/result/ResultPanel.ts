import { Component, type Figure, type Label, type Node, type Sprite, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { Run } from '../../question/frame/Run.ts';
import { passLine } from '../play/LevelEndRecord.ts';
import { formattingTime, type Praise } from './praise.ts';
import type { ResultRow } from './ResultRow.ts';

/** How far the sheet reaches below its middle, and the bean's sprout on it above. */
const REACH = { above: 710, below: 625 };
const STAR_SOUNDS = ['result_star1', 'result_star2', 'result_star3'] as const;

/** Seconds of the bean's jump into its place, and until the sheet stands below it. */
const JUMP = 0.5;
const SHEET = 0.8;
/** Seconds in which a child that taps on and on sees what it has reached, before there is a way on to tap. */
const GLANCE = 0.7;
/** How far above both its places it jumps. */
const HOP = 110;

/** What a child reached. */
export interface Figures {
  correctNumber: number;
  topicCount: number;
  correctRate: number;
  useTime: number;
  comboAllCount: number;
  /** Stands in the level still. */
  bean?: Node;
  /** Nothing of the level is seen any more. */
  onCovered?: () => void;
}

/** The bean dances or comforts, and the figures come one after another. A tap on the sheet shows them all. */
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
  private sounds!: Run;
  private starCount = 0;

  protected override onLoad(): void {
    this.run = new Run(this.node);
    this.sounds = new Run(this.node);
    for (const part of [this.party, this.dancer, this.loser, this.stars, this.goal, this.sheet])
      ('node' in part ? part.node : part).active = false;
    this.background.opacity = 0;
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  /** Settles when the child may go on. With stars, they take the place of the words. */
  async celebrate(title: string, figures: Figures, words: Praise, stars?: number): Promise<void> {
    this.sound('result_success_bgm');
    void this.sounds.wait(0.2).then(() => this.sound('result_success_kidsHappys'));
    this.fill(title, 'Texture/art/ribbon', figures, words);
    this.rows[0]!.fill('正确率', `${Math.round(figures.correctRate * 100)}%`, words.accuracy);
    this.evaluation.text = stars === undefined ? words.evaluation : '';
    this.starCount = stars ?? 0;
    this.party.active = true;
    this.party.opacity = 0;
    this.dancer.play('play', { loop: false });
    this.dancer.queue('end', { loop: true });
    await this.show(this.dancer.node, figures, 1.5, async () => {
      const { run, rows } = this;
      void run.play(tween(this.ribbon.node).to(0.4, { opacity: 255 }));
      if (stars === undefined) await this.praise();
      else await this.giveStars();
      const [first, second, third] = rows;
      void first!.rise(run, 0.3);
      await run.wait(0.8);
      void second!.rise(run, 0.5);
      await run.wait(0.8);
      await third!.rise(run, 0.5);
    });
  }

  /** Settles when the child may go on. */
  async comfort(title: string, figures: Figures): Promise<void> {
    const { correctNumber, topicCount } = figures;
    this.sound('result_failed_bgm');
    this.fill(title, 'Texture/art/ribbon-blue', figures);
    this.rows[0]!.fill('答对', `${correctNumber}/${topicCount}`);
    this.evaluation.text = '再来一次，你能行！';
    Object.assign(this.evaluation, { size: 60, color: '#5b3a1e' });
    this.goal.active = true;
    const length = this.goalBar.width;
    this.goalMark.x = this.goalBar.x + length * passLine(topicCount);
    this.goalBar.width = length * (correctNumber / topicCount);
    this.goalBar.active = correctNumber > 0;
    this.loser.play('fail_normal');
    await this.show(this.loser.node, figures, 0.6, async () => {
      const { run } = this;
      const parts = [this.evaluation.node, this.ribbon.node, ...this.rows.map((row) => row.node)];
      for (const node of parts) void run.play(tween(node).to(0.3, { opacity: 255 }));
      await run.wait(0.6);
    });
  }

  /** One movement: the bean jumps out of the level, the sheet slides up below it, and what stands on it follows. */
  private async show(
    bean: Node,
    { bean: from, onCovered }: Figures,
    fade: number,
    tell: () => Promise<void>,
  ): Promise<void> {
    const { run, background, party, sheet, ribbon, evaluation, rows } = this;
    const { x, y, scale } = bean;
    const ends: [Node, Partial<Node>][] = [
      [bean, { x, y, scale }],
      [sheet, { y: sheet.y }],
      [background, { opacity: 255 }],
      [party, { opacity: 255 }],
      [ribbon.node, { opacity: 255 }],
      [evaluation.node, { opacity: 255, scale: 1 }],
    ];
    void run.play(tween(background).to(fade, { opacity: 255 }));
    void run.play(tween(party).delay(JUMP).to(JUMP, { opacity: 255 }));
    this.jump(bean, from);
    const shown = Promise.all([this.slideUp(), run.wait(SHEET * 0.75).then(tell)]);
    // Before the sheet stands a tap was meant for what lay there.
    const tapped = run.wait(SHEET).then(() => new Promise((resolve) => sheet.once('touch-end', resolve)));
    const isHurried = await Promise.race([shown.then(() => false), tapped.then(() => true)]);
    run.end();
    this.run = new Run(this.node);
    for (const [node, end] of ends) Object.assign(node, end);
    onCovered?.();
    for (const row of rows) row.settle();
    if (this.starCount) this.stars.freeze(`star${this.starCount}`, Number.POSITIVE_INFINITY);
    if (isHurried) await this.run.wait(GLANCE);
  }

  /** From where it stood in the level, or from below. */
  private jump(bean: Node, from: Node | undefined): void {
    const { run } = this;
    const { x, y, scale } = bean;
    bean.active = true;
    if (from?.activeInHierarchy) {
      bean.worldPosition = from.worldPosition;
      bean.worldScale = from.worldScale;
      from.opacity = 0;
    } else bean.y = y - this.node.height / 2;
    const top = Math.max(y, bean.y) + HOP;
    void run.play(tween(bean).to(JUMP, { x, scale }, 'sineInOut'));
    void run.play(
      tween(bean)
        .to(JUMP * 0.6, { y: top }, 'quadOut')
        .to(JUMP * 0.4, { y }, 'quadIn'),
    );
  }

  private async slideUp(): Promise<void> {
    const { run, sheet } = this;
    const { y } = sheet;
    sheet.active = true;
    sheet.y = y - this.node.height / sheet.parent!.scale;
    await run.wait(SHEET / 2);
    await run.play(tween(sheet).to(SHEET / 2, { y }, 'cubicOut'));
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

  private async praise(): Promise<void> {
    const { run } = this;
    const { node } = this.evaluation;
    node.scale = 2;
    await run.play(tween(node).to(0.4, { opacity: 255, scale: 0.9 }, 'elasticOut'));
    this.sound('result_text');
    await run.play(tween(node).to(0.2, { scale: 1 }, 'elasticOut'));
  }

  /** A battle can be won without any. */
  private async giveStars(): Promise<void> {
    this.stars.node.active = true;
    const clip = STAR_SOUNDS[this.starCount - 1];
    if (!clip) return;
    this.sound(clip);
    await this.run.playFigure(this.stars, `star${this.starCount}`);
  }

  /** A tap on the sheet ends no sound. */
  private sound(clip: keyof AudioClips): void {
    void this.sounds.sound(AudioClips.Instance[clip]);
  }

  private fit(): void {
    const { above, below } = REACH;
    const scale = Math.min(1, this.node.height / (above + below));
    const { parent } = this.sheet;
    parent!.scale = scale;
    parent!.y = ((below - above) / 2) * scale;
  }
}

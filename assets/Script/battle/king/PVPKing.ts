import type { Figure, Label, Point, ProgressBar } from '#engine';
import { playOnce } from '#engine';
import { BaseView } from '../../app/views/BaseView.ts';

/** From the king's feet to his middle, where he is hit, and to the staff that throws. */
const MIDDLE = { x: 0, y: 110 };
const STAFF = { x: 130, y: 200 };
/** Seconds in which a fallen king is gone. */
const GONE = 0.3;

/** A king on his tower, with his health. The opponent's has a cloud that gathers over wrong answers. */
export class PVPKing extends BaseView {
  King_spine!: Figure;
  Tower_spine!: Figure;
  ThunderTop_spine!: Figure;
  ThunderBottom_spine!: Figure;
  Wuyun_spine: Figure | null = null;
  Progress_bar!: ProgressBar;
  ProgressLabel!: Label;
  Name_label!: Label;
  /** How this tower falls. */
  collapse = 'animation';

  protected override onLoad(): void {
    super.onLoad();
    this.initUIState();
  }

  initUIState(): void {
    for (const { node } of this.thunder) node.active = false;
    if (this.Wuyun_spine) this.Wuyun_spine.node.active = false;
    this.Progress_bar.progress = 1;
    this.idle();
  }

  /** In the world. */
  get middle(): Point {
    return this.King_spine.node.toWorld(MIDDLE.x, MIDDLE.y);
  }

  get staff(): Point {
    return this.King_spine.node.toWorld(STAFF.x, STAFF.y);
  }

  showHealth(health: number, full: number): void {
    this.Progress_bar.progress = health / full;
    this.ProgressLabel.text = String(Math.max(0, Math.round(health)));
  }

  act(animation: 'attack' | 'beattack'): void {
    this.King_spine.play(animation);
    this.idle();
  }

  beStruck(): void {
    for (const figure of this.thunder) {
      figure.node.active = true;
      void playOnce(figure, 'luolei').then((isThrough) => {
        if (isThrough) figure.node.active = false;
      });
    }
  }

  /** Hangs there until it strikes, or until the next question. */
  gatherCloud(): void {
    if (!this.Wuyun_spine) return;
    this.Wuyun_spine.node.active = true;
    this.Wuyun_spine.play('in');
    this.Wuyun_spine.queue('normal');
  }

  /** The cloud lets go, and is gone. */
  async releaseCloud(): Promise<void> {
    const cloud = this.Wuyun_spine;
    if (cloud && (await playOnce(cloud, 'luolei'))) cloud.node.active = false;
  }

  /** One that has struck goes by itself. */
  dropCloud(): void {
    const cloud = this.Wuyun_spine;
    if (cloud && cloud.animation !== 'luolei') cloud.node.active = false;
  }

  /** Each at a pace of his own, or both would blink as one. */
  private idle(): void {
    this.King_spine.queue('idle', { timeScale: this.Wuyun_spine ? 0.87 : 1 });
  }

  celebrate(): void {
    this.King_spine.play('victory');
  }

  /** The tower falls to pieces, and the king with it. */
  fall(): void {
    this.Progress_bar.node.parent!.active = false;
    this.Tower_spine.play(this.collapse);
    this.scheduleOnce(() => {
      this.King_spine.node.active = false;
    }, GONE);
  }

  private get thunder(): Figure[] {
    return [this.ThunderTop_spine, this.ThunderBottom_spine];
  }
}

import type { Figure, Label, Point, ProgressBar } from '#engine';
import { BaseView } from '../../app/views/BaseView.ts';
import type { Weather } from '../table/Weather.ts';

/** From the king's feet to his middle, where he is hit, and to the staff that throws. */
const MIDDLE = { x: 0, y: 110 };
const STAFF = { x: 130, y: 200 };
/** Seconds in which a fallen king is gone. */
const GONE = 0.3;

/** A king on his tower, with his health. */
export class PVPKing extends BaseView {
  King_spine!: Figure;
  Tower_spine!: Figure;
  weather!: Weather;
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

  /** Thinks about the question, if nothing else keeps him busy. */
  ponder(): void {
    if (this.King_spine.animation !== 'idle') return;
    this.King_spine.play('think');
    this.idle();
  }

  /** Each at a pace of his own, or both would blink as one. */
  private idle(): void {
    this.King_spine.queue('idle', { timeScale: this.weather.cloud ? 0.87 : 1 });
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
}

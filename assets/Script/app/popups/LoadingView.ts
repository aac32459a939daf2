import type { Figure, Label, ProgressBar } from '#engine';
import { EnumEventType, type LoadingProgress } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { UIManager } from '../layers/UIManager.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import { PopupBaseView } from './PopupBaseView.ts';

const LEAST = 0.08;
const MOST_DOTS = 3;
/** Seconds without any progress after which the overlay says why. */
const PATIENCE = 8;
const SLOW = '网络有点慢，请稍等';
/** Opacity of the dimming layer once the wait has become noticeable. */
const DIMMED = 100;

/** Covers a scene that is being replaced: a tip with moving dots, a bar that follows the loading events. */
export class LoadingView extends PopupBaseView {
  labelPercent: Label | null = null;
  labelTips: Label | null = null;
  progress: ProgressBar | null = null;
  spine: Figure | null = null;

  private curTipsText = '';
  private curDotCount = 0;
  private timeElapsed = 0;
  private readonly timeInterval = 0.66;
  /** Where the bar is heading. */
  private _percent = 0;
  /** What another overlay had filled of the bar. */
  private filled = 0;
  /** Seconds that the bar takes at least, and those it has taken. */
  private leastTime = 0;
  private time = 0;
  /** Seconds since the latest progress. */
  private still = 0;

  // No buttons and no pop-in: an overlay is there at once.
  protected override onLoad(): void {
    this.reset();
    eventCenter.on(EnumEventType.LOADING_EVENT, this.onLoadingEvent, this);
  }

  protected override update(dt: number): void {
    this.timeElapsed += dt;
    if (this.timeElapsed > this.timeInterval) {
      this.timeElapsed = 0;
      this.curDotCount = (this.curDotCount + 1) % (MOST_DOTS + 1);
      this.showTips('.'.repeat(this.curDotCount));
    }
    this.time += dt;
    // Somebody may be asked something meanwhile.
    if (!UIManager.Instance.getOpenUICount()) this.still += dt;
    const bar = this.progress;
    if (bar) bar.progress = nextProgress(bar.progress, this.reached, dt);
    if (this.leastTime) this.showPercent();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  setTips(text: string): void {
    this.curTipsText = text;
    this.showTips();
  }

  setPercent(percent: number): void {
    const before = this._percent;
    this._percent = this.filled + (1 - this.filled) * Math.max(LEAST, Math.min(1, percent));
    if (this._percent !== before) this.still = 0;
    this.showPercent();
  }

  /** The overlay stays for so many seconds at least, and its bar isn't full before. */
  takeTime(seconds: number): void {
    this.leastTime = seconds;
    this.time = 0;
  }

  /** All further progress fills what another overlay has left of the bar. */
  goOnFrom(part: number): void {
    this.filled = part;
    this.setPercent(0);
    if (this.progress) this.progress.progress = part;
  }

  reset(): void {
    this._percent = 0;
    if (this.progress) this.progress.progress = 0;
    if (this.labelPercent) this.labelPercent.text = '0%';
    this.setTips('');
  }

  /**
   * Only for the standard overlay: clear for a second, then dims the scene and shows the animation; goes after `timeOut`
   * seconds, but not before the switch it covers has ended.
   */
  startTimer(timeOut = 5): void {
    if (this.node.name !== 'LoadingView') return;
    this.unscheduleAllCallbacks();
    this.dim(false);
    this.scheduleOnce(() => this.dim(true), 1);
    this.scheduleOnce(() => this.schedule(() => this.leave()), timeOut);
  }

  /** Seconds into the animation; -1 without one. */
  getSpineTime(): number {
    return this.spine?.current()?.time ?? -1;
  }

  setSpineTime(time: number): void {
    const playing = this.spine?.current();
    if (playing) playing.time = time;
  }

  private onLoadingEvent(progress?: LoadingProgress): void {
    if (typeof progress?.percent === 'number') this.setPercent(progress.percent);
    if (typeof progress?.text === 'string') this.setTips(progress.text);
  }

  private get reached(): number {
    const { time, leastTime, _percent } = this;
    // In whole percents, so that the label isn't written in every frame.
    return time < leastTime ? Math.min(_percent, Math.floor((100 * time) / leastTime) / 100) : _percent;
  }

  private showPercent(): void {
    if (this.labelPercent) this.labelPercent.text = `${(this.reached * 100).toFixed(1)}%`;
  }

  private showTips(dots = ''): void {
    if (this.labelTips) this.labelTips.text = (this.still > PATIENCE ? SLOW : this.curTipsText) + dots;
  }

  private dim(dimmed: boolean): void {
    const spine = this.GetGameObject('spineNode');
    const mask = this.GetGameObject('Mask');
    if (spine) spine.active = dimmed;
    if (mask) mask.opacity = dimmed ? DIMMED : 0;
  }

  private leave(): void {
    if (!SceneManager.Instance.isLoadingScene()) this.node.destroy();
  }
}

/** The bar runs after its target, never back slowly, and is full at once. */
function nextProgress(now: number, target: number, dt: number): number {
  if (target <= now || target >= 1) return target;
  return Math.min(target, now + (target - now) * 5 * dt);
}

import { director, type Figure, tween } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { PopupBaseView } from '../../../app/popups/PopupBaseView.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { services } from '../../../data/services.ts';
import { travelTable } from '../../../data/TravelTable.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { hasHeard, keepHeard } from './heardStories.ts';

/** Seconds after which the bean leaves whatever it still has to say. */
const LONGEST = 10;

/**
 * The bean tells the goal of a level with a scene of its own, then the first question begins. To who knows it already, the
 * bean says it on its way out. A tap ends it.
 */
export class TopicTargetPopup extends PopupBaseView {
  gbeanSp!: Figure;

  private _resolve: (() => void) | null = null;
  private isLeaving = false;

  /** `resolve` is called when the bean has left. */
  comeIn(resolve: () => void): void {
    this._resolve = resolve;
  }

  playInAnimtion(): Promise<boolean> {
    const { ended } = this.gbeanSp.play('in', { loop: false });
    this.gbeanSp.queue('loop', { loop: true });
    return ended;
  }

  playAnimation(): void {
    this.gbeanSp.play('play', { loop: true });
  }

  playOutAinaton(): void {
    this.gbeanSp.play('out', { loop: false });
  }

  /** Once: the goal is told, or can't be. */
  onAudioEnded(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.playOutAinaton();
    tween(this.node)
      .delay(0.5)
      .to(0.5, { x: director.width, y: 0 }, 'backIn')
      .call(() => {
        this._resolve?.();
        this.node.destroy();
      })
      .start();
    tween(this.node).delay(0.5).to(0.5, { opacity: 0 }).start();
  }

  protected override start(): void {
    this.node.on('touch-end', () => this.leaveAtOnce(), this);
    this.scheduleOnce(() => this.onAudioEnded(), LONGEST);
    void this.tell();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    AudioController.Instance.getEffectAudioSource().node.targetOff(this);
  }

  private leaveAtOnce(): void {
    AudioController.Instance.stopEffect();
    this.onAudioEnded();
  }

  private async tell(): Promise<void> {
    await this.playInAnimtion();
    const travel = services.PVETopicDataManager.getCurTravel();
    const title = travelTable.getTitleData(travel?.titleId ?? -1);
    if (this.isLeaving) return;
    const audio = AudioController.Instance;
    if (!title?.target || !title.targetAudio || hasHeard(title.titleId)) {
      // The scene's own sounds don't cut it off.
      void audio.playUrlEffect(title?.targetAudio ?? '');
      this.onAudioEnded();
      return;
    }
    audio.getEffectAudioSource().node.once(AudioSource.ENDED, this.onAudioEnded, this);
    try {
      await audio.playUrlEffect2(title.targetAudio);
      keepHeard(title.titleId);
      if (!this.isLeaving) this.playAnimation();
    } catch (error) {
      const place = `TopicTargetPopup 播放失败${JSON.stringify(title)}`;
      UserCenter.UpLoadKeywordLog(error ?? 'reject', place);
      this.onAudioEnded();
    }
  }
}

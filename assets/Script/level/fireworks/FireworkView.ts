import { director, type Figure, type Node, type Point, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';

/** From where to where a firework flies. Places are in the world; the offset is added to the target. */
export interface Flight {
  from: Point;
  to: Point;
  offset?: Point;
  seconds?: number;
  /** The screen's root by default. */
  parent?: Node | null;
}

/** A rocket that rises, bursts and is gone. */
export class FireworkView extends BaseView {
  FireSp!: Figure;
  trail!: Node;
  /** Of `AudioClips`, with how loud it is. */
  clip: keyof AudioClips = 'topic97_firework1';
  volume = 1;

  async FireCarft({ from, to, offset = { x: 0, y: 0 }, seconds = 1, parent }: Flight): Promise<void> {
    const { node, trail, FireSp, clip, volume } = this;
    const around = parent ?? director.canvas;
    if (!around) return;
    around.addChild(node);
    node.scale = CommonTools.Instance.getIsPad() ? 0.7 : 1;
    const start = around.toLocal(from.x, from.y);
    const target = around.toLocal(to.x, to.y);
    const end = { x: target.x + offset.x, y: target.y + offset.y };
    node.setPosition(start.x, start.y);
    trail.angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI - 90;
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic97_fly);
    if (!(await tween(node).to(seconds, end).play())) return;
    trail.active = false;
    void AudioController.Instance.playOneShot(AudioClips.Instance[clip], volume);
    await FireSp.play('play', { loop: false }).ended;
    if (node.isValid) node.destroy();
  }
}

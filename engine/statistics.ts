import { Component } from './core/Component.ts';
import { director } from './core/director.ts';
import { frame } from './core/frame.ts';
import { Node } from './core/Node.ts';
import { Label } from './widgets/Label.ts';

/** Writes twice a second how fast the frames come and how many nodes there are. */
class Statistics extends Component {
  private since = performance.now();
  private count = frame.count;

  protected override update(): void {
    const now = performance.now();
    const elapsed = now - this.since;
    if (elapsed < 500) return;
    const frames = frame.count - this.count;
    this.since = now;
    this.count = frame.count;
    const nodes = [...director.world.walk()].length;
    const rate = Math.round((frames * 1000) / elapsed);
    this.getComponent(Label)!.text = `${rate} FPS  ${(elapsed / frames).toFixed(1)} ms  ${nodes} nodes`;
  }
}

let overlay: Node | null = null;

/** Shows or hides the frame statistics, which lie above all scenes. */
export function showStatistics(shown: boolean): void {
  if (shown === !!overlay?.isValid) return;
  overlay?.destroy();
  overlay = null;
  if (!shown) return;
  overlay = new Node('Statistics');
  overlay.setAnchor(0).setPosition(12, 12);
  overlay.addComponent(Label).size = 24;
  overlay.addComponent(Statistics);
  director.keep(overlay);
}

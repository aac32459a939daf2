import { Component, type Node } from '#engine';
import { CommonTools } from '../../../data/tools/CommonTools.ts';
import type { KeyboardView } from '../keypad/KeyboardView.ts';

/**
 * Fits what a scene shows between the bean and what the child answers with. The node's origin is the ground of its
 * actors, and the land goes along with it.
 */
export class SceneFit extends Component {
  /** What is taken along the scene's edges; on tablets perhaps others. */
  top = 0;
  bottom = 0;
  right = 0;
  onPad: Partial<Pick<SceneFit, 'top' | 'bottom' | 'right'>> = {};
  keypad: KeyboardView | null = null;
  /** How far the content reaches from its origin. */
  above = 0;
  below = 0;
  width = 768;
  largest = 1;
  /** Part of the spare height that lies above. */
  spare = 0.5;
  land: Node | null = null;
  /** Where on the land the actors stand, from its upper edge. */
  line = 0;

  protected override onLoad(): void {
    this.node.parent!.on('size-changed', this.fit, this);
    this.fit();
  }

  /** By now the keypad has its size. */
  protected override start(): void {
    this.fit();
  }

  private fit(): void {
    const { node, above, below, land, keypad } = this;
    const { top, bottom, right } = { ...this, ...(CommonTools.Instance.getIsPad() && this.onPad) };
    const scene = node.parent!;
    const keys = keypad?.node.active ? (keypad.height * keypad.node.worldScale.y) / scene.worldScale.y : 0;
    const room = scene.height - top - bottom - keys;
    const scale = Math.min(this.largest, (scene.width - right) / this.width, room / (above + below));
    const spare = room - scale * (above + below);
    node.scale = scale;
    node.setPosition(-right / 2, scene.height / 2 - top - spare * this.spare - scale * above);
    if (land) land.y = land.parent!.toLocal(0, node.worldPosition.y).y + this.line;
  }
}

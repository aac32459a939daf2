import { Arranger, type Node } from '#engine';
import { CommonTools } from '../../../data/tools/CommonTools.ts';
import type { KeyboardView } from '../keypad/KeyboardView.ts';

/**
 * Fits what a scene shows between the bean and what the child answers with. The node's origin is the ground of its
 * actors, and the land goes along with it.
 */
export class SceneFit extends Arranger {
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

  protected override readonly settings = ['keys', 'bottom', 'width', 'largest', 'spare', 'onPad'];

  /** Height of the keypad, which has it later than the scene and may change it. */
  get keys(): number {
    const { keypad, node } = this;
    return keypad?.node.active ? (keypad.height * keypad.node.worldScale.y) / node.parent!.worldScale.y : 0;
  }

  protected override onLoad(): void {
    this.node.parent!.on('size-changed', this.stale, this);
    super.onLoad();
  }

  protected override start(): void {
    this.arrange();
  }

  protected arrange(): void {
    const { node, above, below, land, keys } = this;
    const { top, bottom, right } = { ...this, ...(CommonTools.Instance.getIsPad() && this.onPad) };
    const scene = node.parent!;
    const room = scene.height - top - bottom - keys;
    const scale = Math.min(this.largest, (scene.width - right) / this.width, room / (above + below));
    const spare = room - scale * (above + below);
    node.scale = scale;
    node.setPosition(-right / 2, scene.height / 2 - top - spare * this.spare - scale * above);
    if (land) land.y = land.parent!.toLocal(0, node.worldPosition.y).y + this.line;
  }
}

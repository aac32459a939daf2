import type { Touch } from '#engine';
import { isTap } from '../../frame/drag/isTap.ts';
import type { ConnectLine } from './ConnectLine.ts';
import type { SelectItem58 } from './SelectItem58.ts';

interface FingerLineOptions {
  isOpen(): boolean;
  makeLine(): ConnectLine;
  /** Where a line from this item may end. */
  endsFor(item: SelectItem58): readonly SelectItem58[];
  onTap(item: SelectItem58): void;
  /** A line leaves the item. */
  onPull(item: SelectItem58): void;
  /** The finger was lifted on an item, or on none. */
  onDrop(item: SelectItem58, end: SelectItem58 | undefined): void;
}

interface Held {
  item: SelectItem58;
  finger: number;
  line: ConnectLine | null;
}

/** Items from which a line follows the finger; near another one it snaps to it. */
export class FingerLine {
  private held: Held | null = null;

  constructor(private readonly options: FingerLineOptions) {}

  add(item: SelectItem58): void {
    const { node } = item;
    node.on('touch-start', (touch: Touch) => this.touch(item, touch), this);
    node.on('touch-move', (touch: Touch) => this.move(touch), this);
    node.on('touch-end', (touch: Touch) => this.lift(touch), this);
    node.on('touch-cancel', (touch: Touch) => this.lift(touch), this);
  }

  private touch(item: SelectItem58, touch: Touch): void {
    if (!this.held?.line && this.options.isOpen()) this.held = { item, finger: touch.id, line: null };
  }

  private move(touch: Touch): void {
    const { held, options } = this;
    if (held?.finger !== touch.id || !options.isOpen()) return;
    if (!held.line) {
      if (isTap(touch)) return;
      options.onPull(held.item);
      held.line = options.makeLine();
    }
    const end = this.endAt(held.item, touch)?.joinPoint.node.worldPosition ?? touch.location;
    held.line.drawLine(held.item.joinPoint.node.worldPosition, end);
  }

  private lift(touch: Touch): void {
    const { held, options } = this;
    if (held?.finger !== touch.id) return;
    this.held = null;
    held.line?.node.destroy();
    if (!held.item.isValid || !options.isOpen()) return;
    const isMeant = touch.ending === 'lifted' || touch.ending === 'outside';
    if (held.line) options.onDrop(held.item, isMeant ? this.endAt(held.item, touch) : undefined);
    else if (isMeant) options.onTap(held.item);
  }

  private endAt(item: SelectItem58, { x, y }: Touch): SelectItem58 | undefined {
    return this.options.endsFor(item).find(({ node }) => node.containsWorldPoint(x, y));
  }
}

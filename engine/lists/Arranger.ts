import { Component } from '../core/Component.ts';
import { frame } from '../core/frame.ts';
import '../core/tween.ts';

/** One change may lead to the next, but not for ever: two arrangers may disagree. */
const ROUNDS = 8;

const running = new Set<Arranger>();

/**
 * Base of what places nodes. Its settings are plain fields: a change of one, like a call of `stale`, is put right
 * before the frame is drawn, after all timers and tweens.
 */
export abstract class Arranger extends Component {
  private isStale = true;
  private seen: unknown[] = [];

  /** The fields on which the places depend. */
  protected abstract readonly settings: readonly string[];

  /** Puts everything where it belongs. */
  protected abstract arrange(): void;

  /** @internal */
  get _needsWork(): boolean {
    if (this.isStale) return true;
    const now = this as unknown as Record<string, unknown>;
    for (let i = 0; i < this.settings.length; i++) if (now[this.settings[i]!] !== this.seen[i]) return true;
    return false;
  }

  /** @internal */
  _work(): void {
    const now = this as unknown as Record<string, unknown>;
    this.seen = this.settings.map((key) => now[key]);
    this.isStale = false;
    this.arrange();
    // What the work itself changed is no reason to do it again.
    this.isStale = false;
  }

  protected stale(): void {
    this.isStale = true;
  }

  protected override onLoad(): void {
    this._work();
  }

  protected override onEnable(): void {
    running.add(this);
  }

  protected override onDisable(): void {
    running.delete(this);
  }
}

frame.addStep(() => {
  for (let round = 0; round < ROUNDS; round++) {
    const now: Arranger[] = [];
    for (const arranger of running) if (arranger._needsWork) now.push(arranger);
    if (!now.length) return;
    // Inner ones first: their sizes are what the outer ones place.
    const depths = new Map(now.map((arranger) => [arranger, depth(arranger)]));
    now.sort((a, b) => depths.get(b)! - depths.get(a)!);
    for (const arranger of now) if (arranger.isValid) arranger._work();
  }
});

function depth(arranger: Arranger): number {
  let depth = 0;
  for (let node = arranger.node.parent; node; node = node.parent) depth++;
  return depth;
}

import { Emitter } from '#engine/core/Emitter';
import type { GameEvents } from './GameEvents.ts';

/** Carries named notices between parts that hold no references to each other. */
export class EventHub extends Emitter {
  /** Removes all that this owner listens to. */
  targetOff(owner: object): void {
    this.offOwner(owner);
  }

  /** Nodes and components tell by `isValid` whether they still live; other owners have no such field. */
  protected override reaches(owner: unknown): boolean {
    return (owner as { isValid?: boolean } | undefined)?.isValid !== false;
  }
}

type Hear<E extends keyof GameEvents> = (...payload: GameEvents[E]) => unknown;

/** The hub as the game sees it: it knows its events and what each of them carries. */
interface GameHub {
  on<E extends keyof GameEvents>(event: E, hear: Hear<E>, owner?: object): void;
  once<E extends keyof GameEvents>(event: E, hear: Hear<E>, owner?: object): void;
  off<E extends keyof GameEvents>(event: E, hear?: Hear<E>, owner?: object): void;
  emit<E extends keyof GameEvents>(event: E, ...payload: GameEvents[E]): void;
  has(event: keyof GameEvents): boolean;
  targetOff(owner: object): void;
}

export const eventCenter: GameHub = new EventHub();

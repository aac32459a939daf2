import { Emitter } from '#engine/core/Emitter';

export enum EnumEventType {
  /** Progress of a load, as every loading overlay on screen shows it: one `LoadingProgress`. */
  LOADING_EVENT = 'LOADING_EVENT',
}

export interface LoadingProgress {
  /** Completed fraction, 0 to 1. */
  percent?: number;
  text?: string;
}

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

export const eventCenter = new EventHub();

import { attempt, report } from './attempt.ts';
import type { Component } from './Component.ts';

/** Longest step that a frame may take, so that a stalled page goes on where it stood. */
export const LONGEST_FRAME = 0.1;

type Step = (dt: number) => void;

/**
 * One frame: starts, updates, timers, tweens, late updates, then what was destroyed goes.
 * Whoever has work of its own in the frame (timers, tweens) adds a step when its module loads.
 */
class Frame {
  /** Seconds of play since the program started. */
  time = 0;
  count = 0;

  private starting: Component[] = [];
  private updating: Component[] = [];
  private late: Component[] = [];
  private readonly steps: Step[] = [];
  private doomed: (() => void)[] = [];

  addStep(step: Step): void {
    this.steps.push(step);
  }

  startLater(component: Component): void {
    this.starting.push(component);
  }

  updateEach(component: Component): void {
    this.updating.push(component);
  }

  lateUpdateEach(component: Component): void {
    this.late.push(component);
  }

  destroyLater(dispose: () => void): void {
    this.doomed.push(dispose);
  }

  advance(seconds: number): void {
    const dt = Math.min(seconds, LONGEST_FRAME);
    this.time += dt;
    this.count++;
    this.runStarts();
    this.updating = this.runUpdates(this.updating, 'update', dt);
    for (const step of this.steps) attempt(this, 'step', () => step(dt));
    this.late = this.runUpdates(this.late, 'lateUpdate', dt);
    this.flush();
  }

  /** Carries out what was destroyed so far. */
  flush(): void {
    while (this.doomed.length) {
      const list = this.doomed;
      this.doomed = [];
      for (const dispose of list) attempt(this, 'destroy', dispose);
    }
  }

  private runStarts(): void {
    for (let i = 0; i < this.starting.length; i++) {
      const component = this.starting[i]!;
      if (component.enabledInHierarchy && component.isValid) component._begin();
    }
    this.starting.length = 0;
  }

  /** Runs the active ones and returns the list without those that are gone for good. */
  private runUpdates(list: Component[], hook: 'update' | 'lateUpdate', dt: number): Component[] {
    let gone = 0;
    const count = list.length;
    for (let i = 0; i < count; i++) {
      const component = list[i]!;
      if (!component.isValid) {
        gone++;
        continue;
      }
      if (!component._ticks) continue;
      try {
        if (hook === 'update') component._update(dt);
        else component._lateUpdate(dt);
      } catch (error) {
        report(component, hook, error);
      }
    }
    return gone ? list.filter((component) => component.isValid) : list;
  }
}

export const frame = new Frame();

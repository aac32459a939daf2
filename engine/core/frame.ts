import { attempt, reportOnce } from './attempt.ts';
import type { Component } from './Component.ts';
import { paceOf } from './pace.ts';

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
  /** Nobody sees the game: it stands still. */
  isHeld = false;

  private starting: Component[] = [];
  private updating: Component[] = [];
  private late: Component[] = [];
  private readonly steps: Step[] = [];
  private doomed: (() => void)[] = [];
  private hasIdle = false;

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

  /** A component stopped: nothing here may keep it in memory. It comes back when it runs again. */
  forgetIdle(): void {
    this.hasIdle = true;
  }

  destroyLater(dispose: () => void): void {
    this.doomed.push(dispose);
  }

  advance(seconds: number): void {
    if (this.isHeld) return;
    const dt = Math.min(seconds, LONGEST_FRAME);
    this.time += dt;
    this.count++;
    this.runStarts();
    this.runUpdates(this.updating, 'update', dt);
    for (const step of this.steps) attempt(this, 'step', () => step(dt));
    this.runUpdates(this.late, 'lateUpdate', dt);
    this.flush();
    if (this.hasIdle) this.dropIdle();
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

  private dropIdle(): void {
    this.hasIdle = false;
    const stays = (component: Component) => {
      component._listed = component.enabledInHierarchy;
      return component._listed;
    };
    this.updating = this.updating.filter(stays);
    this.late = this.late.filter(stays);
  }

  /** Those that join on the way wait for the next frame. */
  private runUpdates(list: readonly Component[], hook: 'update' | 'lateUpdate', dt: number): void {
    const count = list.length;
    for (let i = 0; i < count; i++) {
      const component = list[i]!;
      if (!component._ticks || !component.isValid) continue;
      const pace = paceOf(component.node);
      if (!pace) continue;
      try {
        if (hook === 'update') component._update(dt * pace);
        else component._lateUpdate(dt * pace);
      } catch (error) {
        reportOnce(component, hook, error);
      }
    }
  }
}

export const frame = new Frame();

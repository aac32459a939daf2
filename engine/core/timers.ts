/*
 * Calls functions of components after a delay and at intervals, driven by the frame step
 * registered at the end. A frame first charges the timers with the time that passed for their
 * owners, then makes the due calls one by one. A call may remove timers or deactivate owners, so
 * each timer is checked again right before its turn; one added meanwhile waits for the next frame.
 */
import { attempt } from './attempt.ts';
import type { Component } from './Component.ts';
import { frame } from './frame.ts';
import { paceOf } from './pace.ts';

interface Timer {
  owner: Component;
  fn: (dt: number) => void;
  interval: number;
  /** Calls still to come after the next one. */
  repeat: number;
  left: number;
  since: number;
  order: number;
}

/** The schedules of all components. They stand still while their component is inactive and die with it. */
class Timers {
  private list: Timer[] = [];
  private order = 0;

  add(owner: Component, fn: (dt: number) => void, interval: number, repeat: number, delay: number): void {
    this.remove(owner, fn);
    // It would wait here for ever.
    if (!owner.isValid) return;
    this.list.push({ owner, fn, interval, repeat, left: delay, since: 0, order: this.order++ });
  }

  remove(owner: Component, fn: (dt: number) => void): void {
    this.drop((timer) => timer.owner === owner && timer.fn === fn);
  }

  removeAll(owner: Component): void {
    this.drop((timer) => timer.owner === owner);
  }

  /** Runs what is due, earliest first; what falls due in one frame keeps its order. */
  advance(dt: number): void {
    const due: Timer[] = [];
    for (const timer of this.list) {
      const pace = timer.owner.enabledInHierarchy ? paceOf(timer.owner.node) : 0;
      if (!pace) continue;
      timer.left -= dt * pace;
      timer.since += dt * pace;
      if (timer.left <= 1e-9) due.push(timer);
    }
    while (due.length) {
      let next = 0;
      for (let i = 1; i < due.length; i++) if (earlier(due[i]!, due[next]!)) next = i;
      const timer = due[next]!;
      if (!this.isOpen(timer)) {
        due.splice(next, 1);
        continue;
      }
      const { since } = timer;
      timer.since = 0;
      if (timer.repeat > 0) {
        timer.repeat--;
        // With an interval of 0.1 and a frame of 0.25, `left` goes from 0.1 to -0.15, -0.05 and
        // 0.05: two calls, which hear 0.25 and 0. An interval of 0 would stay due for ever, hence
        // its single call a frame.
        timer.left += timer.interval;
        if (timer.left > 1e-9 || timer.interval <= 0) due.splice(next, 1);
      } else {
        due.splice(next, 1);
        this.drop((other) => other === timer);
      }
      attempt(timer.owner, 'schedule', () => timer.fn(since));
    }
  }

  /**
   * A timer whose owner went inactive stays in the list and comes due again once the owner is
   * back.
   */
  private isOpen(timer: Timer): boolean {
    return timer.owner.enabledInHierarchy && this.list.includes(timer);
  }

  private drop(match: (timer: Timer) => boolean): void {
    if (this.list.length && this.list.some(match)) this.list = this.list.filter((timer) => !match(timer));
  }
}

function earlier(a: Timer, b: Timer): boolean {
  return a.left < b.left || (a.left === b.left && a.order < b.order);
}

export const timers = new Timers();
frame.addStep((dt) => timers.advance(dt));

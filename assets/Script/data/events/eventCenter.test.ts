import { expect, it, vi } from 'vitest';
import { EventHub } from './eventCenter.ts';

it('reaches an owner until it leaves or is destroyed', () => {
  const hub = new EventHub();
  const heard: string[] = [];
  const owner = (name: string) => ({ name, isValid: true });
  const [a, b, c] = [owner('a'), owner('b'), owner('c')];
  for (const each of [a, b, c]) {
    for (const notice of ['x', 'y']) {
      hub.on(
        notice,
        function (this: typeof each, key: string, value: number) {
          heard.push(`${this.name} ${key}${value}`);
        },
        each,
      );
    }
  }
  hub.targetOff(a);
  b.isValid = false;
  hub.emit('x', 'key', 1);
  hub.emit('y', 'key', 2);
  hub.off('x');
  hub.emit('x', 'key', 3);
  expect(heard).toEqual(['c key1', 'c key2']);
});

it('runs a one-shot callback once, even when it was given twice or emits its own name, and not after off', () => {
  const hub = new EventHub();
  const once = vi.fn(() => hub.emit('login'));
  hub.once('login', once, hub);
  hub.once('login', once, hub);
  hub.emit('login');
  hub.once('login', once, hub);
  hub.off('login', once, hub);
  hub.emit('login');
  expect(once).toHaveBeenCalledTimes(1);
});

it('obeys removals made during a delivery and passes a failing callback', () => {
  const hub = new EventHub();
  const [removed, kept] = [vi.fn(), vi.fn()];
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  hub.on('result', () => {
    hub.off('result', removed);
    throw new Error('broken listener');
  });
  hub.on('result', removed);
  hub.on('result', kept);
  hub.emit('result');
  expect([removed.mock.calls.length, kept.mock.calls.length, error.mock.calls.length]).toEqual([0, 1, 1]);
});

/*
 * Checks the event hub's promises on delivery, removal and failing listeners. Each test builds its
 * own hub, so no registration leaks from one to the next, and because delivery is synchronous the
 * results can be read right after `emit`.
 */
import { describe, expect, it, vi } from 'vitest';
import { EventHub } from './eventCenter.ts';

describe('event hub', () => {
  it('delivers at once, with the owner as receiver and the payload as arguments', () => {
    const hub = new EventHub();
    const owner = {
      got: [] as unknown[],
      take(...values: unknown[]) {
        this.got.push(...values);
      },
    };
    hub.on('key', owner.take, owner);
    hub.emit('key', 1, 'two');
    // Names are case-sensitive, so this reaches nobody.
    hub.emit('KEY', 3);
    expect(owner.got).toEqual([1, 'two']);
  });

  it('removes by name, by callback and owner, and by owner', () => {
    const hub = new EventHub();
    const [a, b] = [{}, {}];
    const heard: string[] = [];
    const listen = (name: string, owner: object, mark: string) => {
      const callback = () => heard.push(mark);
      hub.on(name, callback, owner);
      return callback;
    };
    const first = listen('x', a, 'x-a');
    listen('x', b, 'x-b');
    listen('y', a, 'y-a');
    listen('y', b, 'y-b');
    // Removes nothing: the callback was registered with the other owner, and both must match. The
    // next notice therefore still reaches `x-a` and `x-b`.
    hub.off('x', first, b);
    hub.emit('x');
    hub.off('x', first, a);
    hub.emit('x');
    hub.targetOff(a);
    hub.emit('y');
    hub.off('y');
    hub.emit('y');
    expect(heard).toEqual(['x-a', 'x-b', 'x-b', 'y-b']);
  });

  it('runs a one-shot callback once, even when it emits its own name, and not after off', () => {
    const hub = new EventHub();
    // Would recurse without end if the registration were removed only after its callback had run.
    const once = vi.fn(() => hub.emit('login'));
    hub.once('login', once);
    hub.emit('login');
    hub.once('login', once);
    hub.off('login', once);
    hub.emit('login');
    expect(once).toHaveBeenCalledTimes(1);
  });

  it('obeys removals made during a delivery and never calls a destroyed owner', () => {
    const hub = new EventHub();
    const later = vi.fn();
    const node = { isValid: true };
    // The delivery walks a copy of the list, so this removal takes effect only through the entry's
    // `removed` mark. It leaves the registration owned by `node`, which is skipped because its
    // owner is no longer valid.
    hub.on('result', () => hub.off('result', later));
    hub.on('result', later);
    hub.on('result', later, node);
    node.isValid = false;
    hub.emit('result');
    expect(later).not.toHaveBeenCalled();
  });

  it('reports a failing callback and still reaches the others', () => {
    const hub = new EventHub();
    const reported: (() => void)[] = [];
    // Catches the rethrow that the hub queues; run for real, it would surface as an uncaught error
    // outside the test.
    const queue = vi
      .spyOn(globalThis, 'queueMicrotask')
      .mockImplementation((task) => void reported.push(task));
    const other = vi.fn();
    hub.on('x', () => {
      throw new Error('broken listener');
    });
    hub.on('x', other);
    hub.emit('x');
    queue.mockRestore();
    expect(other).toHaveBeenCalled();
    expect(reported[0]).toThrow('broken listener');
  });
});

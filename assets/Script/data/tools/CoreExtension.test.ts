/*
 * Tests the operations added to lists, numbers and math, the method decorators, and the counter
 * that ends stale chains of waits. The decorator tests move the engine's clock by hand and collect
 * calls in one static log, which is emptied at each look. Console spies catch the reports that
 * some decorators write.
 */
import { describe, expect, it, vi } from 'vitest';
import { frame } from '#engine';
import { AsyncHelper } from './AsyncHelper.ts';
import { catchPromiseError, debounce, ignoreMultiClick, shouldOverride, throttle } from './CoreExtension.ts';
import { setRandomSource } from './random.ts';

it('adds its operations to lists, numbers and math', () => {
  const list = [1, 2, 1];
  list.remove(1);
  list.remove(7);
  expect(list).toEqual([2, 1]);
  const keys: string[] = [];
  // Loops over keys must meet only the indexes, which holds because added operations are defined
  // as not enumerable.
  for (const key in list) keys.push(key);
  expect(keys).toEqual(['0', '1']);
  expect([(305).toCharArr(), (-4).toCharArr()]).toEqual([
    ['3', '0', '5'],
    ['-', '4'],
  ]);
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // With limits the wrong way round the value comes back unclamped, and the single warning belongs
  // to that second call.
  expect([Math.clamp(-1, 0, 9), Math.clamp(5, 10, 1), warn.mock.calls.length]).toEqual([0, 5, 1]);
  setRandomSource(() => 0.9999);
  // 0.9999 * 3 is 2.9997, rounded down to 2, so even the highest draw stays below the upper end.
  expect(Math.randomIntInRange(0, 3)).toBe(2);
  setRandomSource();
});

describe('method decorators', () => {
  // Advances in steps of one millisecond, so timers that fall due within the span run in between.
  const pass = (ms: number) => {
    for (; ms > 0; ms--) frame.advance(0.001);
  };

  class Button {
    static readonly log: string[] = [];
    constructor(readonly name: string) {}

    @ignoreMultiClick(200)
    tap(key: string) {
      Button.log.push(this.name + key);
      if (key === '!') throw new Error('broken handler');
    }

    @debounce()
    search(key: string) {
      Button.log.push(this.name + key);
    }

    @throttle(100)
    scroll(key: string) {
      Button.log.push(this.name + key);
    }
  }
  const [a, b] = [new Button('a'), new Button('b')];
  const take = () => Button.log.splice(0);

  // The block belongs to the class, not to one button. The clicks at 150 and 199 ms are dropped
  // without prolonging it, so the click at 200 ms gets through.
  it('drop a second click on any button of the class until the delay has passed', () => {
    a.tap('1');
    pass(150);
    b.tap('2');
    pass(49);
    a.tap('3');
    pass(1);
    b.tap('4');
    expect(take()).toEqual(['a1', 'b4']);
    pass(200);
    expect(() => a.tap('!')).toThrow('broken handler');
    // No time passes after the throw, so a handler that fails must lift the block at once.
    a.tap('5');
    expect(take()).toEqual(['a!', 'a5']);
  });

  it('tell a failure that nobody waits for', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    class Page {
      @ignoreMultiClick()
      async open() {
        throw new Error('offline');
      }
    }
    // The promise is dropped on purpose: the decorator itself has to report the rejection, with
    // class and method name.
    void new Page().open();
    await Promise.resolve();
    expect(error.mock.calls).toEqual([['Page: open failed', new Error('offline')]]);
    error.mockRestore();
  });

  // Both buttons share one timer per method. The throttled call at 60 ms is lost, not delayed,
  // while the debounced one waits until the burst is over.
  it('run a burst once: its last call, or its first', () => {
    for (const button of [a, b]) {
      button.search('1');
      button.scroll('2');
      pass(60);
    }
    expect(take()).toEqual(['a2']);
    pass(500);
    expect(take()).toEqual(['b1']);
  });

  it('report without changing the result', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    class Base {
      @shouldOverride
      name() {
        return 'base';
      }

      @catchPromiseError
      async load() {
        throw new Error('offline');
      }
    }
    expect(new Base().name()).toBe('base');
    // The failure is logged and still reaches the caller.
    await expect(new Base().load()).rejects.toThrow('offline');
    expect(error.mock.calls).toEqual([['Should be override: name'], [new Error('offline')]]);
  });
});

it('ends stale chains of waits', () => {
  const helper = new AsyncHelper();
  const id = helper.asyncId;
  expect(helper.isValidAsync(id)).toBe(true);
  helper.increaseAsync();
  expect(helper.isValidAsync(id)).toBe(false);
});

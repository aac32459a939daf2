import { afterEach, expect, it, vi } from 'vitest';
import { KeyValueStore } from './storage.ts';

afterEach(() => vi.restoreAllMocks());

/** A browser store that holds at most `room` characters of values. */
function browserStore(room = Number.POSITIVE_INFINITY) {
  const entries = new Map<string, string>();
  const store = {
    room,
    entries,
    get length() {
      return entries.size;
    },
    key: (i: number) => [...entries.keys()][i] ?? null,
    getItem: (key: string) => entries.get(key) ?? null,
    removeItem: (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
    setItem(key: string, value: string) {
      const others = [...entries]
        .filter(([name]) => name !== key)
        .reduce((sum, [, text]) => sum + text.length, 0);
      if (others + value.length > store.room) throw new Error('quota exceeded');
      entries.set(key, value);
    },
  };
  return store;
}

it('keeps entries across runs and clears only its own', () => {
  const browser = browserStore();
  browser.setItem('host:token', 'x');
  new KeyValueStore(() => browser).setItem('gold', '7');
  const nextRun = new KeyValueStore(() => browser);
  expect(nextRun.getItem('gold')).toBe('7');
  nextRun.clear();
  expect(nextRun.getItem('gold')).toBeNull();
  expect([...browser.entries.keys()]).toEqual(['host:token']);
});

it('plays on when the store is full, says so once, and saves as soon as there is room', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const browser = browserStore(3);
  const store = new KeyValueStore(() => browser);
  store.setItem('gold', '7');
  store.setItem('gold', '10000');
  store.setItem('level', '20000');
  expect([store.getItem('gold'), store.getItem('level')]).toEqual(['10000', '20000']);
  expect([error.mock.calls.length, store.isFull]).toEqual([1, true]);
  store.setItem('stars', '3');
  expect(browser.entries.get('game:stars')).toBe('3');
  browser.room = 100;
  store.removeItem('other');
  expect(store.isFull).toBe(false);
  expect(new KeyValueStore(() => browser).getItem('gold')).toBe('10000');
});

it('works without any browser store', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const forbidden = new KeyValueStore(() => {
    throw new Error('denied');
  });
  for (const store of [forbidden, new KeyValueStore(() => undefined)]) {
    store.setItem('gold', '7');
    expect(store.getItem('gold')).toBe('7');
    store.clear();
    expect(store.getItem('gold')).toBeNull();
  }
  expect(error).toHaveBeenCalledTimes(1);
});

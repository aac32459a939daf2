import { expect, test } from 'vitest';
import { Turns } from './turns.ts';

test('whoever sends many waits for himself alone, and lets all others go first', async () => {
  const turns = new Turns(2);
  const begun: string[] = [];
  const ends = new Map<string, (failure?: Error) => void>();
  const send = (whose: string, what: string) =>
    turns
      .take(whose, () => {
        begun.push(what);
        return new Promise<void>((resolve, reject) =>
          ends.set(what, (failure) => (failure ? reject(failure) : resolve())),
        );
      })
      .catch(() => {});
  const end = async (what: string, failure?: Error) => {
    ends.get(what)!(failure);
    await new Promise(setImmediate);
  };
  for (const what of ['a1', 'a2', 'a3']) send('a', what);
  for (const whose of ['b', 'c', 'd']) send(whose, whose);
  await new Promise(setImmediate);
  expect(begun).toEqual(['a1', 'b']);
  await end('a1', new Error('It broke'));
  await end('b');
  expect(begun.slice(2)).toEqual(['c', 'd']);
  await end('c');
  await end('d');
  // Nobody else is there, and still his come one by one.
  expect(begun.slice(4)).toEqual(['a2']);
  await end('a2');
  expect(begun.slice(5)).toEqual(['a3']);
});

import { expect, it } from 'vitest';
import { TypedAnswer } from './TypedAnswer.ts';

/** Verdicts after each key; "ok" is the last one. */
function type(topicType: number, answer: string, keys: string): unknown[] {
  const typed = new TypedAnswer({ type: topicType, answer });
  return keys.split(' ').map((key) => {
    if (key !== 'ok') typed.add(key);
    return typed.judge(key === 'ok');
  });
}

it.each([
  ['nothing typed', 3, '12', 'ok', [undefined]],
  ['right at its last digit', 3, '12', '1 2', [undefined, true]],
  ['wrong as soon as it is as long as the answer', 3, '7', '8', [false]],
  ['too short when the child says so', 3, '12', '1 ok', [undefined, false]],
  ['a fraction begun with its point', 1, '0.5', '. 5', [undefined, true]],
  ['a point where none belongs', 1, '7', '.', [false]],
  ['as many digits as the answer has', 1, '1234', '1 2 3 4', [undefined, undefined, undefined, true]],
  ['one sign', 4, '<', '<', [true]],
  ['several blanks in any of the orders', 32, '1,2|2,1', '2 1', [undefined, true]],
  ['several blanks, one of them wrong', 32, '1,2|2,1', '1 3', [undefined, false]],
])('an answer typed as one text: %s', (_, topicType, answer, keys, verdicts) => {
  expect(type(topicType, answer, keys)).toEqual(verdicts);
});

import { expect, it } from 'vitest';
import { inTwoLines } from './inTwoLines.ts';

it.each([
  ['哪个数最大？点一点。', '哪个数最大？|点一点。'],
  ['这个数可以分成几和几？', '这个数可以|分成几和几？'],
  ['先算一算，再填大于号、小于号或等于号。', '先算一算，再填大于号、|小于号或等于号。'],
  ['一共有几个？', '一共有几个？'],
])('%s', (words, lines) => expect(inTwoLines(words)).toBe(lines.replace('|', '\n')));

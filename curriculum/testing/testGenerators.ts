import { describe, expect, test } from 'vitest';
import type { Checker } from '../checkers/reading.ts';
import type { Generator, Numbers } from '../question.ts';
import { Random } from '../random.ts';

/** Holds a thousand questions of every type to its checker, with its defaults and with `more` numbers for it. */
export function testGenerators(
  generators: readonly Generator[],
  checkers: Record<number, Checker>,
  more: Record<number, Numbers[]>,
) {
  describe.each(generators)('type $type', ({ type, make }) => {
    test.each([{}, ...(more[type] ?? [])])('with %o', (numbers) => {
      const random = new Random(type);
      const again = new Random(type);
      const faults: string[] = [];
      for (let i = 0; i < 1000; i++) {
        const question = make(numbers, random, i / 999);
        const fault = checkers[type]!(question);
        if (fault) faults.push(fault);
        if (i < 20) expect(make(numbers, again, i / 999)).toEqual(question);
      }
      expect(faults.slice(0, 5)).toEqual([]);
    });
  });
}

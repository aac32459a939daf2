import { Utils } from '../../../data/tools/Utils.ts';

/** How far from the answer the wrong numbers lie at most. */
const REACH = 5;

/**
 * The answer and two other numbers near it, written with as many digits, so that length gives nothing away. Where there
 * are none, the answer three times.
 */
export function optionNumbers(answer: number): number[] {
  const { length } = `${answer}`;
  const others: number[] = [];
  for (let each = Math.max(answer - REACH, 0); each <= answer + REACH; each++)
    if (each !== answer && `${each}`.length === length) others.push(each);
  return others.length < 2 ? [answer, answer, answer] : [answer, ...Utils.getRandomItemsOfArray(others, 2)];
}

/*
 * Checks answers that are the sign between two amounts. The first two functions build a checker
 * for a given limit, while comparedSides takes topic and answer itself and works out a formula on
 * each side first.
 */
import { exact } from './formulas.ts';
import { type Checker, evaluate, must, signBetween, whole, wholes } from './reading.ts';

/** "7?5|1": pictures on both sides of the sign. */
export function comparedPictures(mostInRows: number): Checker {
  return ({ topic, answer }) => {
    const [sides = '', layout = '0'] = topic.split('|');
    // Layout 0 allows ten pictures a side whatever the caller's limit.
    const most = whole(layout, 0, 1) === 0 ? 10 : mostInRows;
    const [left = 0, right = 0, ...more] = wholes(sides, '?', 1, most);
    must(more.length === 0 && answer === signBetween(left, right), 'another sign');
  };
}

export function comparedNumbers(most: number): Checker {
  return ({ topic, answer }) => {
    const [left = 0, right = 0, ...more] = wholes(topic, '?', 0, most);
    must(more.length === 0 && answer === signBetween(left, right), 'another sign');
  };
}

/** Two sides with the sign between them. */
export const comparedSides = (topic: string, answer: string) => {
  // Converted before the split, so that both sides are in hundredths as soon as one has a point.
  const sides = exact(topic).split('?');
  must(sides.length === 2, 'not one blank');
  const [left, right] = sides.map((side) => evaluate(side.trim()));
  must(answer === signBetween(left!, right!), 'another sign');
};

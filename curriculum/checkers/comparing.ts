import {
  asPrinted,
  type Checker,
  checker,
  evaluate,
  must,
  outermost,
  signBetween,
  steps,
  whole,
  wholes,
} from './reading.ts';

/** "7?5|1": pictures on both sides of the sign. */
function pictures(mostInRows: number): Checker {
  return checker(({ topic, answer }) => {
    const [sides = '', layout = '0'] = topic.split('|');
    const most = whole(layout, 0, 1) === 0 ? 10 : mostInRows;
    const [left = 0, right = 0, ...more] = wholes(sides, '?', 1, most);
    must(more.length === 0 && answer === signBetween(left, right), 'another sign');
  });
}

function numbers(most: number): Checker {
  return checker(({ topic, answer }) => {
    const [left = 0, right = 0, ...more] = wholes(topic, '?', 0, most);
    must(more.length === 0 && answer === signBetween(left, right), 'another sign');
  });
}

export const comparingCheckers: Record<number, Checker> = {
  71: pictures(20),
  72: pictures(20),
  83: numbers(99),
  110: pictures(10),
  111: pictures(10),
  113: checker(({ topic, answer }) => {
    const [herds = '', layout = ''] = topic.split('|');
    whole(layout, 0, 2);
    const counts = wholes(herds, ',', 1, 10);
    must(counts.length === 2, 'not two herds');
    outermost(counts, answer);
  }),
  115: asPrinted(
    checker(({ topic, answer }) => {
      const sides = topic.split('?');
      must(sides.length === 2, 'not one blank');
      for (const side of sides) must(Math.min(...steps(side)) >= 0, 'below zero');
      must(answer === signBetween(evaluate(sides[0]!), evaluate(sides[1]!)), 'another sign');
    }),
  ),
  118: checker(({ topic, answer }) => {
    const four = wholes(topic, ',', 1, 10);
    must(four.length === 4, 'not four gophers');
    outermost(four, answer);
  }),
  119: numbers(999),
};

import {
  blanks,
  type Checker,
  checker,
  evaluate,
  fill,
  holds,
  must,
  signBetween,
  steps,
  tokens,
  whole,
  wholes,
} from './reading.ts';

/** Every number as whole hundredths, so that sums of decimals are exact. */
export function inHundredths(text: string): string {
  return text.replace(/\d+(\.\d+)?/g, (n) => `${Math.round(Number(n) * 100)}`);
}

const exact = (text: string) => (text.includes('.') ? inHundredths(text) : text);

/** The same value in every blank makes the equation true, and no larger one does. */
export function onlyValue(equation: string, value: number): void {
  const filled = (n: number) => exact(equation.replace(/\?/g, `${n}`));
  must(equation.includes('?'), 'no blank');
  must(holds(filled(value)), 'the answer is wrong');
  must(!holds(filled(value + 1)), 'another answer would do as well');
  for (const side of filled(value).split('='))
    for (const n of steps(side)) must(n >= 0 && Number.isInteger(n), `${n} on the way`);
}

const equation = (longest: number, extra?: (topic: string) => void): Checker =>
  checker(({ topic, answer }) => {
    must(blanks(topic) === 1 && !topic.includes(','), 'not one blank');
    must(answer.length <= longest, 'too long to type');
    onlyValue(topic, Number(answer));
    extra?.(topic);
  });

/** Two sides with the sign between them. */
const compared = (topic: string, answer: string) => {
  const sides = exact(topic).split('?');
  must(sides.length === 2, 'not one blank');
  const [left, right] = sides.map((side) => evaluate(side.trim()));
  must(answer === signBetween(left!, right!), 'another sign');
};

const sentences: [pattern: RegExp, result: (a: number, b: number) => number][] = [
  [/^比(\d+)多(\d+)的数是\?$/, (a, b) => a + b],
  [/^(\d+)和(\d+)的和是\?$/, (a, b) => a + b],
  [/^比(\d+)少(\d+)的数是\?$/, (a, b) => a - b],
  [/^(\d+)比(\d+)多\?$/, (a, b) => a - b],
  [/^(\d+)个(\d+)相加是\?$/, (a, b) => a * b],
  [/^(\d+)的(\d+)倍是\?$/, (a, b) => a * b],
  [/^(\d+)里面有\?个(\d+)$/, (a, b) => a / b],
  [/^把(\d+)平均分成(\d+)份，每份是\?$/, (a, b) => a / b],
];

export const formulaCheckers: Record<number, Checker> = {
  1: equation(9),
  2: checker(({ topic, answer }) => compared(topic, answer)),
  3: checker(({ topic, answer }) => {
    const [first = 0, last = 0] = wholes(topic.replace(/[<>]\?[<>]/, ' '), ' ');
    must(topic.includes(first < last ? '<?<' : '>?>'), 'the signs point the wrong way');
    must(Math.abs(first - last) === 2, 'not exactly one number lies between');
    must(whole(answer, 0, 99) === (first + last) / 2, 'another number');
  }),
  4: checker(({ topic, answer }) => {
    must(/^[\d.]+\?[\d.]+$/.test(topic), 'not two numbers');
    compared(topic, answer);
  }),
  5: equation(2, (topic) => must(/^[\d?]+[-+][\d?]+=[\d?]+$/.test(topic), 'no column of two numbers')),
  6: checker(({ topic, answer }) => {
    must(/^\d+([-+])\d+\?\d+\1\d+$/.test(topic), 'not two sums or differences');
    compared(topic, answer);
  }),
  20: checker(({ topic, answer }) => {
    onlyValue(topic, whole(answer, 0, 99));
    const [start, ...jumps] = tokens(fill(topic, [answer]).split('=')[0]!);
    let at = whole(start!, 10, 20);
    must(jumps.length === 2 || jumps.length === 4, 'one or two jumps fit');
    for (let i = 0; i < jumps.length; i += 2) {
      at += jumps[i] === '+' ? Number(jumps[i + 1]) : -Number(jumps[i + 1]);
      must(at >= 10 && at <= 20, `the jump to ${at} leaves the line`);
    }
  }),
  25: checker(({ topic, answer }) => {
    const sides = topic.split('?');
    must(sides.every((s) => /^x[-+]\d+$/.test(s)) || sides.every((s) => /^\d+\+x$/.test(s)), 'x moves');
    compared(topic.replace(/x/g, '5000'), answer);
  }),
  43: equation(9, (topic) => must(topic.length + 2 <= 17, 'a row ends within a number')),
  44: checker(({ topic, answer }) => {
    const sentence = sentences.find(([pattern]) => pattern.test(topic));
    if (!sentence) return onlyValue(topic, whole(answer));
    const [a, b] = topic.match(/\d+/g)!.map(Number);
    must(sentence[1](a!, b!) === whole(answer), 'the answer is wrong');
  }),
  45: checker(({ topic, answer }) => compared(topic, answer)),
  49: checker(({ topic, answer }) => {
    const values = wholes(answer, ',');
    const sides = fill(topic, values).split('=');
    must(blanks(topic) === values.length && sides.length === 3, 'not two steps');
    must(new Set(sides.map(evaluate)).size === 1, 'the steps differ in value');
    must(sides[1]!.split(/[-+*/]/).length === 2, 'the second row has its first step done');
  }),
};

import type { Question } from '../question.ts';
import { accepts, blanks, type Checker, fill, holds, must, steps, tokens, whole, wholes } from './reading.ts';

/** A true equation with one blank; no number and no interim result leaves the screen's range. */
export function filled(topic: string, answer: string, low: number, high: number): string {
  must(blanks(topic) === 1, 'not one blank');
  const equation = fill(topic, [whole(answer, low, high)]);
  must(holds(equation), 'the answer is wrong');
  for (const side of equation.split('=')) {
    for (const n of [...side.split(/[-+*/]/).map(Number), ...steps(side)])
      must(Number.isInteger(n) && n >= low && n <= high, `${n} is outside ${low}-${high}`);
  }
  return equation;
}

export const equationUpTo =
  (high: number, terms = 2, low = 0): Checker =>
  ({ topic, answer }) => {
    const parts = tokens(filled(topic, answer, low, high));
    must(
      parts.at(-2) === '=' && parts.length >= 5 && parts.length <= 2 * terms + 1,
      'too few or too many numbers',
    );
  };

/** Three groups to choose from, one of which makes the equation true. */
export function oneGroupFits({ topic, answer }: Question): void {
  const [asked = '', options = '', ...more] = topic.split('|');
  must(more.length === 0 && tokens(asked).length === 5, 'the screen shows five pieces');
  const groups = wholes(options, ',', 1, 10);
  must(groups.length === 3 && new Set(groups).size === 3, 'not three groups');
  filled(asked, answer, 1, 10);
  const right = groups.filter((group) => holds(fill(asked, [group])));
  must(String(right) === answer, `${right} would be right`);
}

/** Three number cards; the screen takes only the listed filling, so that no other may be true. */
export function cardsFitOneWay({ topic, answer }: Question): void {
  const [asked = '', tray = '', ...more] = topic.split('|');
  must(more.length === 0, 'more than one tray');
  const cards = wholes(tray, ',', 0, 999);
  must(cards.length === 3 && new Set(cards).size === 3, 'not three cards');
  const choose = (count: number, left: readonly number[]): number[][] =>
    count === 0
      ? [[]]
      : left.flatMap((card) =>
          choose(
            count - 1,
            left.filter((c) => c !== card),
          ).map((way) => [card, ...way]),
        );
  const right = choose(blanks(asked), cards).filter((way) => holds(fill(asked, way)));
  must(right.join('|') === answer, `${right.join(' and ')} would be right`);
}

/** "7=3+?" or "3+?=7", at least one on each side; the values in the order part, part, whole. */
export function numberBond({ topic, answer }: Question): void {
  const parts = tokens(topic);
  const places = parts[1] === '=' ? [2, 4, 0] : [0, 2, 4];
  must(parts.length === 5 && parts.includes('+') && parts[places[2] === 0 ? 1 : 3] === '=', 'no number bond');
  const given = places.map((place) => (parts[place] === '?' ? null : whole(parts[place]!, 1, 10)));
  const ways: number[][] = [];
  for (let a = 1; a < 10; a++) {
    for (let b = 1; a + b <= 10; b++) {
      const way = [a, b, a + b];
      if (given.every((n, i) => n === null || n === way[i]))
        ways.push(way.filter((_, i) => given[i] === null));
    }
  }
  must(blanks(topic) === 1 || (blanks(topic) === 2 && given[2] !== null), 'too much is missing');
  accepts(answer, ways);
}

/** Codes for the signs: 1 is +, 2 is -; only one choice may be true. */
export const signsFitOneWay =
  (most: number): Checker =>
  ({ topic, answer }) => {
    const count = blanks(topic);
    must(count >= 1 && count <= most, `${count} signs`);
    const right: string[] = [];
    for (let choice = 0; choice < 2 ** count; choice++) {
      const codes = Array.from({ length: count }, (_, i) => 1 + ((choice >> i) & 1));
      const signs = codes.map((code) => '+-'[code - 1]!);
      if (holds(fill(topic, signs))) right.push(codes.join(','));
    }
    must(String(right) === answer, `${right.join(' and ')} would be right`);
  };

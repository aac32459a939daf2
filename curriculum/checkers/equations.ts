import type { Question } from '../question.ts';
import {
  accepts,
  asPrinted,
  blanks,
  type Checker,
  checker,
  evaluate,
  fill,
  holds,
  must,
  steps,
  tokens,
  whole,
  wholes,
} from './reading.ts';

/** A true equation with one blank; no number and no interim result leaves the screen's range. */
function filled(topic: string, answer: string, low: number, high: number): string {
  must(blanks(topic) === 1, 'not one blank');
  const equation = fill(topic, [whole(answer, low, high)]);
  must(holds(equation), 'the answer is wrong');
  for (const side of equation.split('=')) {
    for (const n of [...side.split(/[-+*/]/).map(Number), ...steps(side)])
      must(Number.isInteger(n) && n >= low && n <= high, `${n} is outside ${low}-${high}`);
  }
  return equation;
}

const equation = (high: number, terms = 2, low = 0): Checker =>
  checker(({ topic, answer }) => {
    const parts = tokens(filled(topic, answer, low, high));
    must(
      parts.at(-2) === '=' && parts.length >= 5 && parts.length <= 2 * terms + 1,
      'too few or too many numbers',
    );
  });

/** Three groups to choose from, one of which makes the equation true. */
const chooseGroup = checker(({ topic, answer }) => {
  const [asked = '', options = '', ...more] = topic.split('|');
  must(more.length === 0 && tokens(asked).length === 5, 'the screen shows five pieces');
  const groups = wholes(options, ',', 1, 10);
  must(groups.length === 3 && new Set(groups).size === 3, 'not three groups');
  filled(asked, answer, 1, 10);
  const right = groups.filter((group) => holds(fill(asked, [group])));
  must(String(right) === answer, `${right} would be right`);
});

/** Three number cards; the screen takes only the listed filling, so that no other may be true. */
const numberCards = checker(({ topic, answer }) => {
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
});

/** "7=3+?" or "3+?=7", at least one on each side; the values in the order part, part, whole. */
function bond({ topic, answer }: Question): void {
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
const missingSigns = (most: number): Checker =>
  checker(({ topic, answer }) => {
    const count = blanks(topic);
    must(count >= 1 && count <= most, `${count} signs`);
    const right: string[] = [];
    for (let choice = 0; choice < 2 ** count; choice++) {
      const codes = Array.from({ length: count }, (_, i) => 1 + ((choice >> i) & 1));
      const signs = codes.map((code) => '+-'[code - 1]!);
      if (holds(fill(topic, signs))) right.push(codes.join(','));
    }
    must(String(right) === answer, `${right.join(' and ')} would be right`);
  });

const readNumber = checker(({ topic, answer }) =>
  must(whole(topic, 0, 99) === whole(answer), 'another number'),
);

/** Words that give the sign away, looked for in this order. */
const cues: readonly [cue: RegExp, sign: string][] = [
  [/平均|每朵|可以插|要\?条船|可以买/, '/'],
  [/每|倍|要\?元/, '*'],
  [/又|比红花多|原来有\?|和\d+只灰兔|这本书有\?/, '+'],
  [/剩|少|多\?|灰兔有\?/, '-'],
];

const story = checker(({ topic, answer }) => {
  const runs = topic.match(/[0-9+?]+/g) ?? [];
  const given = runs.filter((text) => text !== '?').map((text) => whole(text, 1, 99));
  must(runs.length === 3 && given.length === 2, 'not two numbers and a blank');
  must(!/[,|]/.test(topic), 'the text would be cut');
  const width = topic.replace(/\d+|\?/g, '').length * 60 + 3 * 120;
  must(width <= 4 * 600, 'too long for its rows');
  const sign = cues.find(([cue]) => cue.test(topic))?.[1];
  must(sign !== undefined, 'no telling what to do');
  must(evaluate(given.join(sign)) === whole(answer, 0, 99), 'the answer is wrong');
});

export const equationCheckers: Record<number, Checker> = {
  74: checker(({ topic, answer }) => {
    if (topic.startsWith('?+?')) {
      // The screen takes the two numbers in either order, one digit each.
      must(/^\d,\d$/.test(answer) && holds(fill(topic, answer.split(','))), 'the answer is wrong');
    } else {
      must(tokens(topic).length === 5, 'the screen shows five pieces');
      filled(topic, answer, 1, 20);
    }
  }),
  75: chooseGroup,
  76: chooseGroup,
  77: asPrinted(numberCards),
  78: checker(bond),
  79: checker(({ topic, answer }) => {
    const [pictures = '', numbers = '', ...more] = topic.split('|');
    must(more.length === 0 && pictures === numbers, 'pictures and numbers differ');
    bond({ topic: numbers, answer });
  }),
  80: checker(({ topic, answer }) => {
    must(/^\d+[-+]\d+[-+]\d+=$/.test(topic), 'not three numbers');
    const results = steps(topic.slice(0, -1));
    must(Math.min(...results) >= 0 && results.at(-1) === whole(answer), 'the answer is wrong');
  }),
  81: missingSigns(2),
  82: readNumber,
  84: equation(99),
  85: story,
  86: checker(({ topic, answer }) => {
    must(topic.split(',').length === 5, 'the row has five cells');
    filled(topic.replaceAll(',', ''), answer, 0, 99);
  }),
  87: equation(20),
  88: checker(({ topic, answer }) => {
    must(/^[\d?]+\+[\d?]+=[\d?]+$/.test(topic), 'no addition');
    filled(topic, answer, 1, 20);
  }),
  89: checker(({ topic, answer }) => {
    const [, a = '', b = '', places = ''] = /^(\d+)-(\d)=\?,([123](?:,[123])*)$/.exec(topic) ?? [];
    const ones = whole(a, 11, 19) - 10;
    const values = [ones, Number(b) - ones, 10 + ones - Number(b)];
    must(Math.min(...values) > 0 && values[2]! < 10, 'no way by ten');
    const blank = places.split(',');
    must(String([...new Set(blank)].sort()) === String(blank), 'the steps are out of order');
    must(answer === blank.map((place) => values[Number(place) - 1]).join(','), 'the answer is wrong');
  }),
  90: checker(({ topic, answer }) => {
    const [a = '', sign = '', b = '', ...more] = tokens(topic);
    must(more.length === 0 && (Number(b) < 10 || Number(b) % 10 === 0), 'neither ones nor whole tens');
    const first = whole(a, 10, 99);
    const borrow = sign === '-' && first % 10 < Number(b) ? 10 : 0;
    const right = Number(b) % 10 === 0 ? first - (first % 10) : (first % 10) + borrow;
    must(right > 0 && right < first, 'there is nothing to set aside');
    must(
      answer === `${evaluate(`${right}${sign}${b}`)},${whole(String(evaluate(topic)), 1, 99)}`,
      'the answer is wrong',
    );
  }),
  97: equation(9999, 4),
  107: asPrinted(equation(9999)),
  108: missingSigns(1),
  109: checker((question) => {
    must(/^\d+[-+]\d+[-+]\d+=\?$/.test(question.topic), 'not three numbers and the result');
    filled(question.topic, question.answer, 0, 999);
  }),
  114: asPrinted(numberCards),
  116: chooseGroup,
  117: checker(({ topic, answer }) => {
    must(/^9\+([1-9]|10)=\?$/.test(topic), 'the box shows nine and up to ten more');
    filled(topic, answer, 1, 19);
  }),
  121: checker(({ topic, answer }) => {
    must(!(topic.includes('+') && topic.includes('-')), 'the ball turns back');
    const [left = '', goal = ''] = fill(topic, [whole(answer, 1, 20)]).split('=');
    const [start, ...jumps] = left.split(/[-+]/).map(Number);
    must(blanks(topic) === 1 && holds(`${left}=${goal}`), 'the answer is wrong');
    must(jumps.length >= 1 && jumps.length <= 2 && jumps.every((n) => n >= 1 && n <= 10), 'no such jumps');
    must(
      [start!, ...steps(left)].every((n) => n >= 10 && n <= 20),
      'the ball leaves the line',
    );
  }),
  122: readNumber,
  123: equation(99),
  124: checker(bond),
};

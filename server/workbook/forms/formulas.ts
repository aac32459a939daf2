/*
 * Maps the numbers of question types to Forms whose make reads a question's topic and answer and
 * returns an Exercise. Simple ones go through asked, which sets the answer's values, parted by
 * commas, into the question marks; a '|' parts answers that are equally right. Ways of thinking go
 * through thinking, which builds several lines and a thought from pairs of text and answer. Each
 * make relies on the way its own types write topic and answer, so a type may share a form only if
 * it writes them alike.
 */
import { evaluate } from '#curriculum/checkers/reading';
import { formulaOfSentence, formulaOfStory } from '#curriculum/checkers/stories';
import { inChinese, rhymeOf } from '#curriculum/making/chinese';
import { asShown } from '#curriculum/making/screens';
import type { Question } from '#curriculum/question';
import { QUIET, shape, words } from '../paper/drawing.ts';
import type { Token } from '../paper/formula.ts';
import {
  asked,
  type Exercise,
  equalFractions,
  everyWay,
  type Form,
  type Forms,
  formulaOf,
  forTypes,
  hasOneBlank,
  line,
  numbersOf,
  SIZE,
  solved,
  upTo,
} from './form.ts';

/**
 * Nothing is missing before the equals sign: "3+4=" and "3+4=?" are plain, "?+6=15" isn't.
 */
const isPlain = ({ topic }: Question) => /^[^?]*=\??$/.test(formulaOf({ topic, answer: '' }));

/** A missing number is found the other way around: ?+6=15 by 15-6. */
function backwards(formula: string, answer: string): string | undefined {
  // Needs a number as the result, so "3+4=?" doesn't match; the empty list then leaves sign
  // undefined and there is no thought.
  const [, a, sign, b, result] = /^(\d+|\?)([-+])(\d+|\?)=(\d+)$/.exec(formula) ?? [];
  if (!sign) return undefined;
  if (sign === '+') return `想${result}-${a === '?' ? b : a}=${answer}。`;
  // ?-6=9 is found by 9+6=15, but 15-?=9 by 15-9=6: only a missing first number turns the sign
  // around.
  return a === '?' ? `想${result}+${b}=${answer}。` : `想${a}-${result}=${answer}。`;
}

const sum = (formula: string, answer: string): Exercise => ({
  ...asked(formula, answer),
  thought: backwards(formula, answer),
});

const sums: Form = {
  // One plain title serves only if all questions of the section are plain; a single blank
  // elsewhere changes it.
  title: (questions) => (questions.every(isPlain) ? '直接写得数。' : '算一算，在方框里填数。'),
  make: (question) => sum(formulaOf(question).replace(/=$/, '=?'), question.answer),
};

/** "?+?+?=12": what the screen says of its blanks must stand on paper as well. */
const sameNumber: Form = {
  title: '每道题的方框里，填的都是同一个数。',
  make: ({ topic, answer }) => {
    // The pieces around the question marks are one more than the blanks: "?+?+?=12" splits into
    // four, so it is three times the answer 4.
    const [times, one] = [topic.split('?').length - 1, Number(answer)];
    const thought = `${times}个${one}是${times * one}：${rhymeOf(times, one)}。`;
    return { ...asked(topic, answer), thought };
  },
};

/** "?*?=12", by any two numbers. */
const factors: Form = {
  title: '哪两个数相乘得到它？在方框里填数。',
  make: ({ topic, answer }) => {
    const product = Number(topic.split('=')[1]);
    // For 12 these are 1, 2, 3, 4, 6 and 12, each paired with its partner, so both 3,4 and 4,3
    // count. Zero drops out by itself, as 12 % 0 is NaN.
    const pairs = upTo(product).filter((one) => product % one === 0);
    return asked(
      topic,
      everyWay(
        answer,
        pairs.map((one) => `${one},${product / one}`),
      ),
    );
  },
};

const signs: Form = {
  title: '比一比，在方框里填上>、<或=。',
  make: ({ topic, answer }) => asked(topic.replaceAll(' ', ''), answer),
};

const plusOrMinus: Form = {
  title: '在方框里填上+或-，让算式成立。',
  // The answer names the signs by number, 1 for plus and 2 for minus, so "1,2" becomes "+,-".
  make: ({ topic, answer }) => asked(topic, answer.replaceAll('1', '+').replaceAll('2', '-')),
};

const rows: Form = {
  title: '找规律，接着填。',
  make: ({ topic, answer }) => {
    const row = asked(topic.replace(/[-,]/g, '，'), answer);
    // Read from the solved row, because one of the first two numbers may be a blank. 5 and 10 give
    // "5 more"; the step is taken to be the same along the whole row.
    const [first = 0, second = 0] = numbersOf(row.solved);
    const step = second > first ? `多${second - first}` : `少${first - second}`;
    return { ...row, thought: `后一个数总比前一个${step}。` };
  },
};

/** A line to write on, where no reader looks. */
const ruled = (width: number): Token => ({
  kind: 'words',
  drawing: shape(width, 20, `M0 18H${width}`, { stroke: QUIET, thick: 0.7 }),
});

const sign = (text: string): Token => ({ kind: 'sign', drawing: words(text, SIZE) });

/** Each equation of a way of thinking on its own line; only the last is what was asked. */
function thinking(equations: readonly [text: string, answer: string][]): Exercise {
  // Expects at least two equations. With two, last falls back to next and the thought says
  // "because … therefore"; with three it names the first two as steps and leaves the third as the
  // result.
  const [first = '', ...others] = equations.map(([text, answer]) => solved(text, answer));
  const [next = '', last = next] = others;
  const thought = last === next ? `因为${first}，所以${last}。` : `先算${first}，再算${next}。`;
  return {
    lines: equations.map(([text, answer]) => line(text, answer)),
    solved: last,
    thought: asShown(thought),
  };
}

const ones = (n: number) => n % 10;

/** 7+5: first 7+3=10, then 10+2. */
function upToTen({ topic }: Question): Exercise {
  // The sum stands behind the comma in the topic. The larger number is filled up to ten, so 5+7
  // also starts from 7+3=10 and goes on with 10+2, while the last line keeps the order that was
  // asked.
  const [a = 0, b = 0] = numbersOf(topic.split(',')[1]!);
  const [large, small] = a >= b ? [a, b] : [b, a];
  const missing = 10 - large;
  return thinking([
    [`${large}+?=10`, `${missing}`],
    [`10+?=${a + b}`, `${small - missing}`],
    [`${a}+${b}=?`, `${a + b}`],
  ]);
}

/** 12-7: first 10-7=3, then 3+2. */
function fromTen({ topic }: Question): Exercise {
  // For 12-7 the second line is ?+2=? with the answers 3 and 5: the 3 comes from the line above,
  // the 2 from the ones of 12.
  const [a = 0, b = 0] = numbersOf(topic.split(',')[1]!);
  return thinking([
    [`10-${b}=?`, `${10 - b}`],
    [`?+${ones(a)}=?`, `${10 - b},${a - b}`],
    [`${a}-${b}=?`, `${a - b}`],
  ]);
}

/** 14-6: first 14-4=10, then 10-2. */
function downToTen({ topic }: Question): Exercise {
  // For 14-6, the 4 ones go first; 6-4=2 are still to be taken from 10, which leaves 8.
  const [a = 0, b = 0] = numbersOf(topic);
  return thinking([
    [`${a}-?=10`, `${ones(a)}`],
    [`10-?=?`, `${b - ones(a)},${a - b}`],
    [`${a}-${b}=?`, `${a - b}`],
  ]);
}

/** 25+7: ones with ones or tens with tens first, then the rest. */
function inTwoSteps({ topic, answer }: Question): Exercise {
  // The answer brings the result of the first step and then that of the whole.
  const [first = '', result = ''] = answer.split(',');
  const [, a = '', operator = '', b = ''] = /^(\d+)([+-])(\d+)$/.exec(topic)!;
  const tens = Number(a) - ones(Number(a));
  const worked = (part: number) => evaluate(`${part}${operator}${b}`) === Number(first);
  // Finds which part of a the first step used by trying it against its result. 25+7 with 12 used
  // the 5, 25+30 with 50 the 20, and 32-7 with 5 used 12, a ten together with the ones. What is
  // left of a is added in the second line.
  const part = [ones(Number(a)), tens, 10 + ones(Number(a))].find(worked);
  // Where no part leads to the first result, the question is asked in one line.
  if (part === undefined) return asked(`${topic}=?`, result);
  return thinking([
    [`${part}${operator}${b}=?`, first],
    [`${Number(a) - part}+?=?`, `${first},${result}`],
    [`${topic}=?`, result],
  ]);
}

/** 60+2*8 is written anew below with its first step worked out. */
function stepByStep({ topic, answer }: Question): Exercise {
  const formula = topic.split('=')[0]!;
  // Results of steps on the way may come before it; the sheet has a ruled line for those and one
  // box for the last.
  const result = answer.split(',').at(-1)!;
  return {
    lines: [line(formula), [sign('='), ruled(78)], line('=?', result)],
    solved: `${formula}=${result}`,
  };
}

const fractionOf = (text: string) => {
  // Chinese names the lower number first: 3/4 is read as four parts, of them three.
  const [top = 0, bottom = 0] = text.split('/').map(Number);
  return `${inChinese(bottom)}分之${inChinese(top)}`;
};

function fractionSum({ topic, answer }: Question): Exercise {
  // Here the answer is the whole formula, and the topic becomes a pattern that picks out the
  // blanks: "1/5+2/5=?/5" against "1/5+2/5=3/5" gives 3. Plus and times are escaped, as they have
  // a meaning of their own in a pattern.
  const pattern = topic.replace(/[+*]/g, '\\$&').replaceAll('?', '(\\d+)');
  return asked(topic, new RegExp(`^${pattern}$`).exec(answer)!.slice(1).join(), true);
}

/** The tens and ones of a number: "1+?=15". */
function placeValues({ topic, answer }: Question): Exercise {
  // "1+?=15" gives 1 as the tens, the blank as the ones and 15 as the number, which the sentence
  // puts first.
  const [, tens, ones, number] = /^(.+)\+(.+)=(.+)$/.exec(topic)!;
  return asked(`${number}里有${tens}个十和${ones}个一`, answer);
}

const outermost: Form = {
  title: ([question]) => {
    // The first question decides for its whole section, which is why the form stands apart:
    // largest and smallest must not be mixed under one title.
    const isLargest = Number(question!.answer) === Math.max(...question!.topic.split(',').map(Number));
    return isLargest ? '哪个数最大？写在方框里。' : '哪个数最小？写在方框里。';
  },
  isApart: true,
  make: ({ topic, answer }) => asked(`${topic.replaceAll(',', '，')}：?`, answer),
};

/** Some numbers are written in figures, others in words. */
function readOrWrite({ topic, answer }: Question): Exercise {
  const figures = answer.replaceAll(',', '');
  // The remainder by three chooses, not chance, so a number is asked the same way each time: 3406
  // is to be written in figures, 3405 in words. The words go on a ruled line that is longer for a
  // longer reading.
  if (Number(figures) % 3 > 0) return asked(`${topic}写作?`, figures);
  return {
    lines: [[...line(`${figures}读作`), ruled(22 + 14 * topic.length)]],
    solved: `${figures}读作${topic}`,
  };
}

/** A character of the rhyme is missing, and below it the whole product. */
function rhyme({ topic }: Question): Exercise {
  // The topic has the factors, then the rhyme with a question mark for the missing character. That
  // character gets a ruled line and no box; the box and the solved text belong to the product.
  const [factors = '', words = ''] = topic.split(',');
  const [before = '', after = ''] = words.split('?');
  const product = asked(`${factors}=?`, `${evaluate(factors)}`);
  return { ...product, lines: [[...line(before), ruled(30), ...line(after)], ...product.lines] };
}

const story: Form = {
  title: '读一读，列式算一算。',
  // The ruled line for the child's own formula stands below the story and has no answer to
  // compare; the formula appears in the thought.
  make: ({ topic, answer }) => {
    const told = asked(topic, answer);
    const thought = asShown(`列式：${formulaOfStory(topic)}=${answer}。`);
    return { ...told, lines: [told.lines[0]!, [...line('列式：'), ruled(190)]], thought };
  },
  most: 10,
};

/**
 * For forms that need no more than a title and a make.
 */
const think = (title: string, make: Form['make']): Form => ({ title, make });

/** Questions that are lines of numbers, signs and words. */
export const formulas: Forms = {
  ...forTypes([1, 43, 80, 97, 107, 109, 123], sums),
  34: sameNumber,
  35: factors,
  114: { ...sums, fits: hasOneBlank },
  86: { ...sums, make: ({ topic, answer }) => sum(topic.replaceAll(',', ''), answer) },
  ...forTypes([2, 4, 6, 45, 115, 119], signs),
  ...forTypes([81, 108], plusOrMinus),
  3: { title: '写出中间的数。', make: ({ topic, answer }) => asked(topic, answer) },
  ...forTypes([19, 70, 106], rows),
  ...forTypes([64, 118], outermost),
  18: { title: '想一想，填一填。', make: placeValues },
  21: {
    // Every question must begin with a subtraction for the title that names it; a mixed section
    // gets the general one.
    title: (questions) =>
      questions.every(({ topic }) => /^\d+-/.test(topic)) ? '想加法，算减法。' : '看第一道算式，想第二道。',
    make: ({ topic, answer }) => {
      // The sum that is already known stands second in the topic but is printed first, because the
      // other follows from it. Within this function asked is a text and hides the helper of that
      // name.
      const [asked = '', known = ''] = topic.split(',');
      return thinking([
        [known, ''],
        [asked, answer],
      ]);
    },
  },
  22: think('先凑成10，再算得数。', upToTen),
  23: think('先用10去减，再加上剩下的。', fromTen),
  89: think('先减到10，再减剩下的。', downToTen),
  90: think('分两步算，第一步的得数接着用。', inTwoSteps),
  36: { title: '背一背口诀，填一填。', make: rhyme },
  37: think('先加一加，再看是几个几，写成乘法。', ({ topic, answer }) => {
    const [sum = '', product = ''] = topic.split(',');
    // Each way starts with the sum and goes on with the factors: "12,3,4|12,4,3" gives 12 for the
    // first line and "3,4|4,3" for the second, so both orders count.
    const ways = answer.split('|').map((way) => way.split(','));
    const rest = ways.map((way) => way.slice(1).join()).join('|');
    return thinking([
      [sum, ways[0]![0]!],
      [product, rest],
    ]);
  }),
  44: {
    title: '读一读，写得数。',
    make: ({ topic, answer }) => {
      const formula = formulaOfSentence(topic);
      // Where the sentence yields no formula there is no thought either.
      const thought = formula && asShown(`${formula}=${answer}。`);
      return { ...asked(topic, answer), thought };
    },
  },
  46: { title: '写出商和余数。', make: ({ topic, answer }) => asked(topic, answer) },
  47: { title: '读一读，写一写。', make: readOrWrite },
  49: { title: '一步一步算，写下来。', make: stepByStep, most: 18 },
  54: {
    title: '读一读，写分数。',
    make: ({ topic, answer }) => {
      // "3/4,?/?" has the fraction to be read out, then the blanks in which it is written.
      const [fraction = '', blank = ''] = topic.split(',');
      return asked(`${fractionOf(fraction)}写作${blank}`, answer, true);
    },
  },
  55: {
    title: '想一想，写分数。',
    make: ({ topic, answer }) => {
      const [count, unit = '', blank] = topic.split(',');
      // With both numbers open, equal fractions count too: three times 1/4 may be 3/4 or 6/8. With
      // one of them printed, the given answer stands.
      const ways = blank === '?/?' ? equalFractions(Number(count), numbersOf(unit)[1]!) : answer;
      return asked(`${count}个${unit}是${blank}`, ways, true);
    },
  },
  56: {
    title: '比一比，在方框里填上>、<或=。',
    // The comma between the two fractions becomes the box for the sign: "1/2,1/3" is printed as
    // 1/2?1/3.
    make: ({ topic, answer }) => asked(topic.replace(',', '?'), answer, true),
  },
  57: { title: '算一算，填一填。', make: fractionSum },
  85: story,
};

/*
 * Turns questions with something to look at into exercises for paper: a drawing, lines to fill in
 * and the solved text. The makers cut the topic or the answer into numbers and build a drawing
 * from the counting helpers. Two wrappers shape the result: pictured where the blank stands in a
 * line of text, only where the child writes, circles or links in the drawing itself. The table at
 * the end ties question types to titles and makers. No state is kept between questions, and what
 * thingFor picks follows from the topic alone.
 */
import type { Question } from '#curriculum/question';
import {
  array,
  blocks,
  bond,
  boxed,
  counter,
  group,
  leaving,
  numberLine,
  parts,
  tenFrames,
} from '../paper/counting.ts';
import { below, beside, type Drawing, disc, INK, inRows, shape, space, words } from '../paper/drawing.ts';
import { answersOf, blank } from '../paper/formula.ts';
import { type Thing, thing, things } from '../paper/things.ts';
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
  UNTOLD,
} from './form.ts';

const THING = 17;

/** The same question always counts the same things. */
const thingFor = ({ topic }: Question): Thing =>
  things[[...topic].reduce((sum, one) => sum + one.charCodeAt(0), 0) % things.length]!;

/**
 * The blank is in the text here: asked supplies the lines and the solved text, and the picture
 * just shows what the text is about.
 */
const pictured = (picture: Drawing, text: string, answer: string): Exercise => ({
  picture,
  ...asked(text, answer),
});

/**
 * Without lines the right answer is nowhere but in solved, so it has to be passed in ready to
 * print.
 */
const only = (picture: Drawing, solved: string): Exercise => ({ picture, lines: [], solved });

/**
 * There are just two widths, so that cards side by side look alike; the height grows with its
 * content. A drawing of 51 by 40 gets a card of 80 by 52, one of 30 by 20 gets 58 by 44.
 */
const card = (inside: Drawing) =>
  boxed(inside, inside.width > 50 ? 80 : 58, Math.max(44, inside.height + 12));

/**
 * The largest count sets the layout for all cards of one call: 2 and 7 are both grouped with 5, 2
 * and 6 with 3. Cards to be compared must therefore come from the same call.
 */
const cards = (counts: readonly number[], name: Thing, size = 13) =>
  counts.map((count) => card(group(count, name, size, Math.max(...counts) > 6 ? 5 : 3)));

/** A whole and its parts, "5-2-?"; known ones as numbers or as things. */
function bondOf(text: string, answer: string, name?: Thing): Drawing {
  const [all = 0] = numbersOf(text);
  // Nothing and all are parts as well.
  const open = /^\d+-\?-\?$/.test(text) ? everyWay(answer, [`0,${all}`, `${all},0`]) : answer;
  // Holds one entry for each "?", from left to right, and next steps through them while the parts
  // are drawn. In "5-2-?" the third part takes the first entry. A text without "?" reads none, so
  // its answer may be empty.
  const ways = answersOf(open);
  let next = 0;
  const [whole, first, second] = text.split('-').map((part) => {
    if (part === '?') return blank(ways[next++]!);
    if (name) return boxed(group(Number(part), name, 11), 68, 30, INK);
    return boxed(words(part, SIZE), 46, 26, INK);
  });
  return bond(whole!, first!, second!);
}

/** "5-2-3": the whole first. */
const bondTold = (bond: string) => {
  const [whole, first, second] = bond.split('-');
  // Expects a bond without blanks: "5-2-3" becomes "5=2+3", and the thought says that 5 splits
  // into 2 and 3.
  return { solved: `${whole}=${first}+${second}`, thought: `${whole}可以分成${first}和${second}。` };
};

/**
 * The blanks are filled before bondTold cuts the bond up, so "5-2-?" with 3 is told as "5-2-3".
 */
const onlyBond = (drawing: Drawing, text: string, answer: string): Exercise => ({
  picture: drawing,
  lines: [],
  ...bondTold(solved(text, answer)),
});

const bonds = (pictures: boolean): Form => ({
  title: '想一想分与合，在方框里填数。',
  make: (question) => {
    // Only what stands before the first comma is the bond; anything behind it is left out of the
    // drawing and of the solved text.
    const text = question.topic.split(',')[0]!;
    // Without a name bondOf prints the known parts as numbers.
    const name = pictures ? thingFor(question) : undefined;
    return onlyBond(bondOf(text, question.answer, name), text, question.answer);
  },
});

/** The bond in an equation: "3+?=7", "7=3+?". */
function bondOfEquation(question: Question): Exercise {
  const sides = formulaOf(question).split('=');
  // The side with the plus holds the parts, wherever it stands. "3+?=7" and "7=3+?" both give
  // "3+?" and "7", and so the bond "7-3-?".
  const [sum, whole] = sides[0]!.includes('+') ? sides : sides.toReversed();
  const text = `${whole}-${sum!.replace('+', '-')}`;
  return onlyBond(bondOf(text, question.answer), text, question.answer);
}

const counted: Form = {
  title: '数一数，在方框里写数。',
  // The answer is what gets drawn; the topic only decides which kind of thing it is.
  make: (question) =>
    pictured(group(Number(question.answer), thingFor(question), THING), '?', question.answer),
};

/** Several kinds, mixed; each is counted by itself. */
function sorted(question: Question): Exercise {
  const counts = question.answer.split(',').map(Number);
  const start = things.indexOf(thingFor(question));
  // The kinds are neighbours in things, going on from its start when the end is reached. They
  // differ as long as there are no more counts than things.
  const names = counts.map((_, i) => things[(start + i) % things.length]!);
  return mixed(counts, names, question);
}

function mixed(counts: readonly number[], names: readonly Thing[], question: Question): Exercise {
  // Each kind is spread evenly between 0 and 1, and sorting by place mixes them. Counts of 3 and 2
  // stand at 1/6, 1/2, 5/6 and at 1/4, 3/4, which gives the order A B A B A.
  const all = counts.flatMap((count, i) =>
    Array.from({ length: count }, (_, j) => ({ name: names[i]!, at: (j + 0.5) / count })),
  );
  const inTurn = all.sort((a, b) => a.at - b.at).map(({ name }) => thing(name, THING));
  const rows = inRows(inTurn, inTurn.length > 12 ? 3 : 2, 5);
  // There is a box for each number in the answer, not for each kind drawn. A kind that the answer
  // leaves out is only there to be passed over.
  const answers = question.answer
    .split(',')
    .map((answer, i) => beside([thing(names[i]!, 15), blank([answer])], 5));
  return only(below([rows, beside(answers, 14)], 9, 'middle'), question.answer);
}

const comparing = (left: Drawing, right: Drawing, sign: string, solved: string): Exercise =>
  only(beside([left, blank([sign]), right], 7), solved);

/** Two groups with their numbers below, one of them missing. */
function numbered(question: Question): Exercise {
  const known = question.topic.split(',');
  // The missing number is taken from the answer, so its group is drawn like the others and only
  // the box below it stays empty.
  const counts = known.map((n) => Number(n === '?' ? question.answer : n));
  const columns = cards(counts, thingFor(question)).map((picture, i) =>
    below(
      [picture, known[i] === '?' ? blank([question.answer]) : boxed(words(known[i]!, SIZE), 46, 26, INK)],
      6,
      'middle',
    ),
  );
  return only(beside(columns, 10), question.answer);
}

/** Groups of one more each; the missing one is a number to write. */
function growing(question: Question): Exercise {
  // Unlike in numbered, the missing group is not drawn: the blank takes the place of its card.
  // Each card is made by itself, so its layout depends on its own count.
  const pictures = question.topic
    .split(',')
    .map((n) => (n === '?' ? blank([question.answer]) : cards([Number(n)], thingFor(question))[0]!));
  return only(beside(pictures, 6), question.answer);
}

/** Things above a formula: some come, some go, or one group is still to be found. */
function pictureSum(question: Question): Exercise {
  const formula = formulaOf(question);
  const name = thingFor(question);
  // The formula is filled in first, so the missing number is known here too: "3+?=5" with 2 gives
  // 3, 2 and 5.
  const [a = 0, b = 0, whole = 0] = numbersOf(solved(formula, question.answer));
  if (formula.includes('-')) return pictured(leaving(a, b, name, THING), formula, question.answer);
  // Here the formula still has its "?", and the places match a, b and whole. That tells which of
  // the three must not be given away by the drawing.
  const groups = formula.match(/\d+|\?/g)!;
  const isWhole = groups[2] === '?';
  const [first, second] = [a, b].map((count, i) =>
    groups[i] === '?' ? boxed(space(1, 1), 54, 44) : cards([count], name, 12)[0]!,
  );
  const sign = (text: string) => words(text, 14);
  // If the whole is asked for, two groups are enough. Otherwise the whole is drawn behind the
  // equals sign, and an empty box stands for the missing group.
  const picture = isWhole
    ? beside([first!, second!], 8)
    : beside([first!, sign('+'), second!, sign('='), cards([whole], name, 12)[0]!], 3);
  return pictured(picture, formula, question.answer);
}

/** Two rows whose things belong together by their number. */
const linking = (withNumbers: boolean): Form => ({
  title: withNumbers ? '数一数，和数字连一连。' : '数一数，一样多的连一连。',
  make: (question) => {
    // The topic has the upper row before the bar and the lower row behind it, as in "3,5|5,3".
    const [top = [], low = []] = question.topic.split('|').map(numbersOf);
    const name = thingFor(question);
    // Another kind for the lower row, so that a pair is found by its number and not by its look.
    const other = things[(things.indexOf(name) + 3) % things.length]!;
    const dot = shape(4, 4, disc(2, 2, 2), { fill: INK });
    const upper = top.map((n) => below([cards([n], name)[0]!, dot], 4, 'middle'));
    const lower = low.map((n) =>
      below([dot, withNumbers ? boxed(words(`${n}`, 20), 54, 34) : cards([n], other)[0]!], 4, 'middle'),
    );
    const row = (drawings: Drawing[]) => beside(drawings, 16);
    // The dots of the two rows face each other across a gap of 34, where the lines are drawn.
    // UNTOLD stands where other forms pass their right answer.
    return only(below([row(upper), space(0, 34), row(lower)], 0, 'middle'), UNTOLD);
  },
});

/** The group that is to be circled stands among others. */
const circling = (shown: (count: string, name: Thing) => Drawing, title: string): Form => ({
  title,
  make: (question) => {
    const name = thingFor(question);
    // All groups come from one call, so the layout does not give away which one is right.
    const groups = cards(question.topic.split('|').map(Number), name, 19);
    return only(beside([shown(question.answer, name), space(10), ...groups], 14), question.answer);
  },
});

const moreOrFewer: Form = {
  // The right answer decides the heading: with counts of 3 and 5, an answer of 5 asks for more and
  // 3 for fewer. Only the first question is looked at, so all questions under one heading must ask
  // for the same.
  title: ([question]) => {
    const [counts = ''] = question!.topic.split('|');
    const isMore = Number(question!.answer) === Math.max(...numbersOf(counts));
    return isMore ? '数一数，圈出多的一组。' : '数一数，圈出少的一组。';
  },
  isApart: true,
  make: (question) => {
    const name = thingFor(question);
    return only(beside(cards(numbersOf(formulaOf(question)), name), 14), question.answer);
  },
};

/**
 * The keys are names as they stand in the sentence of howManyMore; a name without an entry is
 * drawn as a star.
 */
const shells: Record<string, Thing> = { 鱼: 'fish', 水母: 'jellyfish', 贝壳: 'shell' };

/** "鱼比水母少?个,3*2|3*3" */
function howManyMore({ topic, answer }: Question): Exercise {
  const [sentence = '', layout = ''] = topic.split(',');
  // What stands before 多 or 少 is cut at 比, which leaves the two names. A name must not contain any
  // of these characters itself.
  const [first = '', second = ''] = sentence.split(/多|少/)[0]!.split('比');
  const [one, other] = layout.split('|').map(numbersOf);
  const picture = beside(
    [first, second].map((name, i) => {
      const [rows = 1, columns = 1] = (i === 0 ? one : other)!;
      return array(rows, columns, shells[name] ?? 'star', 12);
    }),
    22,
  );
  // The larger count goes first, whichever is named first: 3*2 and 3*3 make 6 and 9, told as
  // "9-6=3".
  const counts = [one, other].map((sides) => sides!.reduce((a, b) => a * b)).sort((a, b) => b - a);
  return { ...pictured(picture, sentence, answer), thought: `${counts.join('-')}=${answer}。` };
}

/** "30/6=?,6*30": so many things, so many to a part. */
function sharing(question: Question): Exercise {
  const [formula = '', layout = ''] = question.topic.split(',');
  const [each = 1, total = 1] = numbersOf(layout);
  const rest = formula.includes('……') ? '……?' : '';
  // The answer is worked out from the layout, not taken from the question, because the printed
  // formula divides by the size of a part. "6*30" gives 30/6 and 5; with a remainder asked for,
  // "4*30" gives "7,2".
  const answer = [Math.floor(total / each), ...(rest ? [total % each] : [])].join();
  return pictured(group(total, thingFor(question), 11, 10), `${total}/${each}=?${rest}`, answer);
}

function jumping({ topic, answer }: Question): Exercise {
  // Signs stay with their numbers: "8+5-3=?" is a start of 8 and jumps of 5 and -3. A number
  // behind the equals sign would count as another jump.
  const [start = 0, ...jumps] = topic.match(/[+-]?\d+/g)!.map(Number);
  let at = start;
  // The place is carried from jump to jump, so they must be told in order: from 8 to 13, then back
  // to 10.
  const told = jumps.map((jump) => {
    at += jump;
    return `往${jump > 0 ? '前' : '回'}跳${Math.abs(jump)}格到${at}`;
  });
  const thought = `从${start}${told.join('，再')}。`;
  return { ...pictured(numberLine(start, jumps, 130), topic, answer), thought };
}

/** Questions with something to count or to look at. */
export const pictures: Forms = {
  ...forTypes([8, 9], bonds(false)),
  ...forTypes([10, 11, 12, 13], bonds(true)),
  ...forTypes([14, 15], {
    title: '看分合图，写得数。',
    make: ({ topic, answer }) => {
      const [formula = '', parts = ''] = topic.split(',');
      // These bonds have no blanks, hence the empty answer. Of bondTold only the thought is kept,
      // as the solved text belongs to the formula.
      return { ...pictured(bondOf(parts, ''), formula, answer), thought: bondTold(parts).thought };
    },
  }),
  ...forTypes([78, 79], { title: '想一想分与合，在方框里填数。', make: bondOfEquation }),
  16: {
    title: '一条是十个，一共有多少个？',
    make: ({ answer }) => pictured(blocks(Number(answer)), '?', answer),
  },
  17: {
    title: '几个十和几个一，合起来是多少？',
    make: ({ answer }) => pictured(blocks(Number(answer)), '?', answer),
  },
  ...forTypes([82, 122], {
    title: '看计数器，写数。',
    make: ({ answer }) => pictured(counter(Number(answer)), '?', answer),
  }),
  83: {
    title: '看计数器，在方框里填上>、<或=。',
    make: ({ topic, answer }) => {
      const [left = 0, right = 0] = numbersOf(topic);
      return comparing(counter(left), counter(right), answer, solved(topic, answer));
    },
  },
  20: { title: '看数线跳一跳，写得数。', make: jumping },
  29: {
    title: '横着看，竖着看，写出两道乘法。',
    make: ({ topic, answer }) => {
      const [formulas = '', layout = ''] = topic.split(',');
      const [rows = 1, columns = 1] = numbersOf(layout);
      // The cut takes the first formula's question mark with it: "3*4=?+4*3=?" leaves "3*4=" and
      // "4*3=?". So it is put back below. Both have the same product, and the first answer serves
      // for both.
      const [first = '', second = ''] = formulas.split('?+');
      const value = answer.split(',')[0]!;
      return {
        picture: array(rows, columns, 'star'),
        lines: [line(`${first}?`, value), line(second, value)],
        solved: solved(second, value),
      };
    },
  },
  30: { title: '看图比一比。', make: howManyMore },
  32: {
    title: '一行几个，有几行？看图写乘法。',
    make: ({ topic, answer }) => {
      const [formula = '', layout = ''] = topic.split(',');
      const [rows = 1, columns = 1] = numbersOf(layout);
      return pictured(array(rows, columns, 'flower', 11), formula, answer);
    },
  },
  33: {
    title: '看图算一算，再多一行是多少？',
    make: ({ answer, topic }) => {
      // Only the layout behind the comma is used, so it has to be there. For "3*4" with the
      // answers 12 and 16 the lines ask 3*4 and 4*4, and the thought adds one row: 12+4=16.
      const [rows = 1, columns = 1] = numbersOf(topic.split(',')[1]!);
      const [now = '', more = ''] = answer.split(',');
      return {
        picture: array(rows, columns, 'apple', 12),
        lines: [line(`${rows}*${columns}=?`, now), line(`${rows + 1}*${columns}=?`, more)],
        solved: `${rows + 1}*${columns}=${more}`,
        thought: `${rows}×${columns}=${now}，再多一行是${now}+${columns}=${more}。`,
      };
    },
  },
  41: { title: '圈一圈，分一分。', make: sharing },
  53: {
    title: '涂色部分是几分之几？',
    make: ({ topic, answer }) => {
      const [shaded = '', blank = ''] = topic.split(',');
      const [taken = 1, all = 1] = numbersOf(shaded);
      // The fraction is drawn by asked, then moved beside the picture, and its lines are dropped.
      // If both numbers are missing, equal fractions count as well; otherwise only the given
      // answer does. In here blank is a text and hides the imported function.
      const told = asked(blank, blank === '?/?' ? equalFractions(taken, all) : answer, true);
      return { ...only(beside([parts(taken, all), told.lines[0]![0]!.drawing], 12), shaded) };
    },
  },
  58: linking(false),
  59: linking(true),
  60: circling((count) => boxed(words(count, 26), 56, 56, INK), '看数字，圈出正好这么多的一组。'),
  61: circling((count, name) => {
    const other = things[(things.indexOf(name) + 3) % things.length]!;
    return boxed(group(Number(count), other, 18, 3), 88, 56, INK);
  }, '圈出和左边一样多的一组。'),
  ...forTypes([62, 66, 95], counted),
  63: moreOrFewer,
  67: { title: '分开数一数，每种有几个？', make: sorted },
  68: { title: '数一数，方框里该是几？', make: growing },
  69: { title: '数一数，在方框里写数。', make: numbered },
  71: {
    title: '数一数，在方框里填上>、<或=。',
    make: (question) => {
      // Both groups are drawn in one call and share their layout, so that neither looks larger for
      // being spread out differently.
      const [left, right] = cards(numbersOf(formulaOf(question)), thingFor(question));
      return comparing(left!, right!, question.answer, solved(formulaOf(question), question.answer));
    },
  },
  72: {
    title: '数一数，在方框里填上>、<或=。',
    make: (question) => {
      const [count = 0, number = 0] = numbersOf(formulaOf(question));
      const [left] = cards([count], thingFor(question));
      const right = boxed(words(`${number}`, 20), 44, 44);
      return comparing(left!, right, question.answer, solved(formulaOf(question), question.answer));
    },
  },
  73: {
    title: '看仔细，只数和它一样的。',
    make: (question) => {
      const name = thingFor(question);
      const other = things[(things.indexOf(name) + 2) % things.length]!;
      // Three things of another kind are mixed in. The answer is a single number, so mixed draws a
      // box for the first kind only.
      return mixed([Number(question.answer), 3], [name, other], question);
    },
  },
  ...forTypes([74, 75, 77], { title: '看图，把算式填完整。', make: pictureSum, fits: hasOneBlank }),
  88: {
    title: '先放满十格，再写得数。',
    make: ({ topic, answer }) => {
      const [a = 0, b = 0] = numbersOf(topic);
      // The larger number goes into the frames first, so less is needed to fill up ten; the
      // formula keeps its own order. 5+8 is drawn as 8 and 5.
      return pictured(a >= b ? tenFrames(a, b) : tenFrames(b, a), topic, answer);
    },
  },
};

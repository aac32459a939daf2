import { cardsWithLayout, oneCardFits, upToTen } from '../../checkers/counting.ts';
import { cards } from '../../making/cards.ts';
import { type Bounds, rising } from '../../making/draws.ts';
import { places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { closeness, closenessOfPictures } from '../efforts.ts';
import type { Entries } from '../entry.ts';
import { answered } from '../gists.ts';

/** Which card, plate or bag has as many? */
export const choosing = {
  /** The numeral is shown, the cards hold pictures. */
  60: {
    form: '数一数',
    seconds: 12,
    name: '看数找图',
    title: '看看数字，哪一组正好这么多？',
    numbers: { terms: 3 },
    make: chooseCount,
    check: oneCardFits(4),
    gist: answered,
    effort: closeness,
  },

  /** Pictures are shown, the cards hold pictures. */
  61: {
    form: '数一数',
    seconds: 12,
    name: '找一样多',
    title: '哪一组和上面一样多？',
    numbers: { terms: 3 },
    make: chooseCount,
    check: oneCardFits(4),
    gist: answered,
    effort: closeness,
  },

  /** Pictures are shown, the cards hold numerals. */
  62: {
    form: '数一数',
    seconds: 12,
    name: '看图找数',
    title: '数一数，是数字几？',
    numbers: { terms: 3 },
    make: chooseWithLayout,
    check: cardsWithLayout,
    gist: answered,
    effort: closenessOfPictures,
  },

  /** The flying saucer shows the numeral, the cards hold beans. */
  93: {
    form: '数一数',
    seconds: 15,
    name: '飞碟运绿豆',
    title: '飞碟要几颗绿豆？点一点。',
    numbers: { terms: 3 },
    make: chooseCount,
    check: oneCardFits(4),
    gist: answered,
    effort: closeness,
  },

  /** Pictures are shown, the cards hold pictures. */
  94: {
    form: '数一数',
    seconds: 12,
    name: '一样多是哪组',
    title: '数一数，哪一组和它一样多？',
    numbers: { terms: 3 },
    make: chooseCount,
    check: oneCardFits(4),
    gist: answered,
    effort: closeness,
  },

  /** Pictures are shown, the cards hold numerals. */
  95: {
    form: '数一数',
    seconds: 12,
    name: '数一数选数字',
    title: '数一数，选出正确的数字。',
    numbers: { terms: 3 },
    make: chooseWithLayout,
    check: cardsWithLayout,
    gist: answered,
    effort: closenessOfPictures,
  },

  /** "3|5|4": which plate has as many as the guest wants? `terms` 2-3 plates. */
  98: {
    form: '数一数',
    seconds: 18,
    name: '餐厅上菜',
    title: '客人想要几个？端给他一样多的。',
    target: '客人排队啦，给每位客人端上一样多的点心！',
    numbers: { min: 1, max: 10, terms: 3 },
    make: pickOne,
    check: oneCardFits(3),
    gist: answered,
    effort: closeness,
  },

  /** "4|6|5": which seed bag fits the field? `terms` 2-3 bags. */
  101: {
    form: '数一数',
    seconds: 25,
    name: '选种子袋',
    title: '田里有几格？选对种子袋。',
    target: '数一数田里有几格，选对种子就能丰收！',
    numbers: { min: 1, max: 10, terms: 3 },
    make: pickOne,
    check: oneCardFits(3),
    gist: answered,
    effort: closeness,
  },

  /** "2|3|5": how many animals? `terms` 2-5 number cards. */
  103: {
    form: '数一数',
    seconds: 20,
    name: '小动物进圈',
    title: '数一数，来了几只小动物？',
    target: '小动物跑来啦，数一数有几只！',
    numbers: { min: 1, max: 10, terms: 3 },
    make: (numbers, random, progress) => pickOne(numbers, random, progress, 5),
    check: oneCardFits(5),
    gist: answered,
    effort: closeness,
  },

  /** "6": the field has six plots, bags 1 to 10 lie below. */
  102: {
    form: '数一数',
    seconds: 25,
    name: '十袋种子选一袋',
    title: '田里有几格？从一到十里找一找。',
    target: '十袋种子里，哪一袋正好种满田？',
    numbers: { min: 1, max: 10 },
    make: countOnly,
    check: upToTen,
    gist: answered,
  },

  /** "7": seven animals, cards 1 to 10 lie below. */
  104: {
    form: '数一数',
    seconds: 20,
    name: '数动物找数字',
    title: '数一数，来了几只？从一到十里找一找。',
    target: '小动物跑来啦，帮它们找到正确的数字！',
    numbers: { min: 1, max: 10 },
    make: countOnly,
    check: upToTen,
    gist: answered,
  },
} satisfies Entries;

/** 3|5|4 → 5: `terms` cards, one with the number that is shown. */
function chooseCount(bounds: Bounds, random: Random, progress: number): Question {
  const { min, max, terms } = bounds;
  const answer = rising(min, max, random, progress);
  // Any rank among the cards that the bounds leave room for.
  const others = terms - 1;
  const below = random.int(Math.max(0, others - (max - answer)), Math.min(others, answer - min));
  return { topic: cards(answer, terms, bounds, random, [], below).join('|'), answer: `${answer}` };
}

/** 3|5|4|0 → 5: the last field is the `layout` of the pictures: 0 scattered (up to 10), 1 in rows. */
function chooseWithLayout(bounds: Bounds, random: Random, progress: number): Question {
  const { layout = 0, max } = bounds;
  const { topic, answer } = chooseCount(
    { ...bounds, max: layout === 0 ? Math.min(max, 10) : max },
    random,
    progress,
  );
  return { topic: `${topic}|${layout}`, answer };
}

function pickOne(numbers: Bounds, random: Random, progress: number, most = 3): Question {
  return chooseCount({ ...within(numbers, 1, 10), terms: places(numbers, 2, most) }, random, progress);
}

function countOnly(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max } = within(numbers, 1, 10);
  const count = `${rising(min, max, random, progress)}`;
  return { topic: count, answer: count };
}

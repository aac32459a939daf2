/*
 * Writes the right answer to a solved exercise and, below it, a short way to get there. The solved
 * text is matched against one pattern after another: fractions, a single operation, a division
 * with remainder, two operations in a row, a comparison. The first that fits picks the sentence,
 * and its numbers are put in. An empty string means that there is no short way, and then the
 * answer stands alone.
 */
import { asTyped, evaluate } from '#curriculum/checkers/reading';
import { rhymeOf } from '#curriculum/making/chinese';
import { asShown } from '#curriculum/making/screens';

const ones = (n: number) => n % 10;
/**
 * All but the last digit, not just the tens: 345 gives 340.
 */
const tens = (n: number) => n - ones(n);

/**
 * A plain 0 counts as one zero.
 */
const zerosOf = (n: number) => /0*$/.exec(`${n}`)![0].length;
const withoutZeros = (n: number, zeros = zerosOf(n)) => n / 10 ** zeros;

/** 32+7: first its ones, then the tens; 30+7 needs no steps. */
const addTens = (n: number, step: string, first: number, result: number) =>
  n > 10 && ones(n) > 0 ? `先算${step}=${first}，再加${tens(n)}得${result}。` : '';

/** 700-200: hundreds are counted like ones. */
function countUnits(a: number, word: string, b: number, result: number): string {
  // The shared zeros set the unit, so that both numbers stay whole: 1200 and 30 are counted as 120
  // and 3 tens. The list of units ends at 万, hence at most 4. Callers come here only when both
  // numbers end in 0, so the empty first unit is not used.
  const zeros = Math.min(zerosOf(a), zerosOf(b), 4);
  const counted = (n: number) => `${withoutZeros(n, zeros)}个${' 十百千万'[zeros]}`;
  return `${counted(a)}${word}${counted(b)}是${counted(result)}，就是${result}。`;
}

/** How a child can think: through ten, tens before ones, by the rhyme of the tables. */
const thoughts: Record<string, (a: number, b: number, result: number) => string> = {
  '+': (a, b, result) => {
    const [large, small] = a < b ? [b, a] : [a, b];
    const missing = 10 - ones(large);
    // Through the next ten: for 28+5, 2 are missing, so 5 is split into 2 and 3, then 28+2=30 and
    // 30+3=33.
    if (small < 10 && small > missing)
      return `先把${small}分成${missing}和${small - missing}，${large}加${missing}得${large + missing}，再加${small - missing}得${result}。`;
    if (small < 10) return addTens(large, `${ones(large)}+${small}`, ones(large) + small, result);
    // From here on both numbers have at least two digits. 34+25 goes by 34+20=54, then 5 more.
    if (ones(b) > 0) return `先算${a}+${tens(b)}=${a + tens(b)}，再加${ones(b)}得${result}。`;
    if (ones(a) > 0) return `先算${tens(a)}+${b}=${tens(a) + b}，再加${ones(a)}得${result}。`;
    return countUnits(a, '加', b, result);
  },
  '-': (a, b, result) => {
    // Taking from ten: 43-8 is 10-8=2, then the other 33 make 35.
    if (a > 10 && b < 10 && ones(a) < b) return `先用10减${b}得${10 - b}，再加${a - 10}得${result}。`;
    if (b < 10) return addTens(a, `${ones(a)}-${b}`, ones(a) - b, result);
    if (ones(b) > 0) return `先算${a}-${tens(b)}=${a - tens(b)}，再减${ones(b)}得${result}。`;
    // The ones of b are 0 here, so those of a can wait: 58-30 is 50-30=20, then 8 more.
    if (ones(a) > 0) return `先算${tens(a)}-${b}=${tens(a) - b}，再加${ones(a)}得${result}。`;
    return countUnits(a, '减', b, result);
  },
  '*': (a, b, result) => {
    const [large, small] = a < b ? [b, a] : [a, b];
    // Must come before the zeros are counted, as 0 would count as a number ending in one.
    if (small === 0) return '0乘几都得0。';
    if (large < 10) return `想口诀：${rhymeOf(a, b)}。`;
    const zeros = zerosOf(a) + zerosOf(b);
    if (zeros > 0) {
      const [first, second] = [withoutZeros(a), withoutZeros(b)];
      // Only the zeros of the factors are added: 20*5 is 2×5=10 and one 0, which makes 100.
      return `先算${first}×${second}=${first * second}，再添${zeros}个0得${result}。`;
    }
    if (small > 9) return '';
    const [most, rest] = [tens(large), ones(large)];
    return `先算${most}×${small}=${most * small}，再算${rest}×${small}=${rest * small}，加起来得${result}。`;
  },
  '/': (a, b, result) => {
    if (result === 0) return '';
    if (Math.max(b, result) < 10) return `${b}乘几得${a}？想口诀：${rhymeOf(b, result)}。`;
    const zeros = zerosOf(result);
    // The division leaves no remainder, so a ends in at least as many zeros as the result: 600/3
    // is 6÷3=2 and two zeros.
    if (zeros > 0)
      return `先算${withoutZeros(a, zeros)}÷${b}=${withoutZeros(result, zeros)}，再添${zeros}个0得${result}。`;
    const [most, rest] = [tens(a), ones(a)];
    // Splitting helps only if the tens can be divided by themselves: 69/3 is 20 and 3, but 52/4
    // gets no thought.
    if (rest === 0 || most % b > 0) return '';
    return `先算${most}÷${b}=${most / b}，再算${rest}÷${b}=${rest / b}，加起来得${result}。`;
  },
};

/** 12+4*3: times and by come first. */
function inTurn(formula: string, result: string): string {
  const [, a, first, b, second, c] = /^(\d+)([-+*/])(\d+)([-+*/])(\d+)$/.exec(formula)!;
  // The second operation goes first only if it is times or by and the first is not; otherwise it
  // goes from left to right. 12+4*3 is 4*3=12, then 12+12.
  const isLater = '+-'.includes(first!) && '*/'.includes(second!);
  const step = isLater ? `${b}${second}${c}` : `${a}${first}${b}`;
  const rest = isLater ? `${a}${first}${evaluate(step)}` : `${evaluate(step)}${second}${c}`;
  return asShown(`先算${step}=${evaluate(step)}，再算${rest}=${result}。`);
}

const BETWEEN: Record<string, string> = { '<': '小于', '>': '大于' };

/** "4/5-3/5=1/5": what is no division without remainder is a fraction, and so is all beside it. */
const hasFractions = (solved: string) =>
  !/[*…]/.test(solved) && [...solved.matchAll(/(\d+)\/(\d+)/g)].some(([, a, b]) => Number(a) % Number(b) > 0);

/** With its right answer, as people write it. */
export const written = (solved: string) => (hasFractions(solved) ? solved : asShown(solved));

function thoughtOnFractions(solved: string): string {
  const compared = /^(\d+)\/(\d+)[<>](\d+)\/(\d+)$/.exec(solved);
  if (compared) {
    const [, a, below, b, otherBelow] = compared.map(Number);
    // Only fractions with the same number below or above have a short reason; others get none.
    if (below === otherBelow) return '每份一样大，取的份数多，分数就大。';
    return a === b ? '取的份数一样多，分的份数越多，每份越小。' : '';
  }
  const sum = /^(\d+)(?:\/(\d+))?([-+])(\d+)\/(\d+)=(\d+)\/(\d+)$/.exec(solved);
  if (!sum) return '';
  const [, first, below, operator, second, all, result] = sum;
  if (below) return `分母不变，分子${first}${operator}${second}=${result}。`;
  // Without a number below, the first one is a whole: 1-2/5=3/5 is told as 5/5, then 5-2=3.
  return `把1看成${all}/${all}，分子${all}${operator}${second}=${result}。`;
}

function thoughtOn(solved: string): string {
  // Fractions go first: "3/4>1/4" would also fit the comparison below and be worked out as
  // divisions.
  if (hasFractions(solved)) return thoughtOnFractions(solved);
  const sum = /^(\d+)([-+*/])(\d+)=(\d+)$/.exec(solved);
  if (sum) return thoughts[sum[2]!]!(Number(sum[1]), Number(sum[3]), Number(sum[4]));
  const shared = /^(\d+)\/(\d+)=(\d+)……(\d+)$/.exec(solved);
  if (shared) {
    const [, , by, times, rest] = shared.map(Number);
    return `${by}×${times}=${by! * times!}，还剩${rest}，比${by}小。`;
  }
  // Has to be tried before the comparison, whose pattern also fits "12+4*3=24".
  const chain = /^(\d+(?:[-+*/]\d+){2})=(\d+)$/.exec(solved);
  if (chain) return inTurn(chain[1]!, chain[2]!);
  const compared = /^([\d+*/-]+)([<>=])([\d+*/-]+)$/.exec(solved);
  if (!compared) return '';
  const [left, right] = [evaluate(compared[1]!), evaluate(compared[3]!)];
  // Two plain numbers leave nothing to work out.
  if (!/[-+*/]/.test(solved)) return '';
  if (left === right) return `两边都是${left}。`;
  return `左边是${left}，右边是${right}，${left}${BETWEEN[compared[2]!]}${right}。`;
}

/** The right answer, and a way to it: the sheet's own, or the usual one where there is a short one. */
export function explain(solved: string, thought = thoughtOn(asTyped(solved))): string {
  // An empty thought is filtered out, so no line break is left at the end.
  return [written(solved), thought].filter(Boolean).join('\n');
}

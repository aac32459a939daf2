import { asTyped, evaluate } from '#curriculum/checkers/reading';
import { rhymeOf } from '#curriculum/making/chinese';
import { asShown } from '#curriculum/making/screens';

const ones = (n: number) => n % 10;
const tens = (n: number) => n - ones(n);

/** How a child can think: through ten, tens before ones, by the rhyme of the tables. */
const thoughts: Record<string, (a: number, b: number, result: number) => string> = {
  '+': (a, b, result) => {
    const [large, small] = a < b ? [b, a] : [a, b];
    const missing = 10 - large;
    if (large < 10 && result > 10)
      return `先把${small}分成${missing}和${small - missing}，${large}加${missing}得10，再加${small - missing}得${result}。`;
    if (b > 10 && ones(b) > 0) return `先算${a}+${tens(b)}=${a + tens(b)}，再加${ones(b)}得${result}。`;
    return '';
  },
  '-': (a, b, result) => {
    if (a > 10 && a < 20 && b < 10 && ones(a) < b)
      return `先用10减${b}得${10 - b}，再加${ones(a)}得${result}。`;
    if (b > 10 && ones(b) > 0) return `先算${a}-${tens(b)}=${a - tens(b)}，再减${ones(b)}得${result}。`;
    return '';
  },
  '*': (a, b) => (Math.min(a, b) > 0 && Math.max(a, b) < 10 ? `想口诀：${rhymeOf(a, b)}。` : ''),
  '/': (a, b, result) =>
    result > 0 && Math.max(b, result) < 10 ? `${b}乘几得${a}？想口诀：${rhymeOf(b, result)}。` : '',
};

const BETWEEN: Record<string, string> = { '<': '小于', '>': '大于', '=': '等于' };

function thoughtOn(solved: string): string {
  const sum = /^(\d+)([-+*/])(\d+)=(\d+)$/.exec(solved);
  if (sum) return thoughts[sum[2]!]!(Number(sum[1]), Number(sum[3]), Number(sum[4]));
  const shared = /^(\d+)\/(\d+)=(\d+)……(\d+)$/.exec(solved);
  if (shared) {
    const [, , by, times, rest] = shared.map(Number);
    return `${by}×${times}=${by! * times!}，还剩${rest}，比${by}小。`;
  }
  const compared = /^([\d+*/-]+)([<>=])([\d+*/-]+)$/.exec(solved);
  if (!compared) return '';
  const [left, right] = [evaluate(compared[1]!), evaluate(compared[3]!)];
  return /[-+*/]/.test(solved)
    ? `左边是${left}，右边是${right}，${left}${BETWEEN[compared[2]!]}${right}。`
    : '';
}

/** The right answer, and a way to it where there is a short one. */
export function explain(solved: string): string {
  return [asShown(solved), thoughtOn(asTyped(solved))].filter(Boolean).join('\n');
}

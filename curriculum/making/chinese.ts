const digits = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const units = ['', '十', '百', '千'];

/** A whole number below 100000000 as it is read aloud: 305 → 三百零五, 12 → 十二, 2012 → 二千零一十二. */
export function inChinese(n: number): string {
  if (n === 0) return digits[0]!;
  const high = Math.floor(n / 10000);
  const low = n % 10000;
  const zero = high > 0 && low > 0 && low < 1000 ? digits[0] : '';
  const text = (high > 0 ? `${belowTenThousand(high)}万` : '') + zero + belowTenThousand(low);
  return text.startsWith('一十') ? text.slice(1) : text;
}

/** A line of the multiplication tables as children recite it: 三七二十一, 二三得六, 二五一十. */
export function rhymeOf(a: number, b: number): string {
  const factors = inChinese(Math.min(a, b)) + inChinese(Math.max(a, b));
  const product = a * b === 10 ? '一十' : inChinese(a * b);
  return factors + (a * b < 10 ? '得' : '') + product;
}

/** The address under which the game's voice says a text. */
export function speech(text: string): string {
  return text && `speech:${encodeURIComponent(text)}`;
}

/** The same for a story with a blank: 树上有2只鸟，飞走了?只。 → 树上有两只鸟，飞走了多少只。 Nothing where there are no words. */
export function readOut(story: string): string {
  if (!/\p{Script=Han}/u.test(story)) return '';
  const asked = story.replace('?倍', '几倍').replace('?', '多少');
  return speech(inWords(asked.replace(/(?<!\d)2(?!\d)/g, '两')));
}

const signs: Record<string, string> = {
  '+': '加',
  '-': '减',
  '×': '乘',
  '*': '乘',
  '÷': '除以',
  '/': '除以',
  '=': '等于',
  '<': '小于',
  '>': '大于',
  '……': '余',
};

/** What is counted in pairs and not in twos: 2个 is 两个, but 2年级 二年级. */
const COUNTED = '个只条本支张块朵颗份次组排行盘队种辆人天元倍盒袋位';

/** A text as it is read aloud in class, with its numbers and formulas in words: 9+4=? → 九加四等于几. */
export function inWords(text: string): string {
  return text
    .replace(/\?(?=[-+×*÷/=<>])|(?<=[-+×*÷/=<>])\?/g, '几')
    .replace(/(?<=[\d几])(……|[-+×*÷/=<>])(?=[\d几])/g, (sign) => signs[sign]!)
    .replace(/(\d+)%/g, '百分之$1')
    .replace(/(?<=\d)\.(\d+)/g, (_, part: string) => `点${eachDigit(part)}`)
    .replace(new RegExp(`(?<!\\d)2(?=[${COUNTED}])`, 'g'), '两')
    .replace(/\d+/g, (number) => (number.length > 8 ? eachDigit(number) : inChinese(Number(number))));
}

/** Digit by digit. */
function eachDigit(number: string): string {
  return number.replace(/\d/g, (digit) => digits[Number(digit)]!);
}

function belowTenThousand(n: number): string {
  let text = '';
  for (let place = 0, rest = n; rest > 0; place++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit > 0) text = digits[digit]! + units[place]! + text;
    else if (text !== '' && !text.startsWith(digits[0]!)) text = digits[0]! + text;
  }
  return text;
}

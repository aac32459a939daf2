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
  return speech(inWords(story.replace('?倍', '几倍').replace('?', '多少')));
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

/** A lone 2 before a measure word: 2个 is 两个, but 第2个 第二个, 2年级 二年级 and 2乘3 二乘三. */
const PAIR =
  /(^|[^\d.第])2(?=[个只条本支张块朵颗棵根页层份次遍下步格轮组排行列盘盒袋瓶杯队种辆件把双位人倍元角米克吨升秒天周岁点]|[厘分毫千]米|千克|小时|分(?![之成])|年(?!级))/g;

/** A text as it is read aloud in class, with its numbers and formulas in words: 9+4=? → 九加四等于几. */
export function inWords(text: string): string {
  // No pattern looks back: with one in it, old browsers refuse the whole program.
  return text
    .replace(PAIR, '$1两')
    .replace(/\?(?=[-+×*÷/=<>])/g, '几')
    .replace(/([-+×*÷/=<>])\?/g, '$1几')
    .replace(/([\d几])(……|[-+×*÷/=<>])(?=[\d几])/g, (_, before: string, sign: string) => before + signs[sign])
    .replace(/(\d+)%/g, '百分之$1')
    .replace(/(\d)\.(\d+)/g, (_, whole: string, part: string) => `${whole}点${eachDigit(part)}`)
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

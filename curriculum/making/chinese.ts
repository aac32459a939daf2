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
  const words = story
    .replace('?倍', '几倍')
    .replace('?', '多少')
    .replace(/\d+/g, (n) => (n === '2' ? '两' : inChinese(Number(n))));
  return speech(words);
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

/**
 * Writes out in words how a sum is worked in columns, one function for each kind of calculation.
 * Adding, taking away and multiplying by one digit go from the ones on and hand a carry or a loan
 * to the next place, so the order of the places matters; dividing goes the other way and hands on
 * the rest. PLACES has four names, which bounds the numbers that can be explained place by place.
 */
const PLACES = ['个位', '十位', '百位', '千位'];

/**
 * Ones first, so the index is the place: 352 gives 2, 5, 3.
 */
const digitsOf = (number: number) => [...`${number}`].reverse().map(Number);

/** How a sum in columns goes, from the ones on: a line for each place. */
export function addedInColumns(a: number, b: number): string {
  // The larger number goes on top, so each digit of the lower one has a partner.
  const [upper, lower] = [digitsOf(Math.max(a, b)), digitsOf(Math.min(a, b))];
  let carry = 0;
  const steps = upper.map((digit, i) => {
    // 35+47 gives 7+5=12, write 2 and carry 1, then 4+3+1=8. No carry is left out, but a 0 in the
    // lower number stays as a part. The highest place shows its whole sum, as nothing follows it.
    const parts = [digit, lower[i], carry || undefined].filter((part) => part !== undefined);
    const sum = parts.reduce((x, y) => x + y);
    const isLast = i === upper.length - 1;
    carry = sum > 9 ? 1 : 0;
    const carried = carry > 0 && !isLast ? `，写${sum - 10}进1` : '';
    return parts.length > 1 ? `${PLACES[i]}${parts.join('+')}=${sum}${carried}` : `${PLACES[i]}还是${digit}`;
  });
  return steps.join('\n');
}

/**
 * Expects a to be no smaller than b, since the highest place can't borrow. 52-17: 2-7 isn't
 * enough, so 12-7=5, then 5-1-1=3.
 */
export function takenInColumns(a: number, b: number): string {
  const lower = digitsOf(b);
  let isLent = false;
  const steps = digitsOf(a).map((digit, i) => {
    // Must be read before isLent is set anew below: here it still tells what the place before has
    // borrowed.
    const less = `${isLent ? '-1' : ''}${lower[i] === undefined ? '' : `-${lower[i]}`}`;
    if (less === '') return `${PLACES[i]}还是${digit}`;
    const rest = digit - (isLent ? 1 : 0) - (lower[i] ?? 0);
    isLent = rest < 0;
    return isLent
      ? `${PLACES[i]}${digit}${less}不够减，退1，${digit + 10}${less}=${rest + 10}`
      : `${PLACES[i]}${digit}${less}=${rest}`;
  });
  return steps.join('\n');
}

export function multipliedInColumns(a: number, b: number): string {
  // The number with more than one digit comes first, so 6×24 is explained as 24×6.
  const [number, times] = a > 9 ? [a, b] : [b, a];
  if (times > 9) {
    const [ones = 0, tens = 0] = digitsOf(times);
    // 24×30 is 24×3=72 with a 0 added; 24×13 takes the way below, 72+240=312.
    if (ones === 0) return `先算${number}×${tens}=${number * tens}，末尾再添一个0。`;
    const parts = [number * ones, number * tens * 10];
    return `先算${number}×${ones}=${parts[0]}，再算${number}×${tens * 10}=${parts[1]}，加起来得${a * b}。`;
  }
  const digits = digitsOf(number);
  let carry = 0;
  const steps = digits.map((digit, i) => {
    const product = digit * times + carry;
    const step = `${PLACES[i]}${digit}×${times}${carry > 0 ? `+${carry}` : ''}=${product}`;
    carry = Math.floor(product / 10);
    return carry > 0 && i < digits.length - 1 ? `${step}，写${product % 10}进${carry}` : step;
  });
  return steps.join('\n');
}

/** From the highest place on; nothing where one look at the tables is enough. */
export function dividedInColumns(a: number, b: number): string | undefined {
  if (a < 10 * b) return undefined;
  let rest = 0;
  const steps = [...`${a}`].map(Number).flatMap((digit, i, all) => {
    const part = 10 * rest + digit;
    rest = part % b;
    // Skips the leading places that are still smaller than b, but keeps a 0 inside the result:
    // 138÷6 starts with 13÷6, while 612÷6 shows 1÷6 with 0 and rest 1.
    const isShort = part < b && Number(all.slice(0, i + 1).join('')) < b;
    return isShort ? [] : `${part}÷${b}商${Math.floor(part / b)}${rest > 0 ? `余${rest}` : ''}`;
  });
  return steps.join('\n');
}

/** 4.3-0.7: as 43-7, and the point comes back. */
export function withPointsBelow(formula: string, result: string): string {
  // The longest part after a point sets the scale for all numbers: 4.3-0.72 becomes 430-72. The
  // formula must have a point somewhere.
  const places = Math.max(...formula.match(/(?<=\.)\d+/g)!.map((part) => part.length));
  // Rounded because the product may miss the whole number: 4.35×100 gives slightly less than 435.
  const whole = (text: string) => `${Math.round(Number(text) * 10 ** places)}`;
  return `小数点对齐，像整数一样算：${formula.replace(/[\d.]+/g, whole)}=${whole(result)}，再点上小数点。`;
}

/** One digit of a written division, and when it is worked out, from 1. */
export interface DivisionPlace {
  digit: string;
  order: number;
  /** The child fills it. */
  isBlank?: boolean;
}

/**
 * The digits of a division as it is worked by hand: row 0 is the quotient; then, for each of its digits but 0, come
 * what is taken away and what is left, both in full.
 */
export function longDivision(dividend: number, divisor: number): DivisionPlace[][] {
  let order = 0;
  const places = (value: number) => [...`${value}`].map((digit) => ({ digit, order: ++order }));
  const quotient: DivisionPlace[] = [];
  const rows = [quotient];
  let left = dividend;
  const digits = [...`${Math.floor(dividend / divisor)}`];
  for (const [i, digit] of digits.entries()) {
    quotient.push({ digit, order: ++order });
    if (digit === '0') continue;
    const product = Number(digit) * 10 ** (digits.length - 1 - i) * divisor;
    left -= product;
    rows.push(places(product), places(left));
  }
  return rows;
}

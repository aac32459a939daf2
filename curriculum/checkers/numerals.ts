/*
 * Turns Chinese numerals into numbers, with the characters and units it needs for that.
 */
import { must } from './reading.ts';

export const digits = '零一二三四五六七八九';

export const units: Record<string, number> = { 十: 10, 百: 100, 千: 1000 };

/** Reads a numeral below 100000000 aloud the other way round: 三百零五 → 305. */
export function fromChinese(text: string): number {
  const [high, low] = text.includes('万') ? text.split('万') : ['', text];
  // 三万 leaves nothing behind 万, which reads as 0.
  if (high) return fromChinese(high) * 10000 + fromChinese(low!);
  let sum = 0;
  let digit = 0;
  for (const character of low!) {
    // A unit without a digit before it counts once: 十五 is 10 + 5.
    if (units[character]) sum += (digit || 1) * units[character];
    digit = units[character] ? 0 : digits.indexOf(character);
    must(digit >= 0, `${character} is no numeral`);
  }
  return sum + digit;
}

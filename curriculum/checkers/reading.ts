import type { Question } from '../question.ts';

/** Reads a question as its screen does, works it out anew and throws a `Fault` at whatever is wrong. */
export type Checker = (question: Question) => void;

class Fault extends Error {}

export function must(condition: boolean, otherwise: string): asserts condition {
  if (!condition) throw new Fault(otherwise);
}

/** What is wrong with a question, or null. */
export function faultOf(check: Checker, question: Question): string | null {
  try {
    check(question);
    return null;
  } catch (error) {
    if (error instanceof Fault) return `${question.topic} → ${question.answer}: ${error.message}`;
    throw error;
  }
}

/** For screens that print the formula as it comes: a child knows × and ÷, not * and /. */
export function asPrinted(check: Checker): Checker {
  return ({ topic, answer }) => {
    must(!/[*/]/.test(topic), 'signs that no child knows');
    check({ topic: asTyped(topic), answer });
  };
}

/** Undoes `asShown`: only * and / can be worked out. */
export function asTyped(formula: string): string {
  return formula.replaceAll('×', '*').replaceAll('÷', '/');
}

export function whole(text: string, low = 0, high = 9999): number {
  must(/^(0|[1-9]\d*)$/.test(text), `"${text}" is no whole number`);
  must(Number(text) >= low && Number(text) <= high, `${text} is outside ${low}-${high}`);
  return Number(text);
}

export function wholes(text: string, separator: string, low = 0, high = 9999): number[] {
  return text.split(separator).map((part) => whole(part, low, high));
}

export function differ(list: readonly unknown[]): void {
  must(new Set(list).size === list.length, 'one of them comes twice');
}

/** Only the title asks, so that the answer is the largest or the smallest number and no other equals it. */
export function outermost(list: readonly number[], answer: string): void {
  differ(list);
  must([Math.min(...list), Math.max(...list)].includes(whole(answer)), 'no title asks for this');
}

/** Runs of digits, and every other character by itself. */
export function tokens(text: string): string[] {
  return text.match(/\d+|\D/g) ?? [];
}

/** The interim results of a formula in the order in which a child works them out; the last one is its value. */
export function steps(text: string): number[] {
  const parts = tokens(text);
  const found: number[] = [];
  const reduce = (signs: string) => {
    for (let i = 1; i < parts.length; ) {
      if (!signs.includes(parts[i]!)) {
        i += 2;
        continue;
      }
      const [a, b] = [Number(parts[i - 1]), Number(parts[i + 1])];
      const result = { '+': a + b, '-': a - b, '*': a * b, '/': a / b }[parts[i]!]!;
      found.push(result);
      parts.splice(i - 1, 3, String(result));
    }
  };
  reduce('*/');
  reduce('+-');
  must(parts.length === 1 && !Number.isNaN(Number(parts[0])), `"${text}" is no formula`);
  return found.length > 0 ? found : [Number(parts[0])];
}

export function evaluate(text: string): number {
  return steps(text).at(-1)!;
}

export function holds(equation: string): boolean {
  const sides = equation.split('=');
  return sides.length === 2 && evaluate(sides[0]!) === evaluate(sides[1]!);
}

/** Puts the values into the blanks, from left to right. */
export function fill(text: string, values: readonly (string | number)[]): string {
  let next = 0;
  return text.replace(/\?/g, () => String(values[next++] ?? '?'));
}

export function blanks(text: string): number {
  return text.split('?').length - 1;
}

export function signBetween(left: number, right: number): string {
  return left < right ? '<' : left > right ? '>' : '=';
}

/** The answer lists exactly these ways to fill the blanks, and all of them can be typed. */
export function accepts(answer: string, ways: readonly (readonly number[])[]): void {
  const listed = answer.split('|');
  const right = ways.map((way) => way.join(','));
  must(new Set(listed).size === listed.length, 'a reading is listed twice');
  for (const way of right) must(listed.includes(way), `${way} would be refused`);
  for (const way of listed) must(right.includes(way), `${way} is wrong`);
  const lengths = listed.map((way) => way.replace(/\d/g, '0'));
  must(new Set(lengths).size === 1, 'the readings differ in length');
}

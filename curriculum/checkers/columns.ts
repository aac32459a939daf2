/*
 * Checks sums and products written in columns, where the answer lists one digit for each box. The
 * rows are cut out of the topic, boxes notes where each "?" stands, the caller sorts these, and
 * fillBoxes puts the digits in by that order before the arithmetic is tested. The sort is
 * therefore the order in which the child fills the boxes. columnChain goes without boxes, as its
 * answer holds whole results.
 */
import type { Question } from '../question.ts';
import { inHundredths } from './formulas.ts';
import { blanks, type Checker, evaluate, holds, must, wholes } from './reading.ts';

interface Box {
  row: number;
  /** Places to its right. */
  place: number;
}

/** The boxes of rows that end under one another. */
function boxes(rows: readonly string[]): Box[] {
  return rows.flatMap((text, row) =>
    [...text].flatMap((c, i) => (c === '?' ? [{ row, place: text.length - 1 - i }] : [])),
  );
}

/**
 * The n-th digit goes into the n-th box of the order; places count from the right, so they are
 * turned back into indexes here.
 */
function fillBoxes(rows: readonly string[], order: readonly Box[], answer: string): string[] {
  const digits = answer.split(',');
  must(digits.length === order.length && digits.every((d) => /^\d$/.test(d)), 'not one digit for each box');
  const filled = rows.map((row) => [...row]);
  for (const [i, { row, place }] of order.entries())
    filled[row]![filled[row]!.length - 1 - place] = digits[i]!;
  return filled.map((row) => row.join(''));
}

export function digitsByColumn({ topic, answer }: Question): void {
  const sign = topic.match(/[-+]/)![0];
  const rows = topic.split(/[-+=]/);
  must(rows.length === 3, 'not two numbers and a result');
  // Ones column first, as one calculates: "1?+?5=47" takes "2,3" and becomes 12+35=47.
  const order = boxes(rows).sort((a, b) => a.place - b.place || a.row - b.row);
  must(
    new Set(order.map(({ place }) => place)).size === order.length,
    'two boxes in a column: several answers',
  );
  const [a, b, result] = fillBoxes(rows, order, answer);
  must(
    [a, b, result].every((n) => /^(0|[1-9]\d*)$/.test(n!)),
    'a number begins with 0',
  );
  must(holds(`${a}${sign}${b}=${result}`), 'the answer is wrong');
}

/** 12+35=?-20=?: every result is where the next step starts. */
export const columnChain =
  (decimals: boolean): Checker =>
  ({ topic, answer }) => {
    const values = answer.split(',');
    must(blanks(topic) === values.length && topic.endsWith('=?'), 'another number of boxes');
    must(decimals || !answer.includes('.'), 'no key for the point');
    // Empty for the first step, which brings both its numbers. For 12+35=?-20=? the steps are
    // "12+35" and "-20", and the second is read as 47-20.
    let left = '';
    for (const [i, step] of topic.slice(0, -2).split('=?').entries()) {
      const formula = inHundredths(left + step);
      must(/^\d+[-+]\d+$/.test(formula), 'not one sign a step');
      // Rounded because 0.29 * 100 is slightly less than 29 in floating point.
      must(evaluate(formula) === Math.round(Number(values[i]) * 100), 'the answer is wrong');
      must(Number(values[i]) >= 0, 'below zero');
      left = values[i]!;
    }
    if (topic.includes('.')) {
      const shown = topic.split(/[-+=?]/);
      must(!shown.some((n) => /^\d+0$/.test(n)), 'a whole ten would lose its zero');
      must(
        shown.every((n) => (n.split('.')[1] ?? '').length <= 2),
        'more than two places',
      );
    }
  };

/** Rows from the top, the ones of each row first. */
export const products =
  (partial: boolean): Checker =>
  ({ topic, answer }) => {
    const [a = 0, b = 0] = wholes(topic.split('=')[0]!, '*');
    const rows = topic.split('=').slice(1).join('=').split(/[#=]/);
    must(
      rows.every((row) => row.length <= 9),
      'a row too long',
    );
    // Here the row counts before the column, unlike in digitsByColumn.
    const order = boxes(rows).sort((x, y) => x.row - y.row || x.place - y.place);
    // 23*14 gives 92, 23 and 322: the tens product stands without its final 0.
    const expected = partial ? [a * (b % 10), a * Math.floor(b / 10), a * b] : [a * b];
    must(String(fillBoxes(rows, order, answer)) === String(expected), 'the answer is wrong');
    must(!partial || (b > 10 && b < 100 && b % 10 > 0), 'no two partial products');
  };

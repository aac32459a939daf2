import { battleThings } from '#script/data/questions/battleThings';
import { evaluate } from '../checkers/reading.ts';
import { inChinese } from '../making/chinese.ts';
import type { Question } from '../question.ts';
import type { Random } from '../random.ts';
import type { TypeEntry } from './entry.ts';

/**
 * How a monster asks a question: in one row with one blank, whose answer lies on a card. Nothing where the question
 * can't be asked so.
 */
export type Duel = (question: Question, random: Random) => Question | undefined;

const THINGS = Object.keys(battleThings);
const MOST_THINGS = 10;

const firstOf = (answer: string) => answer.split(/[|,]/, 1)[0]!;

/** What stands before the cards, the pictures or the next line. */
const firstLine = (topic: string) => topic.replaceAll(' ', '').split(/[|,]/, 1)[0]!;

/** Decimals are added in hundredths, as exactly as whole numbers. */
function resultOf(sum: string): number {
  if (!sum.includes('.')) return evaluate(sum);
  return evaluate(sum.replace(/[\d.]+/g, (n) => `${Math.round(100 * Number(n))}`)) / 100;
}

/** 28+35=?, whatever the level asks about it: its digits, its steps, or one of its numbers. */
export const asFormula: Duel = ({ topic, answer }, random) => {
  const line = firstLine(topic).replaceAll('×', '*').replaceAll('÷', '/');
  const value = firstOf(answer);
  if (/[<>]/.test(line) || (/^[<>=]$/.test(value) && !line.includes('=')))
    return { topic: line, answer: value };
  const [left = '', right = ''] = line.split('=');
  if (/^[\d.]+([-+*/][\d.]+)+$/.test(left)) return workedOut(left, random);
  const isWhole = /^[\d.+\-*/?]+=[\d.+\-*/?]+$/.test(line) && line.split('?').length === 2;
  const [a, b] = [left, right].map((side) => side.replace('?', value));
  return isWhole && resultOf(a!) === resultOf(b!) ? { topic: line, answer: value } : undefined;
};

function workedOut(sum: string, random: Random): Question {
  const value = resultOf(sum);
  if (Number.isInteger(value) || sum.includes('.')) return { topic: `${sum}=?`, answer: `${value}` };
  const [whole = 0, divisor = 1] = sum.split('/').map(Number);
  const [quotient, rest] = [Math.floor(whole / divisor), whole % divisor];
  return random.next() < 0.5
    ? { topic: `${sum}=?…${rest}`, answer: `${quotient}` }
    : { topic: `${sum}=${quotient}…?`, answer: `${rest}` };
}

/** So many things; from 11 on 10+3=?, as children read a number from tens and ones. */
export const counted: Duel = ({ answer }, random) => {
  const n = Number(firstOf(answer));
  if (!(n > 0)) return undefined;
  if (n <= MOST_THINGS) return { topic: `${random.pick(THINGS).repeat(n)}?`, answer: `${n}` };
  const ones = n % 10 || 10;
  return { topic: `${n - ones}+${ones}=?`, answer: `${n}` };
};

/** Some neighbours of a row of numbers, without one of them. */
export const neighbours: Duel = ({ topic, answer }, random) => {
  const given = answer.split('|', 1)[0]!.split(',');
  const numbers = topic.split(/[-,]/).map((n) => (n === '?' ? given.shift()! : n));
  const shown = Math.min(numbers.length, Number(numbers[0]) < 100 ? 4 : 3);
  const first = random.int(0, numbers.length - shown);
  const blank = random.int(0, shown - 1);
  const row = numbers.slice(first, first + shown);
  return { topic: row.map((n, i) => (i === blank ? '?' : n)).join(), answer: row[blank]! };
};

/** 5-2-? → 5=2+?, which is drawn as a number bond: nobody has to know "+". */
export const split: Duel = (question, random) => {
  const [whole, one, other] = firstLine(question.topic).split('-');
  return asFormula(other ? { ...question, topic: `${whole}=${one}+${other}` } : question, random);
};

/** 5-2-? → 2+?=5, where the parts stand first. */
export const merged: Duel = (question, random) => {
  const [whole, one, other] = firstLine(question.topic).split('-');
  return asFormula({ ...question, topic: `${one}+${other}=${whole}` }, random);
};

/** The right one of several formulas. */
export const chosenFormula: Duel = ({ topic, answer }, random) =>
  asFormula({ topic: topic.split('|')[Number(answer) - 1]!, answer: '' }, random);

/** 85-54=?-15=? → 85-54-15=? */
export const joined: Duel = ({ topic }, random) =>
  asFormula({ topic: topic.replaceAll('=?', ''), answer: '' }, random);

/** 8?5?1=2 → 8-5-1=? */
export const signed: Duel = ({ topic, answer }, random) => {
  const signs = answer.split(',').map((nth) => ' +-*/'[Number(nth)]);
  return asFormula({ topic: topic.replace(/\?/g, () => signs.shift() ?? '?'), answer: '' }, random);
};

/** 5+5+5=5*? */
export const repeated: Duel = ({ topic, answer }) => {
  const sum = firstLine(topic).split('=', 1)[0]!.replaceAll('?', firstOf(answer));
  const [each, ...others] = sum.split('+');
  // More of them would be too small to read.
  return others.length > 0 && others.length < 4
    ? { topic: `${sum}=${each}*?`, answer: `${others.length + 1}` }
    : undefined;
};

/** 3*4=4*? */
export const turned: Duel = ({ topic }) => {
  const [a, b] = topic.match(/\d+/g)!;
  return { topic: `${a}*${b}=${b}*?`, answer: a! };
};

/** 三百零五=? */
export const inWords: Duel = ({ topic, answer }) => ({
  topic: `${topic}=?`,
  answer: answer.replaceAll(',', ''),
});

/** 五分之三=?, and for 3,1/5 3个五分之一=? */
export const fractionInWords: Duel = ({ topic }) => {
  const [top = 0, below = 0, ...more] = topic.match(/\d+/g)!.map(Number);
  const [count, parts] = topic.startsWith(`${top},`) ? [top, more[0]!] : [top, below];
  const words = `${inChinese(parts)}分之`;
  return {
    topic: count === top && more.length ? `${count}个${words}一=?` : `${words}${inChinese(count)}=?`,
    answer: `${count}/${parts}`,
  };
};

/** ?/6+2/6=5/6 → 3/6, and 1/6+2/6=? */
export const sumOfFractions: Duel = ({ topic, answer }) => {
  const solved = answer.split(/([-+=])/);
  const asked = topic.split(/([-+=])/);
  const blank = asked.findIndex((piece) => piece.includes('?'));
  return {
    topic: asked.map((piece, i) => (i === blank ? '?' : piece)).join(''),
    answer: solved[blank]!,
  };
};

export const asItIs: Duel = (question) => question;
export const never: Duel = () => undefined;

/** Where an entry has no way of its own. */
export const usualDuels: Readonly<Record<TypeEntry['form'], Duel>> = {
  数一数: counted,
  比一比: asFormula,
  排一排: neighbours,
  分与合: split,
  看图列式: asFormula,
  口算: asFormula,
  竖式: asFormula,
  乘除法: asFormula,
  分数: fractionInWords,
  读题填空: asFormula,
};

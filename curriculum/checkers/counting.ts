/*
 * Checks counting questions, whose answer is one number: on one of several cards, named by the
 * topic, or missing from a row of groups. Both card checks end in cards, which wants different
 * numbers with the answer among them.
 */
import type { Question } from '../question.ts';
import { type Checker, differ, must, whole, wholes } from './reading.ts';

export const sum = (list: readonly number[]) => list.reduce((total, n) => total + n, 0);

/** "3|5|4": cards, one of which has the answer. */
export function oneCardFits(most: number): Checker {
  return ({ topic, answer }) => cards(wholes(topic, '|', 1, 10), answer, most);
}

export const upToTen = ({ topic, answer }: Question): void =>
  must(whole(topic, 1, 10) === whole(answer), 'the topic names another number');

export const upToHundred = ({ topic, answer }: Question): void =>
  must(whole(topic, 0, 99) === whole(answer), 'another number');

/** One count is missing, and the answer says how many pictures stand there. */
export function oneCountMissing(most: number): Checker {
  return ({ topic, answer }) => {
    const groups = topic.split(',');
    must(groups.length >= 2 && groups.length <= most, `${groups.length} groups`);
    must(groups.filter((group) => group === '?').length === 1, 'not one blank');
    // Called for the range alone; the value isn't needed.
    for (const group of groups) if (group !== '?') whole(group, 1, 10);
    whole(answer, 1, 10);
  };
}

/** The same with the pictures' layout behind the cards. */
export function cardsWithLayout({ topic, answer }: Question): void {
  const fields = wholes(topic, '|', 0, 20);
  // Must be taken off before cards runs, or the layout would count as a card.
  const layout = fields.pop();
  cards(fields, answer);
  // "12|15|0" with the answer 12 is refused, "12|15|1" is accepted.
  must(layout === 1 || (layout === 0 && whole(answer) <= 10), 'too many to lie scattered');
}

function cards(fields: readonly number[], answer: string, most = 4): void {
  must(fields.length >= 2 && fields.length <= most, `${fields.length} cards`);
  differ(fields);
  must(fields.includes(whole(answer)), 'the answer is on no card');
}

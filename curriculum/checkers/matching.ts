/*
 * Checks two lists that belong together, split at the "|". For linked the answer gives positions
 * in the right list, for paired the numbers themselves in the order of the left one.
 */
import type { Question } from '../question.ts';
import { differ, must, wholes } from './reading.ts';

/** "3,1,2|2,3,1": every group on the left has its mate on the right. */
export function linked({ topic, answer }: Question): void {
  const [left = [], right = [], ...more] = topic.split('|').map((side) => wholes(side, ',', 1, 10));
  must(more.length === 0 && left.length >= 2 && left.length === right.length, 'no two columns');
  differ(left);
  // Positions count from 1, so 0 means not found. "3,1,2|2,3,1" gives "2,3,1".
  const mates = left.map((n) => right.indexOf(n) + 1);
  must(!mates.includes(0), 'a group has no mate');
  must(answer === mates.join(','), 'other links');
}

/** "3,5|5,3": what belongs on each place lies beside it. */
export function paired({ topic, answer }: Question): void {
  const [places = '', carriers = '', ...more] = topic.split('|');
  const fields = wholes(places, ',', 1, 10);
  const bags = wholes(carriers, ',', 1, 10);
  must(more.length === 0 && fields.length >= 2 && fields.length <= 3, 'not two or three pairs');
  differ(fields);
  // Sorted copies, as the order of fields is still needed for the answer.
  must(String([...fields].sort()) === String([...bags].sort()), 'a bag fits no field');
  must(answer === fields.join(','), 'the answer is not what lies on the fields');
}

import type { Question } from '../question.ts';

/** How hard a question is for a child beside others of its level; only the order counts. */
export type Effort = (question: Question) => number;

/** All digits together: 9+8 and 47+38 are harder than 2+1, 40+30 and 41+12, and what carries has large digits. */
export const digits: Effort = ({ topic, answer }) =>
  [...(topic + answer.split('|', 1)[0]).replace(/\D/g, '')].reduce((sum, digit) => sum + Number(digit), 0);

/** Numbers that lie close together are hard to tell apart. */
export const closeness: Effort = ({ topic }) => {
  const numbers = topic.match(/\d+/g)!.map(Number);
  return (Math.min(...numbers) - Math.max(...numbers)) / (new Set(numbers).size - 1 || 1);
};

/** The same for two numbers, or for cards with a layout behind them. One more is the hardest, then come equal ones. */
export const closenessOfPictures: Effort = ({ topic, answer }) =>
  closeness({ topic: topic.slice(0, topic.lastIndexOf('|')), answer }) || -1.5;

/** The generator alone makes the later questions harder. */
export const alike: Effort = () => 0;

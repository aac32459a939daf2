import { TOPICTYPE } from '../../../../data/questions/topicTypes.ts';

/** What is compared, as the texts of the four types tell it. */
export interface Comparison {
  left: number;
  right: number;
  /** What the child gives. */
  asks: 'sign' | 'left' | 'right';
  /** Two numbers in place of fruit. */
  hasFruit: boolean;
  /** Beside the fruit. */
  hasNumerals: boolean;
  isScattered: boolean;
}

/** As many fit into a frame. */
const MOST = 10;

/** "3?5", "3?5|1" with the fruit in rows, or "?,4" for the number of a frame. */
export function readComparison(type: number, text: string, answer: string): Comparison {
  const [sides = '', layout] = text.split('|');
  const asksNumber = type === TOPICTYPE.Topic112;
  const parts = sides.split(asksNumber ? ',' : '?');
  const [left = -1, right = -1] = parts.map((part) => (part ? Number(part === '?' ? answer : part) : -1));
  const hasFruit = type !== TOPICTYPE.Topic119;
  const fits = (count: number) => Number.isInteger(count) && count >= 0 && (!hasFruit || count <= MOST);
  if (parts.length !== 2 || !fits(left) || !fits(right))
    throw new Error(`TopicView110->config error ${JSON.stringify(parts)}`);
  return {
    left,
    right,
    asks: asksNumber ? (parts[0] === '?' ? 'left' : 'right') : 'sign',
    hasFruit,
    hasNumerals: type === TOPICTYPE.Topic111,
    isScattered: !asksNumber && !Number(layout),
  };
}

export function signBetween(left: number, right: number): '<' | '=' | '>' {
  return left === right ? '=' : left > right ? '>' : '<';
}

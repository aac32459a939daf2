import type { Topic } from '../../../../data/questions/Topic.ts';
import type { Child } from '../../../testing/child.ts';

/** The numbers below the lines are written first. */
const child: Child = {
  types: [53, 54, 55, 57],
  typed({ type, nativeTopic, answer }: Topic): string {
    if (type !== 57) return answer.split(',').reverse().join(',');
    const solution = answer.split(',')[0]!.split(/[-+=/]/);
    const asked = nativeTopic.split(/[-+=/]/);
    return asked.map((sign, i) => (sign === '?' ? solution[i] : '')).join('');
  },
};
export default child;

import type { Child } from '../../testing/child.ts';

/** Chains ask for their first step too, and signs are answered in codes. */
const child: Child = {
  types: [80, 81],
  typed({ type, nativeTopic, answer }) {
    if (type === 81) return answer.replaceAll('1', '+').replaceAll('2', '-');
    const [a, b] = nativeTopic.match(/[-+]?\d+/g)!.map(Number) as [number, number];
    return `${a + b}${answer}`;
  },
};
export default child;

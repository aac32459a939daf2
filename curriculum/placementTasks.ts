import type { Numbers } from './question.ts';
import type { TaughtType } from './types/entry.ts';

/**
 * What a preschooler is asked on each knowledge point. It can't read: so there is one task for each, a look explains it,
 * and the points around it share it.
 */
export const placementTasks: Readonly<Record<number, readonly [type: TaughtType, numbers: Numbers]>> = {
  // Groups of things
  111: [61, { max: 5 }],
  112: [66, { max: 5 }],
  113: [66, { max: 5 }],
  121: [63, { max: 5, variant: 'more' }],
  122: [70, { max: 5, terms: 4, ops: '+' }],
  123: [67, { max: 5, terms: 2 }],
  131: [66, { min: 6, max: 10 }],
  132: [66, { min: 3, max: 10 }],
  133: [67, { max: 5, terms: 3 }],
  // Numbers
  141: [70, { max: 10, terms: 5 }],
  142: [64, { max: 10, variant: 'largest' }],
  143: [72, { max: 5 }],
  144: [72, { min: 3, max: 10 }],
  // Splits
  151: [9, { max: 5, variant: 'part' }],
  152: [9, { max: 5, variant: 'whole' }],
  153: [9, { max: 5, variant: 'whole part' }],
  // Sums
  161: [74, { max: 5, ops: '+', variant: 'result' }],
  162: [74, { max: 5, ops: '-', variant: 'result' }],
  163: [74, { max: 5, ops: '+', variant: 'part' }],
  171: [9, { max: 10, variant: 'whole part' }],
  172: [74, { max: 10, ops: '+', variant: 'result' }],
  173: [74, { max: 10, ops: '-', variant: 'result' }],
};

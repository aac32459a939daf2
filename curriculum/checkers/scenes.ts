import { comparingCheckers } from './comparing.ts';
import { countingCheckers } from './counting.ts';
import { equationCheckers } from './equations.ts';
import type { Checker } from './reading.ts';
import { sequenceCheckers } from './sequences.ts';

/** Reads each question of types 66 to 124 as its screen does, works it out anew and holds it to the screen's limits. */
export const sceneCheckers: Record<number, Checker> = {
  ...countingCheckers,
  ...comparingCheckers,
  ...sequenceCheckers,
  ...equationCheckers,
};

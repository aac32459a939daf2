import { columnCheckers } from './columns.ts';
import { divisionCheckers } from './divisions.ts';
import { formulaCheckers } from './formulas.ts';
import { fractionCheckers } from './fractions.ts';
import { multiplicationCheckers } from './multiplication.ts';
import { optionCheckers } from './options.ts';
import { placeValueCheckers } from './placeValue.ts';
import type { Checker } from './reading.ts';
import { splitCheckers } from './splits.ts';

/** Reads each question of types 1-65 and 93-95 as its screen does, works it out anew and holds it to the screen's limits. */
export const writtenCheckers: Record<number, Checker> = {
  ...formulaCheckers,
  ...splitCheckers,
  ...placeValueCheckers,
  ...columnCheckers,
  ...multiplicationCheckers,
  ...divisionCheckers,
  ...fractionCheckers,
  ...optionCheckers,
};

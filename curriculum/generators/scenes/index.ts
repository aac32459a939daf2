import type { Generator } from '../../question.ts';
import { abacus } from './abacus.ts';
import { comparing } from './comparing.ts';
import { counting } from './counting.ts';
import { keypad } from './keypad.ts';
import { matching } from './matching.ts';
import { numberBonds } from './numberBonds.ts';
import { numberCards } from './numberCards.ts';
import { pictureEquations } from './pictureEquations.ts';
import { sequences } from './sequences.ts';
import { stages } from './stages.ts';
import { wordProblems } from './wordProblems.ts';

/** The picture, board and full-screen question types, 66 to 124. */
export const scenes: Generator[] = [
  ...counting,
  ...comparing,
  ...matching,
  ...sequences,
  ...pictureEquations,
  ...numberBonds,
  ...numberCards,
  ...keypad,
  ...abacus,
  ...wordProblems,
  ...stages,
].sort((a, b) => a.type - b.type);

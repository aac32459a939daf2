import type { Generator } from '../question.ts';
import { formulas } from './formulas.ts';

/** The question types that are answered on the keypad or by choosing a card. */
export const written: Generator[] = [...formulas];

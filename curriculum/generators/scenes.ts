import type { Generator } from '../question.ts';
import { counting } from './counting.ts';

/** The picture, board and full-screen question types, 66 to 124. */
export const scenes: Generator[] = [...counting];

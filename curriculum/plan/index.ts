import { first } from './first.ts';
import { preschool } from './preschool.ts';
import { second } from './second.ts';
import type { GradePlan } from './shape.ts';
import { third } from './third.ts';

/** What is taught, in order: grades, units, knowledge points and their levels. */
export const plan: readonly GradePlan[] = [preschool, first, second, third];

/*
 * Finds the generator for a type number, or undefined if none has it.
 */
import { scenes } from './generators/scenes/index.ts';
import { written } from './generators/written/index.ts';
import type { Generator } from './question.ts';

/**
 * For a repeated type the later entry wins.
 */
const byType = new Map<number, Generator>([...written, ...scenes].map((one) => [one.type, one]));

export function generatorOf(type: number): Generator | undefined {
  return byType.get(type);
}

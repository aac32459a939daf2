import type { Generator } from './question.ts';

const all: readonly Generator[] = [];
const byType = new Map(all.map((generator) => [generator.type, generator]));

export function generatorOf(type: number): Generator | undefined {
  return byType.get(type);
}

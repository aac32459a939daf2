import type { Numbers } from './question.ts';
import type { TitleRow } from './rows.ts';
import { types, variants } from './types.ts';

const rows: readonly TitleRow[] = Object.entries(types).flatMap(([key, [, , , title, target]]) => {
  const type = Number(key);
  return [
    titleRow(titleIdOf(type), title, target),
    ...Object.entries(variants[type] ?? {}).map(([variant, [title, target]]) =>
      titleRow(titleIdOf(type, { variant }), title, target),
    ),
  ];
});

export function titleRows(): readonly TitleRow[] {
  return rows;
}

/** Ten ids for each type: its usual title first, then those of its variants. */
export function titleIdOf(type: number, { variant = '' }: Numbers = {}): number {
  return type * 10 + 1 + Object.keys(variants[type] ?? {}).indexOf(variant);
}

function titleRow(titleId: number, name: string, target = ''): TitleRow {
  return { titleId, name, audio: speech(name), target, targetAudio: speech(target) };
}

function speech(text: string): string {
  return text && `speech:${encodeURIComponent(text)}`;
}

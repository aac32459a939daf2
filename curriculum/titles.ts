import type { Numbers } from './question.ts';
import type { TitleRow } from './rows.ts';

export function titleRows(): readonly TitleRow[] {
  return [];
}

export function titleIdOf(type: number, _numbers: Numbers): number {
  return type * 10;
}

export function typeName(_type: number): string {
  return '';
}

export function secondsOf(_type: number): number {
  return 12;
}

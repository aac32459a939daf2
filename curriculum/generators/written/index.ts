import type { Generator } from '../../question.ts';
import { columns } from './columns.ts';
import { divisions } from './divisions.ts';
import { formulas } from './formulas.ts';
import { fractions } from './fractions.ts';
import { multiplication } from './multiplication.ts';
import { options } from './options.ts';
import { placeValue } from './placeValue.ts';
import { signs } from './signs.ts';
import { splitting } from './splits.ts';

/** The question types that are answered on the keypad or by choosing a card. */
export const written: Generator[] = [
  ...formulas,
  ...signs,
  ...splitting,
  ...placeValue,
  ...columns,
  ...multiplication,
  ...divisions,
  ...fractions,
  ...options,
];

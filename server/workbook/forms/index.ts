/*
 * Merges the tables of forms into one lookup by question type; a type found in several would take
 * the form spread last.
 */
import type { Form, Forms } from './form.ts';
import { formulas } from './formulas.ts';
import { pictures } from './pictures.ts';
import { written } from './written.ts';

const forms: Forms = { ...formulas, ...written, ...pictures };

/** How a question type is asked on paper. */
export function formOf(type: number): Form {
  const form = forms[type];
  if (!form)
    throw new Error(`question type ${type} has no form for paper: write it in server/workbook/forms/`);
  return form;
}

import type { Form } from './form.ts';
import { formulas } from './formulas.ts';
import { pictures } from './pictures.ts';
import { written } from './written.ts';

const forms = { ...formulas, ...written, ...pictures };

/** How a question type is asked on paper; nothing for one that only a screen can ask. */
export const formOf = (type: number): Form | undefined => forms[type];

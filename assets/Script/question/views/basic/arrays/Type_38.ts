/*
 * Adds nothing to Type_37: rows, order and answers are all inherited.
 */
import { Type_37 } from './Type_37.ts';

export class Type_38 extends Type_37 {}

/** One question as the server sends it; `answer` lists the values in the order in which the screen fills its blanks. */
export interface Question {
  topic: string;
  answer: string;
}

/**
 * The numbers that a level works with. The plan writes them for each travel; a generator reads what its question
 * type knows, takes its own defaults for the rest, and never leaves these bounds.
 */
export interface Numbers {
  /** Smallest number shown, counted or asked for. */
  min?: number;
  /** Largest number anywhere in the question, results included. */
  max?: number;
  /** Signs in use: any of "+-*\/". */
  ops?: string;
  /** How many operands a formula has, or how many groups, cards or fields a picture question shows. */
  terms?: number;
  /** true: every step carries or borrows; false: none does; absent: either. */
  carry?: boolean;
  /** Multiplication tables (or divisors) in use. */
  tables?: readonly number[];
  /** How often a number of `tables` is taken at most; also the largest quotient. */
  times?: number;
  /** Only whole tens (10), whole hundreds (100) … */
  unit?: number;
  /** Numbers are decimals with this many places. */
  places?: number;
  /** How pictures are laid out, where the type's string has a field for it. */
  layout?: number;
  /** Something the type alone knows, named in its generator. */
  variant?: string;
}

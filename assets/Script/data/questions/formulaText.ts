/**
 * Cuts a formula into runs of digits and single other characters; white space belongs to the run around it, and with
 * `decimals` a point does too.
 */
export function tokenize(text: string, decimals = false): string[] {
  return text.match(decimals ? /[\d\s.]+|[^\d\s.]/g : /[\d\s]+|[^\d\s]/g) ?? [];
}

const SUM = /^\s*[+-]?\s*\d+(\.\d+)?(\s*[+-]\s*\d+(\.\d+)?)*\s*$/;

/** The value of numbers joined by "+" and "-"; throws for any other text. */
export function evaluateSum(text: string): number {
  if (!SUM.test(text)) throw new SyntaxError(`not a sum: "${text}"`);
  const terms = text.replace(/\s/g, '').match(/[+-]?[\d.]+/g) ?? [];
  return terms.reduce((sum, term) => sum + Number(term), 0);
}

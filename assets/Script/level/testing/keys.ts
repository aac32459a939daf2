/** Signs that a child takes for each other. */
const OTHERS = ['0123456789', '<>=', '+-', '.'];

/** What a child types for an answer, in the order in which the blanks fill. */
export function keysFor(answer: string, isRight: boolean): string {
  const right = answer.split('|').map((set) => set.replaceAll(',', ''));
  if (isRight) return right[0]!;
  for (let by = 1; ; by++) {
    const wrong = [...right[0]!].map((sign) => next(sign, by)).join('');
    if (!right.includes(wrong)) return wrong;
  }
}

function next(sign: string, by: number): string {
  const signs = OTHERS.find((each) => each.includes(sign));
  if (!signs) throw new Error(`no key for "${sign}"`);
  return signs[(signs.indexOf(sign) + by) % signs.length]!;
}

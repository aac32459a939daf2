export interface Fraction {
  top: number;
  below: number;
}

/** "3/4". */
export function readFraction(text = ''): Fraction {
  const [, top, below] = /^(\d+)\/(\d+)$/.exec(text) ?? [];
  if (!Number(below)) throw new Error(`no fraction: "${text}"`);
  return { top: Number(top), below: Number(below) };
}

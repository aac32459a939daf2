import type { Rect } from '#engine';

export type Pad = 'digits' | 'compare' | 'plusMinus';

/** Each pad as it is seen: a key covers every field that carries its sign; "d" deletes, "k" is OK. */
const PICTURES: Record<'phone' | 'tablet', Record<Pad, readonly string[]>> = {
  phone: {
    digits: ['123d', '4560', '789k'],
    compare: ['<=>d', '<=>k'],
    plusMinus: ['+++---dd', '+++---kk'],
  },
  tablet: {
    digits: ['12345d', '67890k'],
    compare: ['<=>dk'],
    plusMinus: ['+-dk'],
  },
};

/** In the keypad's own units: on a tablet it is drawn smaller, and so has more of them. */
const SIZES = {
  phone: { width: 768, key: 112, gap: 18, below: 50, above: 34 },
  tablet: { width: 768 / 0.7, key: 123, gap: 20, below: 42, above: 24 },
};
const BESIDE = 30;

export interface KeyPlaces {
  width: number;
  height: number;
  /** By the key's sign; x from the middle, y from the bottom. Both name the key's own middle. */
  keys: Map<string, Rect>;
}

export function keyPlaces(pad: Pad, isPad: boolean): KeyPlaces {
  const device = isPad ? 'tablet' : 'phone';
  const picture = PICTURES[device][pad];
  const { width, key, gap, below, above } = SIZES[device];
  const columns = picture[0]!.length;
  const column = (width - 2 * BESIDE - (columns - 1) * gap) / columns;
  const keys = new Map<string, Rect>();
  for (const sign of new Set(picture.join(''))) {
    const rows = picture.flatMap((row, i) => (row.includes(sign) ? [i] : []));
    const row = picture[rows[0]!]!;
    const [from, to] = [row.indexOf(sign), row.lastIndexOf(sign)];
    const across = (to - from + 1) * (column + gap) - gap;
    const down = rows.length * (key + gap) - gap;
    const under = picture.length - 1 - rows.at(-1)!;
    keys.set(sign, {
      x: BESIDE + from * (column + gap) + across / 2 - width / 2,
      y: below + under * (key + gap) + down / 2,
      width: across,
      height: down,
    });
  }
  return { width, height: below + picture.length * (key + gap) - gap + above, keys };
}

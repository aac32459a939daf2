import birds from '../bird/parts.svg.ts';
import { number } from '../digits.ts';
import { beside, inner, onBothSides } from '../shapes.ts';
import { BRONZE, bows, disc, type Face, GOLD, laurel, type Metal, medal, SILVER } from './medal.ts';

const part = (name: string) => inner(birds[name]!);
const twice = (name: string) => onBothSides(birds[name]!);

/** A bird that sings, standing at y. */
const singer = (coat: string, y: number, size: number) =>
  `<g transform="translate(0 ${y}) scale(${size})">${part(`tail-${coat}`)}${twice('foot')}${part(`tuft-${coat}`)}${part(`body-${coat}`)}${twice(`wing-${coat}`)}${twice('cheek')}${beside(birds['eye-happy']!, 36)}${part('beak-open')}</g>`;

const PLACES: readonly [coat: string, metal: Metal, face: Face][] = [
  ['yellow', GOLD, ['#FFF7CF', '#FFC43A', '#B8720C']],
  ['blue', SILVER, ['#FFFFFF', '#B4C4D4', '#64768A']],
  ['pink', BRONZE, ['#FFEBD6', '#E0A276', '#8E4A22']],
];

/** Birds saved, and the first three places of the whole country. */
export default {
  '8-1': medal({
    outline: bows(9, 80, 0.57),
    face: ['#D5F4FF', '#52B6EA', '#2079B4'],
    emblem: `${singer('pink', 34, 0.98)}<path d="M-56 22 Q0 44 56 22 Q54 60 0 62 Q-54 60 -56 22 Z" fill="#C98A4A"/><path d="M-48 36 Q0 58 48 36 M-40 48 Q0 64 40 48" fill="none" stroke="#8F5626" stroke-width="4" stroke-linecap="round" opacity=".6"/><path d="M-60 20 Q0 44 60 20" fill="none" stroke="#FFDFA4" stroke-width="7" stroke-linecap="round"/>`,
  }),
  ...Object.fromEntries(
    PLACES.map(([coat, metal, face], i) => [
      `8-${i + 2}`,
      medal({
        outline: disc(78),
        metal,
        face,
        emblem: singer(coat, 42, 0.98),
        behind: `<g transform="translate(0 4)">${laurel('#8FDC57', '#46A83C', 100)}</g>`,
        front: `<g transform="translate(0 92)"><circle cy="4" r="27" fill="${metal[3]}"/><circle r="27" fill="${metal[1]}"/><circle r="21" fill="#FFFBEF"/>${number(i + 1, 0, 0, 26, metal[3])}</g>`,
        scale: 0.92,
      }),
    ]),
  ),
};

import { type Drawing, disc, INK, shape } from './drawing.ts';

const SIZE = 24;

/** Things to count, in outline: they cost no ink, and a child can colour them. */
const outlines = {
  apple:
    'M12 7C10 4.6 3 4.8 3 11.4 3 17 7 21.5 9.6 21.5c1 0 1.5-.6 2.4-.6s1.4.6 2.4.6C17 21.5 21 17 21 11.4 21 4.8 14 4.6 12 7ZM12 7C12 5 12.6 3.4 14.4 2.2',
  star: 'M12 2L14.9 8.4 21.8 9.2 16.7 13.9 18.1 20.8 12 17.3 5.9 20.8 7.3 13.9 2.2 9.2 9.1 8.4Z',
  fish: `M2.5 12C5.5 6 13.5 5.5 17.5 11L21.5 7.5V16.5L17.5 13C13.5 18.5 5.5 18 2.5 12Z${disc(7.4, 11, 0.7)}`,
  flower: `M9 7.9A3.9 3.9 0 1 1 15 7.9A3.9 3.9 0 1 1 16.9 13.6A3.9 3.9 0 1 1 12 17.1A3.9 3.9 0 1 1 7.1 13.6A3.9 3.9 0 1 1 9 7.9Z${disc(12, 12, 2.6)}`,
  mushroom: `M2.5 12.5C2.5 6.5 7 3 12 3S21.5 6.5 21.5 12.5ZM8.8 12.5C9.2 15.5 8.5 18 8 21H16C15.5 18 14.8 15.5 15.2 12.5${disc(8.5, 8.3, 1.4)}${disc(15, 7.6, 1.6)}`,
  heart:
    'M12 20.5C4 15 2.5 11 2.5 8.2 2.5 5.3 4.8 3.5 7.2 3.5 9.2 3.5 11 4.7 12 6.5 13 4.7 14.8 3.5 16.8 3.5 19.2 3.5 21.5 5.3 21.5 8.2 21.5 11 20 15 12 20.5Z',
  balloon:
    'M12 2.5A6.6 7.6 0 0 1 12 17.7A6.6 7.6 0 0 1 12 2.5ZM12 17.7L10.8 19.4H13.2ZM12 19.4Q14 21 12 22.8',
  jellyfish:
    'M3 12C3 6.5 7 3 12 3S21 6.5 21 12Q19.5 14 18 12 16.5 14 15 12 13.5 14 12 12 10.5 14 9 12 7.5 14 6 12 4.5 14 3 12ZM7.5 14.5Q6 17.5 7.5 20M12 14.5Q10.5 17.5 12 21M16.5 14.5Q15 17.5 16.5 20',
  shell: 'M12 20.5L3 10C4 5 8 3 12 3S20 5 21 10ZM12 20.5L7.6 4.2M12 20.5V3M12 20.5L16.4 4.2M9 20.5H15',
} as const;

export type Thing = keyof typeof outlines;

/** For questions that leave open what is counted. */
export const things: readonly Thing[] = ['apple', 'star', 'fish', 'flower', 'mushroom', 'heart', 'balloon'];

export function thing(name: Thing, size: number): Drawing {
  const scale = size / SIZE;
  return shape(size, size, outlines[name], { scale, stroke: INK, fill: '#ffffff', thick: 1 / scale });
}

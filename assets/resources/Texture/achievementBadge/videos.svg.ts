import { emoji, type Face, medal, soft } from './medal.ts';

const SCREEN = soft(
  [
    [-92, -66],
    [92, -66],
    [92, 66],
    [-92, 66],
  ],
  30,
);

/** A television: its legs, its feelers and the sign for playing. */
const body = (colour: string) =>
  `<g fill="none" stroke="#B9650C" stroke-width="9" stroke-linecap="round"><path d="M0 -52 L-34 -96 M0 -52 L34 -96"/><path d="M-46 64 L-56 92 M46 64 L56 92" stroke-width="13"/></g><circle cx="-35" cy="-98" r="10" fill="${colour}"/><circle cx="35" cy="-98" r="10" fill="${colour}"/>`;
const play = (light: string, dark: string) =>
  `<g transform="translate(58 66)"><circle cy="4" r="28" fill="${dark}"/><circle r="28" fill="#fff"/><circle r="22" fill="${light}"/><path d="M-6 -10 L11 0 L-6 10 Z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/></g>`;

/** Guide videos watched: from the first sack of popcorn to the doctor's hat. */
const SHOWS: [emblem: string, ...Face][] = [
  ['popcorn', '#C8F0FF', '#4DB4EA', '#1F7DB6'],
  ['headphone', '#FFE6C0', '#F79A3C', '#BB5E10'],
  ['clapper-board', '#E9FFC0', '#77CB4A', '#38902F'],
  ['telescope', '#9A95F2', '#41409F', '#25245F'],
  ['books', '#FFF8C8', '#FFCB38', '#BF820A'],
  ['rocket', '#E9DCFF', '#9A6DE8', '#6239B2'],
  ['owl', '#C9F8EC', '#35BBA5', '#14806F'],
  ['graduation-cap', '#FFD8D0', '#EE5B4E', '#AE2B26'],
];

export default Object.fromEntries(
  SHOWS.map(([emblem, ...face], i) => [
    `6-${i + 1}`,
    medal({
      outline: SCREEN,
      face,
      emblem: emoji(emblem, 98, -2),
      behind: body(face[1]),
      front: play(face[1], face[2]),
      y: 2,
    }),
  ]),
);

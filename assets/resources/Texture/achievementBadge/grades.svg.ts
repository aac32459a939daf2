import { number } from '../digits.ts';
import { emoji, type Face, laurel, medal, polygon, SHIELD, star } from './medal.ts';

interface King {
  outline: string;
  face: Face;
  leaves: readonly [string, string];
}

/** Every level of a grade is finished: its number, crowned. */
const KINGS: King[] = [
  {
    outline: polygon(5, 90, 22, 36),
    face: ['#E2FFB0', '#5CC243', '#2B862E'],
    leaves: ['#FFE27A', '#F2AE2A'],
  },
  { outline: SHIELD, face: ['#C2EEFF', '#35A4E6', '#1B74B4'], leaves: ['#FFE27A', '#F2AE2A'] },
  { outline: polygon(6, 88, 16), face: ['#EBDCFF', '#9768E8', '#5F35B0'], leaves: ['#FFE27A', '#F2AE2A'] },
  {
    outline: polygon(4, 102, 40),
    face: ['#FFD9E8', '#F05C94', '#B42C62'],
    leaves: ['#FFE27A', '#F2AE2A'],
  },
  {
    outline: polygon(8, 86, 12, 22.5),
    face: ['#FFE3A8', '#F5832A', '#B8520C'],
    leaves: ['#9BE06A', '#4FB03C'],
  },
  { outline: star(8, 92, 76, 14), face: ['#FFC4B8', '#E2403C', '#9E1F28'], leaves: ['#9BE06A', '#4FB03C'] },
];

export default Object.fromEntries(
  KINGS.map(({ outline, face, leaves }, i) => [
    `${22 + i}`,
    medal({
      outline,
      face,
      emblem: number(i + 1, 3, 16, 84, face[2]) + number(i + 1, 0, 10, 84, '#FFFFFF'),
      behind: `<g transform="translate(0 8)">${laurel(...leaves, 100)}</g>`,
      front: emoji('crown', 88, 0, -70),
      scale: 0.84,
      y: 16,
    }),
  ]),
);

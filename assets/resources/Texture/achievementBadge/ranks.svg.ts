import {
  BRONZE,
  beams,
  bows,
  disc,
  emoji,
  type Face,
  laurel,
  type Metal,
  medal,
  polygon,
  SHIELD,
  SILVER,
  star,
  wings,
} from './medal.ts';

const PLATINUM: Metal = ['#F2FFFC', '#8FE0D6', '#3FA79F', '#1F726D'];
const DIAMOND: Metal = ['#FFFFFF', '#A6DCFF', '#4C9BE8', '#2462AE'];
const NIGHT: Metal = ['#F6E8FF', '#BC94FA', '#7448CE', '#492795'];

const face = (light: string, dark: string, line: string): Face => [light, dark, line];

/** The seven great ranks of the king battle, each richer than the one before. */
export default {
  '1-1': medal({
    outline: disc(80),
    metal: BRONZE,
    face: face('#FFEBD6', '#E0A276', '#8E4A22'),
    emblem: emoji('seedling', 102),
  }),
  '1-2': medal({
    outline: polygon(6, 90, 16),
    metal: SILVER,
    face: face('#FFFFFF', '#A9BACB', '#64768A'),
    emblem: emoji('crossed-swords', 104),
    behind: `<g transform="translate(0 4)">${laurel('#DCE6EF', '#A7B7C7', 98)}</g>`,
    scale: 0.9,
  }),
  '1-3': medal({
    outline: SHIELD,
    face: face('#FFF9CF', '#FFC93A', '#B9720A'),
    emblem: emoji('light-bulb', 104),
    behind: `<g transform="translate(0 4)">${laurel('#FFE27A', '#F2A92A', 100)}</g>`,
    scale: 0.92,
  }),
  '1-4': medal({
    outline: polygon(8, 84, 12, 22.5),
    metal: PLATINUM,
    face: face('#E8FFFA', '#55CBBB', '#1F8479'),
    emblem: emoji('high-voltage', 106),
    behind: wings('#F4FFFD', '#8AD6CC'),
    scale: 0.9,
    y: 4,
  }),
  '1-5': medal({
    outline: polygon(4, 102, 20),
    metal: DIAMOND,
    face: face('#EAF8FF', '#5DB6F5', '#2470BE'),
    emblem: emoji('gem-stone', 92, 0, 2),
    behind: wings('#FFFFFF', '#8FC4F2'),
    scale: 0.92,
    y: 4,
  }),
  '1-6': medal({
    outline: star(5, 108, 68, 22),
    metal: NIGHT,
    face: face('#A99BFF', '#4B35B4', '#2B1A7A'),
    emblem: emoji('glowing-star', 96, 0, 2),
    behind: wings('#F3E6FF', '#A47BEE', 1.04),
    scale: 0.9,
    y: 4,
  }),
  '1-7': medal({
    outline: bows(8, 74, 0.6),
    face: face('#C9DAFF', '#3B66E0', '#1F3C9E'),
    emblem: emoji('crown', 104, 0, -2),
    behind: beams('#FFC93A', 16, 112, 84) + wings('#FFFBE0', '#F6BE3E', 1.08),
    scale: 0.94,
    y: 4,
  }),
};

import { gleam, part, shaded, skin } from '../character.ts';

const star = (r: number) =>
  Array.from({ length: 10 }, (_, i) => {
    const [a, d] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? r * 0.5 : r];
    return `${(d * Math.cos(a)).toFixed(1)} ${(d * Math.sin(a)).toFixed(1)}`;
  }).join(' L');

/** What flies about after a right or a wrong answer. */
export default {
  star: part(
    `<defs>${skin('gold', '#FFF6B8', '#FFCB3E', '#F2952A')}</defs><path d="M${star(30)} Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="14" stroke-linejoin="round"/>`,
  ),
  ring: part('<circle r="70" fill="none" stroke="#FFFFFF" stroke-width="14" stroke-opacity=".9"/>', 1),
  bubble: part(
    `<defs><radialGradient id="air"><stop offset=".6" stop-color="#fff" stop-opacity=".15"/><stop offset="1" stop-color="#E8FAFF" stop-opacity=".95"/></radialGradient></defs><circle r="26" fill="url(#air)"/>${gleam('M-14 -8 Q-10 -16 -2 -18', 5, 0.95)}`,
  ),
  drop: part(
    `<defs>${shaded('wet', '#FFFFFF', '#5BBFE8')}</defs><path d="M0 -36 Q26 2 20 18 Q10 34 0 34 Q-10 34 -20 18 Q-26 2 0 -36 Z" fill="url(#wet)"/>`,
  ),
  splash: part(
    `<defs>${shaded('wet', '#FFFFFF', '#8BD8F4')}</defs><path d="M-120 10 Q-112 -34 -128 -66 Q-88 -46 -78 -14 Q-72 -84 -92 -128 Q-36 -96 -30 -26 Q-16 -110 0 -160 Q16 -110 30 -26 Q36 -96 92 -128 Q72 -84 78 -14 Q88 -46 128 -66 Q112 -34 120 10 Q60 34 0 34 Q-60 34 -120 10 Z" fill="url(#wet)" fill-opacity=".95"/>`,
  ),
};

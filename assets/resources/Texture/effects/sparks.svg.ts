import { fall } from '../creature.ts';
import { blur, svg } from '../shapes.ts';

const star = (light: string, dark: string, line: string) =>
  svg(
    56,
    56,
    `<defs>${fall('face', light, dark)}</defs><path d="M28 6 L34.5 20 L50 22 L39 33 L41.5 48 L28 41 L14.5 48 L17 33 L6 22 L21.5 20 Z" fill="url(#face)" stroke="${line}" stroke-width="4" stroke-linejoin="round"/><ellipse cx="22" cy="22" rx="4" ry="2.6" fill="#fff" fill-opacity=".85" transform="rotate(-35 22 22)"/>`,
  );

/** A drop of light that flies away from the middle: its tail points down. */
const spark = (light: string, dark: string) =>
  svg(
    26,
    92,
    `<defs><linearGradient id="tail" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${light}"/><stop offset=".35" stop-color="${dark}"/><stop offset="1" stop-color="${dark}" stop-opacity="0"/></linearGradient></defs><path d="M13 2 C22 2 25 10 23 18 C20 40 15 64 13 90 C11 64 6 40 3 18 C1 10 4 2 13 2 Z" fill="url(#tail)"/><ellipse cx="13" cy="11" rx="5" ry="6" fill="#fff" fill-opacity=".9"/>`,
  );

const leaf = (light: string, dark: string) =>
  svg(
    54,
    44,
    `<defs>${fall('face', light, dark)}</defs><path d="M6 34 C2 12 24 2 50 6 C50 30 32 44 10 38 Z" fill="url(#face)"/><path d="M4 40 Q20 26 38 16" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3" stroke-linecap="round"/>`,
  );

export default {
  'star-gold': star('#FFF3A0', '#FFB92E', '#EE9210'),
  'star-pink': star('#FFD3E0', '#FF7FA6', '#E0557F'),
  'star-blue': star('#D0F3FF', '#52BCEB', '#2B8CC4'),
  'spark-gold': spark('#FFF7C0', '#FFB92E'),
  'spark-pink': spark('#FFE3EC', '#FF6F9B'),
  'spark-blue': spark('#E2F8FF', '#3FB0E6'),
  'spark-green': spark('#EFFFD0', '#6CCB43'),
  /** White, to be coloured. */
  strip: svg(34, 20, '<rect width="34" height="20" rx="6" fill="#fff"/>'),
  dot: svg(24, 24, '<circle cx="12" cy="12" r="12" fill="#fff"/>'),
  leaf: leaf('#B4EE6E', '#3FA33A'),
  'leaf-light': leaf('#EAF98E', '#8CCB3C'),
  drop: svg(
    40,
    40,
    `<defs>${fall('wet', '#E9FAFF', '#58BDEA')}</defs><circle cx="20" cy="20" r="18" fill="url(#wet)"/><ellipse cx="14" cy="13" rx="6" ry="4" fill="#fff" transform="rotate(-35 14 13)"/>`,
  ),
  flash: svg(
    240,
    240,
    '<defs><radialGradient id="light"><stop offset="0" stop-color="#fff"/><stop offset=".3" stop-color="#FFF6C0" stop-opacity=".9"/><stop offset="1" stop-color="#FFE68A" stop-opacity="0"/></radialGradient></defs><circle cx="120" cy="120" r="118" fill="url(#light)"/>',
    { scale: 0.8 },
  ),
  ring: svg(240, 240, '<circle cx="120" cy="120" r="106" fill="none" stroke="#FFF3B8" stroke-width="14"/>', {
    scale: 0.8,
  }),
  puff: svg(
    110,
    100,
    `<defs>${fall('face', '#FFFFFF', '#DDEAF1')}${blur('soft', 1)}</defs><g fill="url(#face)"><circle cx="34" cy="58" r="26"/><circle cx="62" cy="42" r="32"/><circle cx="80" cy="64" r="22"/><circle cx="52" cy="68" r="24"/></g>`,
  ),
};

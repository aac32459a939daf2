import { blur, fade, svg } from '../shapes.ts';

/** Wide enough for tablets. */
const WIDTH = 1100;
const STONE = 44;

const kerb = (y: number) =>
  `<rect x="-10" y="${y}" width="${WIDTH + 20}" height="20" fill="#FFFFFF"/>${Array.from(
    { length: Math.ceil(WIDTH / STONE / 2) },
    (_, i) => `<rect x="${i * 2 * STONE}" y="${y}" width="${STONE}" height="20" fill="#F0705F"/>`,
  ).join(
    '',
  )}<rect x="-10" y="${y + 20}" width="${WIDTH + 20}" height="7" fill="#4A5560" fill-opacity=".55"/>`;

const checks = Array.from({ length: 12 }, (_, i) => {
  const [column, row] = [i % 4, Math.floor(i / 4)];
  return (column + row) % 2
    ? ''
    : `<rect x="${16 + column * 22}" y="${8 + row * 22}" width="22" height="22" fill="#3A3440"/>`;
}).join('');

export default {
  flag: svg(
    112,
    150,
    `<defs>${fade('pole', '#F2BE82', '#B97844')}</defs><rect x="7" y="2" width="11" height="148" rx="5.5" fill="url(#pole)"/><rect x="14" y="6" width="92" height="70" rx="7" fill="#FFFFFF"/>${checks}<rect x="15.5" y="7.5" width="89" height="67" rx="6" fill="none" stroke="#3A3440" stroke-width="3"/>`,
  ),
  /** A toy car's road between its kerbs. */
  road: svg(
    WIDTH,
    240,
    `<defs>${blur('soft', 9)}${fade('tar', '#8D9BA9', '#76848F')}</defs><rect x="0" y="12" width="${WIDTH}" height="240" fill="#2E6B3F" fill-opacity=".35" filter="url(#soft)"/>
     <rect width="${WIDTH}" height="240" fill="url(#tar)"/>${kerb(0)}${kerb(213)}
     <g fill="#fff" fill-opacity=".09">${Array.from({ length: 40 }, (_, i) => `<circle cx="${(i * 277) % WIDTH}" cy="${40 + ((i * 61) % 160)}" r="${3 + (i % 3)}"/>`).join('')}</g>`,
    { bleed: '0 0 22 0', scale: 1 },
  ),
};

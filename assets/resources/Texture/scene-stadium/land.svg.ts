import { dice, soften } from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;
const SHIRTS = ['#FF9A8C', '#FFD470', '#9ADCF8', '#B5E88A', '#F7B6D6', '#FFFFFF'];

/** Happy heads in rows, a little out of focus. */
function crowd(top: number, rows: number): string {
  const roll = dice(21);
  return Array.from({ length: rows }, (_, row) =>
    Array.from({ length: 17 }, (_, i) => {
      const [x, y] = [i * 48 + (row % 2) * 24 - 6 + (roll() - 0.5) * 8, top + row * 44 + (roll() - 0.5) * 6];
      const shirt = SHIRTS[Math.floor(roll() * SHIRTS.length)];
      const skin = ['#FFE0BC', '#F6C995', '#D9A06E'][Math.floor(roll() * 3)];
      const arm =
        roll() > 0.72
          ? `<path d="M${x - 15} ${y + 20} L${x - 21} ${y - 8} M${x + 15} ${y + 20} L${x + 21} ${y - 8}" stroke="${skin}" stroke-width="7" stroke-linecap="round"/>`
          : '';
      return `${arm}<path d="M${x - 19} ${y + 46} Q${x - 19} ${y + 12} ${x} ${y + 12} Q${x + 19} ${y + 12} ${x + 19} ${y + 46} Z" fill="${shirt}"/><circle cx="${x}" cy="${y}" r="14" fill="${skin}"/>`;
    }).join(''),
  ).join('');
}

const flags = Array.from({ length: 15 }, (_, i) => {
  const x = 12 + i * 53;
  const y = 92 + 26 * Math.sin((i / 14) * Math.PI);
  return `<path d="M${x - 18} ${y} H${x + 18} L${x} ${y + 38} Z" fill="${['#F0705F', '#FFC93C', '#42AFE3', '#58C23F'][i % 4]}"/>`;
}).join('');

/** The number line lies on the grass 560 below the upper edge. */
const land = svg(
  WIDTH,
  1400,
  `<defs>${soften('soft2', 1.4)}${soften('soft8', 8)}<linearGradient id="stand" x2="0" y2="1"><stop stop-color="#8FC7E8"/><stop offset="1" stop-color="#6FA9D6"/></linearGradient>
   <linearGradient id="board" x2="0" y2="1"><stop stop-color="#FFFFFF"/><stop offset="1" stop-color="#E8F2F8"/></linearGradient>
   <linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="360" x2="0" y2="1400"><stop stop-color="#A6E56F"/><stop offset="1" stop-color="#6CC04C"/></linearGradient></defs>
   <path d="M-10 88 Q384 150 778 88" fill="none" stroke="#fff" stroke-width="5"/>${flags}
   <path d="M0 176 Q384 150 768 176 V380 H0 Z" fill="url(#stand)"/><path d="M0 176 Q384 150 768 176" fill="none" stroke="#fff" stroke-width="10"/>
   <g filter="url(#soft2)" opacity=".94">${crowd(206, 3)}</g>
   <rect y="322" width="${WIDTH}" height="58" fill="url(#board)"/><rect y="322" width="${WIDTH}" height="7" fill="#FFC65C"/>
   ${[70, 228, 384, 540, 698].map((x, i) => `<g transform="translate(${x} 355)" fill="${['#F0872A', '#58C23F', '#159AD9', '#F0705F', '#F0872A'][i]}">${i % 2 ? '<circle r="12"/><circle cx="30" r="12" fill-opacity=".5"/><circle cx="-30" r="12" fill-opacity=".5"/>' : '<path d="M0 -15 L5 -5 L16 -4 L8 4 L10 15 L0 9 L-10 15 L-8 4 L-16 -4 L-5 -5 Z"/>'}</g>`).join('')}
   <rect y="380" width="${WIDTH}" height="1020" fill="url(#lawn)"/><rect y="380" width="${WIDTH}" height="14" fill="#2E6B3F" fill-opacity=".22"/>
   ${Array.from({ length: 6 }, (_, i) => `<path d="M${-260 + i * 256} 1400 L${64 + i * 128 - 64} 394 H${64 + i * 128} L${-132 + i * 256} 1400 Z" fill="#fff" fill-opacity=".13"/>`).join('')}
   <path d="M-40 470 H808" stroke="#fff" stroke-opacity=".85" stroke-width="8"/>`,
  { scale: 1 },
);

export default { land };

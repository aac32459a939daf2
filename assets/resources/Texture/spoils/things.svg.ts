import { blur, fade, svg } from '../shapes.ts';

/** What a treasure box gives, each on a card of its own colour. */
const card = (light: string, dark: string, edge: string, picture: string) =>
  svg(
    250,
    300,
    `<defs>${fade('rim', '#FFF3B0', '#F5A623')}${fade('face', light, dark)}${blur('soft', 7)}</defs>
     <rect x="14" y="20" width="230" height="276" rx="38" fill="#26313A" opacity=".35" filter="url(#soft)"/>
     <rect x="8" y="14" width="230" height="276" rx="38" fill="${edge}"/><rect x="8" y="6" width="230" height="276" rx="38" fill="url(#rim)"/>
     <rect x="22" y="20" width="202" height="248" rx="27" fill="url(#face)"/>
     <circle cx="123" cy="144" r="84" fill="#fff" fill-opacity=".38"/>${picture}
     <path d="M36 92 V58 Q36 34 60 34 H96" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-opacity=".75"/>`,
    { bleed: '0 10 10 0' },
  );

const coin = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 80})"><circle cx="0" cy="5" r="36" fill="#D8800F"/><circle r="36" fill="#FFD04A"/><circle r="27" fill="#F5A623"/><circle cy="1.5" r="25.5" fill="#FFCB42"/>
   <g fill="#E58A10" transform="translate(-40 -38)"><path d="M40 56 q-3 -9 -1 -18 q3 0 4 2 q-2 8 1 16 z"/><path d="M40 39 q-22 -1 -20 -17 q19 0 20 17 z"/><path d="M41 39 q-1 -17 19 -18 q2 17 -19 18 z"/></g>
   <path d="M-27 -8 q6 -15 21 -20" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/></g>`;

export default {
  coin: card('#FFE08A', '#FFB547', '#C96F12', coin(86, 176, 84) + coin(160, 178, 84) + coin(123, 122, 112)),
  award: card('#BDEBFF', '#6CC4E8', '#2B88BC', '<emoji name="trophy" x="53" y="74" size="140"/>'),
  report: card('#D2F5A0', '#7FD052', '#3A9A33', '<emoji name="bar-chart" x="55" y="76" size="136"/>'),
};

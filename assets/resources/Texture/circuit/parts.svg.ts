import { blur, svg } from '../shapes.ts';

/** A cable with a plug at both ends; the current shines. */
const wire = (cable: string, shine: string, glow = '') =>
  svg(
    60,
    150,
    `<defs>${blur('soft', 6)}</defs>${glow && `<path d="M30 14 V136" stroke="${glow}" stroke-width="34" stroke-linecap="round" opacity=".75" filter="url(#soft)"/>`}
     <path d="M30 14 V136" stroke="#fff" stroke-width="28"/><path d="M30 14 V136" stroke="${cable}" stroke-width="18"/><path d="M26 16 V134" stroke="${shine}" stroke-width="5" opacity=".8"/>
     ${[0, 128].map((y) => `<rect x="10" y="${y}" width="40" height="22" rx="8" fill="#8B9BAA"/><rect x="10" y="${y}" width="40" height="15" rx="7" fill="#C3CFDA"/>`).join('')}`,
    { bleed: '10 14' },
  );

const BULB =
  'M100 8 C152 8 186 44 186 92 C186 128 160 146 150 172 Q146 186 138 186 H62 Q54 186 50 172 C40 146 14 128 14 92 C14 44 48 8 100 8 Z';

/** A bulb in its socket. */
const lamp = (glass: [string, string, string], thread: string, rim: string) =>
  svg(
    200,
    240,
    `<defs><radialGradient id="glass" cx=".38" cy=".3" r=".85"><stop stop-color="${glass[0]}"/><stop offset=".55" stop-color="${glass[1]}"/><stop offset="1" stop-color="${glass[2]}"/></radialGradient><linearGradient id="tin" x2="1"><stop stop-color="#DCE5EC"/><stop offset=".45" stop-color="#F8FBFD"/><stop offset="1" stop-color="#97A6B5"/></linearGradient></defs>
     <path d="${BULB}" fill="url(#glass)" stroke="${rim}" stroke-width="6"/>
     <path d="M76 184 L70 116 Q78 92 88 114 Q100 134 112 114 Q122 92 130 116 L124 184" fill="none" stroke="${thread}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>
     <path d="M46 78 Q54 44 84 34" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" opacity=".85"/>
     <rect x="54" y="184" width="92" height="50" rx="14" fill="url(#tin)"/><path d="M56 200 H144 M56 216 H144" stroke="#97A6B5" stroke-width="5" opacity=".7"/>`,
    { bleed: '6' },
  );

export default {
  wire: wire('#B9C6D2', '#E7EDF2'),
  'wire-live': wire('#FFB937', '#FFF3C4', '#FFD84E'),
  lamp: lamp(['#FFFFFF', '#EAF4F9', '#BFD3DF'], '#97A6B5', '#A9BCCA'),
  'lamp-live': lamp(['#FFFEE8', '#FFE36B', '#FFB42E'], '#FF8A1E', '#F29A1E'),
  /** Where the current jumps off. */
  bolt: svg(
    90,
    110,
    `<path d="M52 6 L14 62 H40 L30 104 L78 42 H50 L64 6 Z" fill="#FFD84E" stroke="#fff" stroke-width="8" stroke-linejoin="round"/><path d="M52 6 L14 62 H40 L30 104 L78 42 H50 L64 6 Z" fill="#FFC22E"/>`,
    { bleed: '6' },
  ),
};

import { cheeks, eyes, gleam, line, part, shaded, skin } from '../character.ts';
import { number } from '../digits.ts';

const FUR = skin('fur', '#F2C48E', '#CB8A55', '#8A5230');
const SOIL = `${shaded('soil', '#C08552', '#7E4E2E')}${shaded('grass', '#B5EC6E', '#6CBF4C')}`;

const digits = Object.fromEntries(
  Array.from({ length: 10 }, (_, i) => [`number-${i + 1}`, part(number(i + 1, 0, -62, 88))]),
);

export default {
  ...digits,
  ...eyes(0, 35, -194, 23),
  cheeks: cheeks(0, 62, -160, 18),
  /** The far edge and the dark of the hole. */
  hole: part(
    `<defs>${SOIL}<radialGradient id="deep"><stop stop-color="#3A2015"/><stop offset="1" stop-color="#5E3823"/></radialGradient></defs>
     <ellipse cx="8" cy="22" rx="180" ry="74" fill="#2E6B3F" fill-opacity=".28"/><ellipse cx="0" cy="6" rx="168" ry="70" fill="url(#soil)"/><path d="M-156 -10 A160 62 0 0 1 60 -56" fill="none" stroke="#E7B987" stroke-width="7" stroke-linecap="round" stroke-opacity=".8"/><ellipse cx="0" cy="-8" rx="128" ry="38" fill="url(#deep)"/>`,
  ),
  /** Its near edge, in front of the gopher. */
  rim: part(
    `<defs>${SOIL}</defs><path d="M-168 4 A168 72 0 0 0 168 4 L128 -8 A128 38 0 0 1 -128 -8 Z" fill="url(#soil)"/><path d="M-124 2 A128 36 0 0 0 124 2" fill="none" stroke="#E7B987" stroke-width="6" stroke-linecap="round" stroke-opacity=".7"/>
     <g fill="#E0AA76" fill-opacity=".75"><circle cx="-96" cy="38" r="8"/><circle cx="-44" cy="52" r="6"/><circle cx="62" cy="50" r="9"/><circle cx="112" cy="30" r="6"/></g>
     ${[
       [-150, 44, 1.2],
       [-116, 64, 0.9],
       [128, 60, 1.1],
       [158, 36, 0.9],
       [4, 80, 0.8],
     ]
       .map(
         ([x, y, k]) =>
           `<path d="M-26 0 Q-26 -16 -34 -28 Q-16 -22 -12 -8 Q-10 -30 0 -42 Q8 -26 9 -8 Q16 -22 32 -26 Q24 -14 24 0 Q0 8 -26 0 Z" transform="translate(${x} ${y}) scale(${k})" fill="url(#grass)"/>`,
       )
       .join('')}`,
  ),
  body: part(
    `<defs>${FUR}</defs><ellipse cx="-36" cy="44" rx="27" ry="12" fill="#F0B091"/><ellipse cx="36" cy="44" rx="27" ry="12" fill="#F0B091"/><path d="M0 -256 C66 -256 96 -208 98 -146 C100 -90 108 -4 80 24 C68 44 38 48 0 48 C-38 48 -68 44 -80 24 C-108 -4 -100 -90 -98 -146 C-96 -208 -66 -256 0 -256 Z" fill="url(#fur)"/>
     <path d="M-20 -254 Q-16 -276 -30 -284 M0 -256 Q2 -280 -4 -292 M16 -254 Q20 -274 32 -280" fill="none" stroke="#8A5230" stroke-width="7" stroke-linecap="round"/>${gleam('M-68 -196 Q-52 -232 -22 -240', 11)}`,
  ),
  ear: part(
    `<defs>${FUR}</defs><circle cx="-76" cy="-232" r="25" fill="url(#fur)"/><circle cx="-75" cy="-230" r="13" fill="#F3A08E"/>`,
  ),
  muzzle: part(
    `<defs>${skin('pale', '#FFF8EA', '#F9E0BC', '#DDB083')}</defs><ellipse cx="0" cy="-150" rx="47" ry="34" fill="url(#pale)"/><path d="M-13 -134 H13 V-116 Q13 -108 7 -108 H-7 Q-13 -108 -13 -116 Z" fill="#fff" stroke="#D9BF9C" stroke-width="3"/><path d="M0 -132 V-110" stroke="#D9BF9C" stroke-width="3"/>
     <path d="M-15 -176 Q0 -184 15 -176 Q14 -160 0 -158 Q-14 -160 -15 -176 Z" fill="#6A3626"/><ellipse cx="-4" cy="-174" rx="5" ry="3" fill="#fff" opacity=".65"/>`,
  ),
  sign: part(
    `<defs>${shaded('wood', '#FFE3AE', '#F2BE74')}</defs><rect x="-88" y="-120" width="176" height="124" rx="32" fill="#B5743A"/><rect x="-88" y="-127" width="176" height="122" rx="32" fill="url(#wood)"/><rect x="-76" y="-116" width="152" height="100" rx="24" fill="#FFFDF6"/>`,
  ),
  paw: part(
    `<defs>${FUR}</defs><path d="M-116 -88 Q-120 -54 -90 -46 Q-66 -42 -64 -60 Q-62 -78 -86 -82 Q-96 -98 -116 -88 Z" fill="url(#fur)"/>${line('M-76 -70 Q-69 -67 -68 -60', 3.5, '#8A5230')}`,
  ),
  crumb: part('<ellipse cx="0" cy="0" rx="12" ry="9" fill="#A56A3E"/>', 1),
  /** What the three troops wear. */
  'hat-c': part(
    `<defs>${skin('cap', '#FFF2A0', '#FFC93C', '#E88F1C')}${skin('lamp', '#FFFFFF', '#E8FAFF', '#9AD8F0')}</defs><path d="M-80 -232 Q-78 -310 0 -312 Q78 -310 80 -232 Q0 -256 -80 -232 Z" fill="url(#cap)"/><path d="M-14 -311 H14 L18 -246 Q0 -249 -18 -246 Z" fill="#F2A52A" fill-opacity=".55"/><path d="M-84 -234 Q0 -264 84 -234 Q102 -220 92 -213 Q0 -244 -92 -213 Q-102 -220 -84 -234 Z" fill="#F2A52A"/><circle cx="0" cy="-264" r="23" fill="#8D9AA8"/><circle cx="0" cy="-265" r="17" fill="url(#lamp)"/>${gleam('M-56 -264 Q-46 -294 -24 -298', 8)}`,
  ),
  'hat-f': part(
    [-66, -34, 0, 34, 66]
      .map((x, i) => {
        const y = -264 + Math.abs(x) * 0.42 + (i % 2) * 3;
        const colour = ['#FF9CC4', '#FFFFFF', '#FFB937', '#FFFFFF', '#FF9CC4'][i];
        const petals = [0, 72, 144, 216, 288]
          .map((turn) => `<ellipse cy="-13" rx="10" ry="13" transform="rotate(${turn})"/>`)
          .join('');
        return `<g transform="translate(${x} ${y})"><ellipse cx="-18" cy="10" rx="14" ry="8" fill="#58B048"/><g fill="${colour}">${petals}</g><circle r="8" fill="${i === 2 ? '#E8743B' : '#FFC93C'}"/></g>`;
      })
      .join(''),
  ),
  'hat-l': part(
    `<defs>${skin('leaf', '#D6F68C', '#83D455', '#3C9E43')}</defs><path d="M-100 -214 Q-76 -296 0 -302 Q84 -296 104 -222 Q74 -236 58 -216 Q34 -240 12 -222 Q-14 -244 -36 -220 Q-64 -238 -100 -214 Z" fill="url(#leaf)"/><path d="M0 -298 Q-4 -262 -14 -236 M2 -296 Q-48 -278 -66 -238 M4 -296 Q48 -276 64 -240" fill="none" stroke="#EEFFC8" stroke-opacity=".7" stroke-width="5" stroke-linecap="round"/><path d="M0 -300 q2 -20 18 -26" fill="none" stroke="#3C9E43" stroke-width="9" stroke-linecap="round"/>`,
  ),
};

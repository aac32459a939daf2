import { svg } from '../shapes.ts';

const grey =
  '<filter id="grey"><feColorMatrix type="matrix" values=".2 .35 .1 0 .36 .2 .35 .1 0 .41 .2 .35 .1 0 .47 0 0 0 1 0"/></filter>';
const FIRE =
  'M40 72 C21 72 12 59 13 45 C14 33 23 28 25 16 C31 19 34 24 35 30 C38 22 42 14 45 7 C49 19 67 28 67 46 C67 61 58 72 40 72 Z';

/** A day of the week: practised, missed, still to come. */
export default {
  'day-burning': svg(80, 80, '<emoji name="fire" x="2" y="0" size="76"/>', { scale: 2 }),
  'day-out': svg(
    80,
    80,
    `<defs>${grey}</defs><g filter="url(#grey)"><emoji name="fire" x="2" y="0" size="76"/></g>`,
    { scale: 2 },
  ),
  'day-none': svg(
    80,
    80,
    `<path d="${FIRE}" fill="#fff" fill-opacity=".7" stroke="#E2C48E" stroke-width="4.500" stroke-dasharray="10 8" stroke-linecap="round" stroke-linejoin="round"/>`,
    { scale: 2 },
  ),
  /** What the guide tells in pictures; its tail points to the guide, on the left. */
  bubble: svg(
    250,
    210,
    '<g fill="#D9B27A" transform="translate(0 6)"><rect x="24" y="4" width="222" height="176" rx="62"/><path d="M60 140 Q48 184 10 198 Q66 204 104 166 Z"/></g><g fill="#fff"><rect x="24" y="4" width="222" height="176" rx="62"/><path d="M60 140 Q48 184 10 198 Q66 204 104 166 Z"/></g><rect x="34" y="14" width="202" height="156" rx="54" fill="#FFF6DE"/>',
  ),
  /** Holds the flame: stones in the grass. */
  hearth: svg(
    420,
    120,
    `<defs><linearGradient id="stone" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#F3F1EC"/><stop offset="1" stop-color="#A9A7B4"/></linearGradient><linearGradient id="log" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#D68E4C"/><stop offset="1" stop-color="#8A4D22"/></linearGradient></defs>
     <ellipse cx="210" cy="88" rx="196" ry="28" fill="#24542A" opacity=".25"/>
     <g transform="rotate(-9 210 52)"><rect x="84" y="38" width="252" height="34" rx="17" fill="url(#log)"/><ellipse cx="326" cy="55" rx="10" ry="16" fill="#F7D3A0"/><ellipse cx="326" cy="55" rx="5" ry="9" fill="#D99C5E"/></g><g transform="rotate(9 210 52)"><rect x="84" y="38" width="252" height="34" rx="17" fill="url(#log)"/><ellipse cx="94" cy="55" rx="10" ry="16" fill="#F7D3A0"/><ellipse cx="94" cy="55" rx="5" ry="9" fill="#D99C5E"/></g>
     ${[
       [48, 78, 36, 26],
       [112, 92, 38, 25],
       [182, 97, 36, 23],
       [250, 96, 38, 24],
       [318, 90, 36, 26],
       [374, 76, 34, 26],
     ]
       .map(
         ([x, y, rx, ry]) =>
           `<ellipse cx="${x}" cy="${y! + 4}" rx="${rx}" ry="${ry}" fill="#7F7D8E"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#stone)"/><path d="M${x! - rx! * 0.6} ${y! - 4} q${rx! * 0.2} -${ry! * 0.5} ${rx! * 0.7} -${ry! * 0.55}" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
       )
       .join('')}`,
  ),
};

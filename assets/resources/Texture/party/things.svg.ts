import bird from '../bird/parts.svg.ts';
import { fall, sheetOf, skin, stroke } from '../creature.ts';
import { blur, inner, svg } from '../shapes.ts';

const part = (name: string) => inner(bird[name]!);
const other = (name: string) => `<g transform="scale(-1 1)">${part(name)}</g>`;
const sitting = (eyes: string, beak: string) =>
  `${part('tail-yellow')}${part('foot')}${other('foot')}${part('tuft-yellow')}${part('body-yellow')}${part('wing-yellow')}${other('wing-yellow')}${part('cheek')}${other('cheek')}${part(eyes)}<g transform="translate(36 0)">${part(eyes)}</g>${part(beak)}`;

const maraca = (light: string, face: string, dark: string) =>
  svg(
    60,
    124,
    `<defs>${skin('ball', [light, face, dark, dark])}${fall('wood', '#F2C88C', '#B9783E')}</defs><rect x="24" y="62" width="12" height="58" rx="6" fill="url(#wood)"/><ellipse cx="30" cy="36" rx="27" ry="33" fill="url(#ball)"/>
     ${stroke('M6 46 Q30 60 54 46', 6, '#fff', 'opacity=".85"')}${stroke('M9 56 Q30 68 51 56', 5, '#FFD24D')}<ellipse cx="20" cy="20" rx="6" ry="8" fill="#fff" fill-opacity=".75" transform="rotate(24 20 20)"/>`,
  );

export default {
  ...sheetOf(
    { width: 200, height: 200, below: 40 },
    { 'bird-quiet': sitting('eye', 'beak'), 'bird-sings': sitting('eye-happy', 'beak-open') },
  ),
  'maraca-red': maraca('#FFC3B4', '#F5624F', '#BE3529'),
  'maraca-blue': maraca('#C8EEFF', '#47AEE8', '#2277B6'),
  note: svg(
    56,
    70,
    `<defs>${fall('ink', '#FFC65C', '#F58A2E')}</defs><g fill="none" stroke="#fff" stroke-width="17" stroke-linecap="round" stroke-linejoin="round"><path d="M24 52 V14 L44 10 V22"/><circle cx="17" cy="54" r="6"/></g><path d="M24 52 V14 L44 10 V22 L24 27" fill="url(#ink)" stroke="#F58A2E" stroke-width="7" stroke-linejoin="round"/><ellipse cx="16" cy="54" rx="12" ry="9.5" fill="url(#ink)" transform="rotate(-18 16 54)"/>`,
  ),
  mushroom: svg(
    240,
    170,
    `<defs>${fall('cap', '#FF8F7C', '#D93F38')}${fall('stem', '#FFF6E0', '#EBCB9E')}</defs><path d="M88 92 C84 130 78 150 70 160 Q120 176 170 160 C162 150 156 130 152 92 Z" fill="url(#stem)"/><path d="M6 92 C6 34 60 6 120 6 C180 6 234 34 234 92 C234 116 180 112 120 112 C60 112 6 116 6 92 Z" fill="url(#cap)"/>
     <ellipse cx="66" cy="52" rx="20" ry="15" fill="#fff" fill-opacity=".95" transform="rotate(-24 66 52)"/><ellipse cx="134" cy="38" rx="24" ry="15" fill="#fff" fill-opacity=".95"/><ellipse cx="192" cy="72" rx="17" ry="14" fill="#fff" fill-opacity=".95" transform="rotate(26 192 72)"/><ellipse cx="110" cy="84" rx="14" ry="9" fill="#fff" fill-opacity=".95"/>${stroke('M22 74 Q34 34 76 22', 7, '#fff', 'opacity=".5"')}`,
  ),
  bubble: svg(
    340,
    340,
    `<defs><radialGradient id="soap" cx=".42" cy=".38" r=".62"><stop offset=".55" stop-color="#fff" stop-opacity=".06"/><stop offset=".8" stop-color="#9FE3FF" stop-opacity=".35"/><stop offset=".93" stop-color="#F7B6EE" stop-opacity=".55"/><stop offset="1" stop-color="#FFF3B8" stop-opacity=".8"/></radialGradient></defs><circle cx="170" cy="170" r="162" fill="url(#soap)" stroke="#fff" stroke-opacity=".85" stroke-width="5"/>
     ${stroke('M52 142 Q68 72 138 48', 15, '#fff', 'opacity=".85"')}<circle cx="46" cy="172" r="8" fill="#fff" fill-opacity=".85"/>${stroke('M286 212 Q268 262 224 284', 9, '#fff', 'opacity=".6"')}`,
  ),
  wand: svg(
    60,
    130,
    `<defs>${fall('wood', '#FFC65C', '#E9822A')}</defs><circle cx="30" cy="30" r="22" fill="none" stroke="url(#wood)" stroke-width="9"/><rect x="25.500" y="50" width="9" height="76" rx="4.500" fill="url(#wood)"/>`,
  ),
  /** Verdicts: a sticker with two leaves, like the mascot's. */
  right: svg(
    230,
    230,
    `<defs>${skin('face', ['#C9F58A', '#74D04A', '#3FA33A', ''])}${blur('soft', 7)}</defs><circle cx="115" cy="124" r="96" fill="#2B5A3A" fill-opacity=".3" filter="url(#soft)"/><circle cx="115" cy="112" r="100" fill="#fff"/><circle cx="115" cy="112" r="87" fill="url(#face)"/>${stroke('M46 84 Q60 46 98 36', 11, '#fff', 'opacity=".55"')}`,
  ),
  wrong: svg(
    230,
    230,
    `<defs>${skin('face', ['#FFD2C4', '#FB8A72', '#E1553F', ''])}${blur('soft', 7)}</defs><circle cx="115" cy="124" r="96" fill="#5A2B2B" fill-opacity=".28" filter="url(#soft)"/><circle cx="115" cy="112" r="100" fill="#fff"/><circle cx="115" cy="112" r="87" fill="url(#face)"/>${stroke('M46 84 Q60 46 98 36', 11, '#fff', 'opacity=".55"')}`,
  ),
  tick: svg(
    150,
    120,
    `${stroke('M24 66 L58 98 L126 26', 30, '#2F8A33', 'opacity=".35" transform="translate(0 6)"')}${stroke('M24 62 L58 94 L126 22', 27, '#fff')}`,
  ),
  cross: svg(
    120,
    120,
    `${stroke('M28 32 L92 96 M92 32 L28 96', 26, '#B23A2B', 'opacity=".35" transform="translate(0 5)"')}${stroke('M28 28 L92 92 M92 28 L28 92', 24, '#fff')}`,
  ),
};

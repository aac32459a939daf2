import { cheeks, eyes, gleam, groundShadow, line, mouths, part, shaded, skin } from '../character.ts';
import { blur, svg } from '../shapes.ts';

const COLOURS = {
  green: ['#E4FB9A', '#9FE055', '#4FAA3B', '#FF9A4A', '#D9601F'],
  pink: ['#FFE0EA', '#FF9FC0', '#DD5C8E', '#8E7BEA', '#5F4BC0'],
  yellow: ['#FFF8B8', '#FFD44E', '#EC9420', '#4DBBE8', '#2381B8'],
} as const;

/** All of it for a caterpillar whose segments are 190 across; shorter ones are drawn smaller. */
const drawings: Record<string, string> = {
  ...eyes(0, 34, -128, 25),
  ...mouths(0, -92, 20),
  cheeks: cheeks(0, 64, -96, 19),
  shadow: groundShadow(92, 17),
  wing: part(
    `<defs>${skin('wing', '#FFFFFF', '#BDEBFF', '#62B9EE')}</defs><path d="M0 -150 C30 -250 150 -300 190 -236 C222 -180 130 -136 0 -140 Z" fill="url(#wing)"/><path d="M0 -140 C90 -142 150 -112 128 -66 C104 -24 30 -66 0 -134 Z" fill="url(#wing)"/>
     <circle cx="142" cy="-228" r="19" fill="#fff" opacity=".8"/><circle cx="98" cy="-202" r="11" fill="#fff" opacity=".7"/><circle cx="92" cy="-84" r="12" fill="#fff" opacity=".8"/>`,
    1.2,
  ),
};

for (const [name, [light, middle, dark, shoe, sole]] of Object.entries(COLOURS)) {
  drawings[`${name}-segment`] = part(
    `<defs>${skin('body', light, middle, dark)}</defs><ellipse cx="0" cy="-108" rx="95" ry="93" fill="url(#body)"/>${gleam('M-66 -146 Q-50 -178 -16 -188', 12)}<circle cx="-74" cy="-122" r="6" fill="#fff" opacity=".5"/>`,
  );
  drawings[`${name}-tail`] = part(
    `<defs>${shaded('tip', middle, dark)}</defs><path d="M60 -66 Q124 -62 128 -104 Q100 -98 76 -128 Z" fill="url(#tip)"/>`,
  );
  drawings[`${name}-shoe`] = part(
    `<defs>${shaded('shoe', shoe, sole)}</defs><path d="M-24 -34 H-2 V-14 Q-2 0 -16 0 H-44 Q-58 0 -54 -12 Q-48 -22 -30 -20 Z" fill="url(#shoe)"/>${gleam('M-46 -11 Q-40 -15 -32 -15', 4, 0.7)}`,
  );
  drawings[`${name}-head`] = part(
    `<defs>${skin('body', light, middle, dark)}</defs><path d="M0 -218 C68 -218 104 -172 102 -118 C100 -62 58 -30 0 -30 C-58 -30 -100 -62 -102 -118 C-104 -172 -68 -218 0 -218 Z" fill="url(#body)"/>${gleam('M-70 -158 Q-54 -192 -18 -202', 13)}<circle cx="-80" cy="-134" r="6.5" fill="#fff" opacity=".5"/>`,
  );
  drawings[`${name}-feeler`] = part(
    `<defs>${skin('knob', '#FFF', shoe, sole)}</defs>${line('M-34 -208 Q-44 -248 -66 -262', 10, dark)}<circle cx="-70" cy="-268" r="17" fill="url(#knob)"/>`,
  );
}

/** What a segment carries: a given number, a place to fill, a number just found. */
const plate = (fill: string, line: string, width: number, glow = '') =>
  svg(
    136,
    136,
    `<defs>${blur('soft', 6)}</defs>${glow && `<circle cx="68" cy="68" r="70" fill="${glow}" fill-opacity=".6" filter="url(#soft)"/>`}<circle cx="68" cy="68" r="${68 - width / 2}" fill="${fill}" stroke="${line}" stroke-width="${width}"/>`,
    { bleed: '18' },
  );

export default {
  ...drawings,
  plate: plate('#FFFDF6', '#F3E2BC', 6),
  'plate-next': plate('#FFFFFF', '#159AD9', 10, '#36B3EE'),
  'plate-right': plate('#EAF8DD', '#58C23F', 9),
};

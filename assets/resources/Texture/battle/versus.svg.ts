import { blur, fade, svg } from '../shapes.ts';

const HALF = { width: 768, height: 960, slant: 110 };

/** One side of the screen, with an edge of light towards the other: 14 of it, up or down. */
const half = (edge: string, light: string, dark: string, inwards: number) =>
  svg(
    HALF.width,
    HALF.height,
    `<defs>${fade('face', light, dark)}</defs><path d="${edge}" fill="#fff"/><g transform="translate(0 ${inwards})"><path d="${edge}" fill="url(#face)"/></g>
     <g fill="#fff" opacity=".1">${[0, 1, 2, 3, 4].map((i) => `<path d="M${i * 190 - 60} 800 L${i * 190 + 240} 130 h70 L${i * 190 + 30} 800 Z"/>`).join('')}</g>`,
    { scale: 0.75 },
  );

/** Thick letters with a golden rim. */
const letter = (path: string) =>
  svg(
    200,
    220,
    `<defs>${fade('gold', '#FFF3A8', '#FFB42E')}${blur('soft', 6)}</defs><g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="${path}" stroke="#3A2466" stroke-opacity=".35" stroke-width="66" transform="translate(0 12)" filter="url(#soft)"/><path d="${path}" stroke="#B9650C" stroke-width="64" transform="translate(0 7)"/><path d="${path}" stroke="#fff" stroke-width="64"/><path d="${path}" stroke="url(#gold)" stroke-width="44"/></g>`,
  );

const { width, height, slant } = HALF;

/** Who plays against whom. */
export default {
  'versus-blue': half(`M0 ${slant} L${width} 0 V${height} H0 Z`, '#7FD0FA', '#2C6FD0', 14),
  'versus-red': half(`M0 0 H${width} V${height - slant} L0 ${height} Z`, '#FFA3A6', '#D23457', -14),
  'versus-v': letter('M48 46 L100 172 L152 46'),
  'versus-s': letter('M146 66 C128 38 58 36 58 78 C58 118 146 100 146 142 C146 186 72 184 54 152'),
};

import { blur, box, svg } from '../shapes.ts';

/** Waiting blanks are pale and dashed; the next one is white, with a thick line and a glow around it. */
const GLOW = 16;

function dashes(width: number, height: number, radius: number, length = 26): string {
  const around = 2 * (width + height - 4 * radius) + 2 * Math.PI * radius;
  const step = around / Math.round(around / length);
  return `stroke-dasharray="${step * 0.58} ${step * 0.42}" stroke-linecap="round"`;
}

const rim = (w: number, h: number, r: number, line: number, look: string) =>
  box(line / 2, line / 2, w - line, h - line, r - line / 2, `stroke-width="${line}" ${look}`);

function waiting(w: number, h: number, r: number) {
  const line = w < 100 ? 4 : 5;
  return svg(
    w,
    h,
    rim(
      w,
      h,
      r,
      line,
      `fill="#EFF8FC" stroke="#8FCFEB" ${dashes(w - line, h - line, r - line / 2, w < 100 ? 20 : 26)}`,
    ),
    { slice: `${r + 2}` },
  );
}

function next(w: number, h: number, r: number) {
  const line = w < 100 ? 7 : 9;
  return svg(
    w,
    h,
    `<defs>${blur('soft', 6)}</defs>${box(-5, -5, w + 10, h + 10, r + 5, 'fill="#36B3EE" opacity=".55" filter="url(#soft)"')}
     ${rim(w, h, r, line, 'fill="#FFFFFF" stroke="#159AD9"')}`,
    { slice: `${r + 4}`, bleed: `${GLOW}` },
  );
}

function solid(w: number, h: number, r: number, ground: string, stroke: string, line = w < 100 ? 4 : 6) {
  return svg(w, h, rim(w, h, r, line, `fill="${ground}" stroke="${stroke}"`), { slice: `${r + 4}` });
}

const SIZES = {
  a: [120, 136, 32],
  'a-wide': [168, 136, 32],
  b: [112, 112, 28],
  c: [88, 84, 22],
  /** Numbers in circles. */
  o: [132, 132, 66],
} as const;

const family: Record<string, string> = {};
for (const [name, [w, h, r]] of Object.entries(SIZES)) {
  family[`${name}-wait`] = waiting(w, h, r);
  family[`${name}-next`] = next(w, h, r);
  family[`${name}-typed`] = solid(w, h, r, '#F4FBFE', '#8FCFEB');
  family[`${name}-right`] = solid(w, h, r, '#EAF8DD', '#58C23F', w < 100 ? 6 : 8);
  family[`${name}-wrong`] = solid(w, h, r, '#FDECE6', '#F0705F', w < 100 ? 6 : 8);
}
export default { ...family, 'o-given': solid(132, 132, 66, '#FFFDF6', '#E3CFA6') };

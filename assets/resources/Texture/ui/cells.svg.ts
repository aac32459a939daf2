import { box, svg } from '../shapes.ts';

/** What a place to fill looks like: its line, its ground, and whether the line is dashed. */
const STATES = {
  '': { line: '#5BBBE4', ground: '#E4F5FC', dashed: true },
  '-active': { line: '#FF9A2E', ground: '#FFF4DE', dashed: true },
  '-right': { line: '#58C23F', ground: '#EAF9DF', dashed: false },
  '-wrong': { line: '#F0705F', ground: '#FDEBE6', dashed: false },
};

const LINE = 6;

/** The length of a dashed line once around, in whole dashes, so that it closes without a seam. */
function dashes(width: number, height: number, radius: number): string {
  const around = 2 * (width + height - 4 * radius) + 2 * Math.PI * radius;
  const step = around / Math.round(around / 28);
  return `stroke-dasharray="${step * 0.6} ${step * 0.4}"`;
}

function frame(width: number, height: number, radius: number, { line, ground, dashed }: (typeof STATES)['']) {
  const [w, h, r] = [width - LINE, height - LINE, radius - LINE / 2];
  const dash = dashed ? `${dashes(w, h, r)} stroke-linecap="round"` : '';
  return svg(
    width,
    height,
    box(LINE / 2, LINE / 2, w, h, r, `fill="${ground}" stroke="${line}" stroke-width="${LINE}" ${dash}`),
    { slice: `${radius + 2}` },
  );
}

/** Blanks of one, two and three digits, square cells for tables and boards. */
const SIZES = {
  blank: [112, 136, 32],
  'blank-wide': [150, 136, 32],
  'blank-long': [210, 136, 32],
  cell: [88, 88, 22],
} as const;

const family: Record<string, string> = {};
for (const [name, [width, height, radius]] of Object.entries(SIZES)) {
  for (const [state, look] of Object.entries(STATES))
    family[name + state] = frame(width, height, radius, look);
}
family['cell-plain'] = frame(88, 88, 22, { line: '#EBD9B4', ground: '#FFFDF6', dashed: false });
family['cell-chosen'] = frame(88, 88, 22, { line: '#F58A1F', ground: '#FFC65C', dashed: false });

export default family;

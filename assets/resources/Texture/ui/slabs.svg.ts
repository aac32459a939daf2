import { box, fade, SHADOW, type Slab, slab, svg, TONES, type Tone } from '../shapes.ts';

const BUTTON: Slab = { width: 96, height: 116, radius: 34, edge: 10 };
/** Nearly all of its height: a lower button is a smaller one, and its shading has no gap. */
const BUTTON_SLICE = '52 42 62 42';

/** Buttons and keys, at rest and pressed; grey is the disabled one. */
function buttons(): Record<string, string> {
  const family: Record<string, string> = {};
  for (const name of ['green', 'orange', 'blue', 'red', 'cream', 'grey'] as const) {
    const look = { ...BUTTON, gleam: name !== 'cream' && name !== 'grey' };
    family[`button-${name}`] = plate(TONES[name], look, BUTTON_SLICE);
    family[`button-${name}-pressed`] = plate(TONES[name], { ...look, pressed: true }, BUTTON_SLICE);
  }
  return family;
}

function plate(tone: Tone, look: Slab, slice: string): string {
  return svg(look.width, look.height, slab(tone, look), { slice, bleed: SHADOW });
}

/** A wide tray that rises from the lower edge of the screen. */
function tray(light: string, dark: string, rim: string): string {
  const shape = (y: number) => `M0 200 V${60 + y} Q0 ${y} 60 ${y} H80 Q140 ${y} 140 ${60 + y} V200 Z`;
  return svg(
    140,
    200,
    `<defs>${fade('face', light, dark)}</defs><path d="${shape(0)}" fill="${rim}"/><path d="${shape(8)}" fill="url(#face)"/>`,
    { slice: '76 64 4 64' },
  );
}

/** A plain field set into a plate. */
function well(fill: string, line: string, radius: number): string {
  const size = 2 * radius + 16;
  return svg(
    size,
    size,
    box(2, 2, size - 4, size - 4, radius, `fill="${fill}" stroke="${line}" stroke-width="4"`),
    {
      slice: `${radius + 4}`,
    },
  );
}

export default {
  ...buttons(),
  panel: plate(TONES.cream, { width: 136, height: 240, radius: 56, edge: 12, rim: 8 }, '64 62 72 62'),
  card: plate(TONES.cream, { width: 104, height: 160, radius: 44, edge: 10 }, '50 48 58 48'),
  row: plate(TONES.white, { width: 76, height: 90, radius: 28, edge: 7 }, '34 34 41 34'),
  pill: plate(TONES.white, { width: 92, height: 84, radius: 38, edge: 6 }, '40 42 43 42'),
  'tray-keys': tray('#FFE3A6', '#FBCB7C', '#FFF3D2'),
  'tray-tabs': tray('#FFFFFF', '#FFFBF0', '#F3E7CC'),
  field: well('#FFFFFF', '#E9D9B8', 26),
  'field-sunk': well('#FBEBCB', '#F0D9AB', 26),
  toast: svg(90, 90, box(0, 0, 90, 90, 40, 'fill="#3A2A1C" opacity=".82"'), { slice: '42' }),
  shade: svg(8, 8, '<rect width="8" height="8" fill="#16364A" opacity=".62"/>', { slice: '2', scale: 1 }),
  /** For what stands on it without a panel: nothing below is read or counted through it. */
  night: svg(8, 8, '<rect width="8" height="8" fill="#123041" opacity=".95"/>', { slice: '2', scale: 1 }),
};

import { svg } from './shapes.ts';

/** Where a piece lies on the whole drawing: its middle, y up from the figure's origin, and what it turns about. */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  pivot?: number[];
}

/** Of a piece that was not measured yet. */
const UNKNOWN: Place = { x: 0, y: 0, width: 8, height: 8 };

/**
 * Cuts the pieces of figures out of drawings whose origin is the figure's own. `tools/pictures/measure.ts`
 * finds their places.
 */
export function cut(
  places: Record<string, Place>,
  drawings: Record<string, string>,
  scale = 1.8,
): Record<string, string> {
  return Object.fromEntries(
    Object.entries(drawings).map(([name, drawing]) => {
      const { x, y, width, height } = places[name] ?? UNKNOWN;
      const whole = svg(width, height, drawing, { scale });
      return [name, whole.replace('viewBox="0 0', `viewBox="${x - width / 2} ${-y - height / 2}`)];
    }),
  );
}

/** The eyes, cheeks and mouth of the mascot, for pictures that stand still; the middle of the face at x, y. */
export function faceAt(
  x: number,
  y: number,
  size: number,
  mood: 'awake' | 'glad' = 'awake',
  mouth = true,
): string {
  const ink = '#2C3A2A';
  const eye = (side: number) =>
    mood === 'awake'
      ? `<ellipse cx="${28 * side}" cy="-18" rx="18" ry="22.5" fill="${ink}"/><circle cx="${28 * side + 6.5}" cy="-27" r="7.6" fill="#fff"/><circle cx="${28 * side - 6}" cy="-9" r="3.8" fill="#fff"/>`
      : `<path d="M${28 * side - 16} -12 q16 -22 32 0" fill="none" stroke="${ink}" stroke-width="8" stroke-linecap="round"/>`;
  return `<g transform="translate(${x} ${y}) scale(${size})"><ellipse cx="-52" cy="10" rx="15" ry="10" fill="#FF9A8B" fill-opacity=".6"/><ellipse cx="52" cy="10" rx="15" ry="10" fill="#FF9A8B" fill-opacity=".6"/>${eye(-1)}${eye(1)}${mouth ? `<path d="M-18 15 Q0 32 18 15" fill="none" stroke="${ink}" stroke-width="7" stroke-linecap="round"/>` : ''}</g>`;
}

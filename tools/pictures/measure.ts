/**
 * Measures the pieces of figures and writes their places to the folder's `parts.json`; what they turn about stays:
 * `tsx tools/pictures/measure.ts farm`, after a change to the `drawings` of `assets/resources/Texture/farm`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import type { Place } from '../../assets/resources/Texture/cut.ts';

/** Pieces lie within this distance of their figure's origin. */
const REACH = 700;
const PIXELS_PER_UNIT = 2;
const MARGIN = 2;

async function measure(drawing: string): Promise<Omit<Place, 'pivot'>> {
  const view = `viewBox="${-REACH} ${-REACH} ${2 * REACH} ${2 * REACH}"`;
  const { width, height, pixels } = await renderAsync(
    `<svg xmlns="http://www.w3.org/2000/svg" ${view}>${drawing}</svg>`,
    { fitTo: { mode: 'width', value: 2 * REACH * PIXELS_PER_UNIT } },
  );
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3]! <= 2) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  const low = (pixel: number) => Math.floor(pixel / PIXELS_PER_UNIT - REACH) - MARGIN;
  const high = (pixel: number) => Math.ceil(pixel / PIXELS_PER_UNIT - REACH) + MARGIN;
  const [x1, x2, y1, y2] = [low(left), high(right), low(top), high(bottom)];
  return { x: (x1 + x2) / 2, y: -(y1 + y2) / 2, width: x2 - x1, height: y2 - y1 };
}

function union(a: Place, b: Place): Place {
  const [left, bottom] = [
    Math.min(a.x - a.width / 2, b.x - b.width / 2),
    Math.min(a.y - a.height / 2, b.y - b.height / 2),
  ];
  const [right, top] = [
    Math.max(a.x + a.width / 2, b.x + b.width / 2),
    Math.max(a.y + a.height / 2, b.y + b.height / 2),
  ];
  return { x: (left + right) / 2, y: (bottom + top) / 2, width: right - left, height: top - bottom };
}

interface Measured {
  drawings?: Record<string, string>;
  /** Pieces that skins put in each other's place: they share one box. */
  exchanged?: string[][];
}

const folder = join(import.meta.dirname, '../../assets/resources/Texture', process.argv[2] ?? '');
const file = join(folder, 'parts.json');
const known: Record<string, Partial<Place>> = JSON.parse(readFileSync(file, 'utf8'));
const places: Record<string, Place> = {};
for (const source of readdirSync(folder).filter((name) => name.endsWith('.svg.ts'))) {
  const { drawings = {}, exchanged = [] }: Measured = await import(join(folder, source));
  for (const [name, drawing] of Object.entries(drawings))
    places[name] = { ...(await measure(drawing)), pivot: known[name]?.pivot };
  for (const names of exchanged) {
    const around = names.map((name) => places[name]!).reduce(union);
    for (const name of names) Object.assign(places[name]!, around, { pivot: places[name]!.pivot });
  }
}
const lines = Object.entries(places).map(([name, place]) => `  "${name}": ${JSON.stringify(place)}`);
writeFileSync(file, `{\n${lines.join(',\n')}\n}\n`);
console.log(`${lines.length} pieces in ${file}`);

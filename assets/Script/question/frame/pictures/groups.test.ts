import { expect, it } from 'vitest';
import { fromBelow, inColumn, inOrder, inRow, scattered } from './groups.ts';

const areas = [
  { width: 590, height: 370 },
  { width: 180, height: 314 },
  { width: 136, height: 182 },
  { width: 210, height: 668 },
];

it.each([
  ['in order', inOrder],
  ['in a column', inColumn],
  ['in a row', inRow],
  ['in rows from below', fromBelow],
  ['anywhere', scattered],
])('things that stand %s can be told apart, and stay within their area', (_, stand) => {
  for (const area of areas)
    for (let most = 1; most <= 12; most++)
      for (let count = 0; count <= most; count++) {
        const { size, places } = stand(count, area, most);
        expect(places).toHaveLength(count);
        for (const [i, { x, y }] of places.entries()) {
          expect(Math.abs(x) + size / 2).toBeLessThanOrEqual(area.width / 2 + 0.01);
          expect(Math.abs(y) + size / 2).toBeLessThanOrEqual(area.height / 2 + 0.01);
          for (const other of places.slice(i + 1))
            expect(Math.hypot(other.x - x, other.y - y)).toBeGreaterThan(size);
        }
      }
});

it.each([Number.NaN, -1, 2.5, 1000])('nobody can count %s things', (count) => {
  expect(() => inOrder(count, areas[0]!)).toThrow();
});

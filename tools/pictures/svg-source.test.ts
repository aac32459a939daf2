import { expect, test } from 'vitest';
import { spreadColours } from './spread-colours.ts';
import { svgSource } from './svg-source.ts';

test('a shadow outside the box is drawn, but does not count for the size', () => {
  const root = 'viewBox="10 20 100 50" width="200" height="100" data-slice="8" data-bleed="4 0 12"';
  const source = svgSource('Texture/ui/plate', `<svg xmlns="http://www.w3.org/2000/svg" ${root}><g/></svg>`);
  expect(source).toMatchObject({
    width: 200,
    height: 100,
    slice: { top: 8, right: 8, bottom: 8, left: 8 },
    bleed: { top: 4, right: 0, bottom: 12, left: 0 },
  });
  expect(source.svg()).toContain('width="200" height="116" viewBox="10 18 100 58"');
  expect(() => svgSource('broken', '<svg><g/></svg>')).toThrow('broken');
});

test('what is transparent takes the colours around it, and what is seen keeps its own', () => {
  const [red, none] = [
    [200, 10, 20, 255],
    [0, 255, 0, 1],
  ] as const;
  const rgba = Buffer.from([...red, ...none, ...none, ...none]);
  spreadColours(rgba, 4, 1);
  const pixels = [0, 4, 8, 12].map((at) => [...rgba.subarray(at, at + 4)]);
  expect(pixels[0]).toEqual(red);
  for (const [r, g, , alpha] of pixels.slice(1)) {
    expect(r).toBeGreaterThan(180);
    expect(g).toBeLessThan(30);
    expect(alpha).toBe(1);
  }
});

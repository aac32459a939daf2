import { expect, test } from 'vitest';
import { fitWindow } from './fit.ts';

test.each([
  ['a phone, filled', 384, 800, { left: 0, top: 0, width: 384, height: 800 }],
  ['a very long phone, with bands above and below', 360, 900, { left: 0, width: 360, height: 779.5 }],
  ['a tablet, filled', 768, 1024, { left: 0, top: 0, width: 768, height: 1024 }],
  [
    'a desktop window, a phone in its middle',
    1920,
    1080,
    { left: 656.3, top: 0, width: 607.5, height: 1080 },
  ],
])('%s', (_name, width, height, expected) => {
  const fit = fitWindow(width, height);
  for (const [side, value] of Object.entries(expected))
    expect(fit[side as keyof typeof fit]).toBeCloseTo(value, 0);
  expect(fit.scale).toBeCloseTo(fit.width / 768);
});

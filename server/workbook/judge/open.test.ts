import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openPhoto, withoutTexts } from './open.ts';

let folder = '';
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'opened-'));
});
afterAll(() => rm(folder, { recursive: true }));

const white = (width: number, height: number) =>
  sharp({ create: { width, height, channels: 3, background: '#fff' } });

test.each([
  ['25 million pixels', true, white(5000, 5000)],
  ['a line of 12,001', false, white(12_001, 1)],
  ['a column of 12,001', false, white(1, 12_001)],
  ['18.8 million with a fourth channel', false, white(12_000, 1570).ensureAlpha()],
  ['12.6 million of 16 bits', false, white(12_000, 1050).toColourspace('rgb16')],
])('a picture of %s is opened: %s', async (_, isOpened, picture) => {
  const file = join(folder, 'photo.png');
  await writeFile(file, await picture.png({ compressionLevel: 1 }).toBuffer());
  expect((await openPhoto(file)) !== undefined).toBe(isOpened);
});

test("a PNG's packed texts are never opened, and it is turned as it says", async () => {
  const png = await white(20, 10).withMetadata({ orientation: 6 }).png().toBuffer();
  const text = Buffer.from('\0\0\0\x0czTXtnote\0\0packed\0\0\0\0', 'latin1');
  const plain = withoutTexts(png);
  expect(withoutTexts(Buffer.concat([png.subarray(0, 33), text, png.subarray(33)]))).toEqual(plain);
  expect((await sharp(plain).metadata()).autoOrient).toEqual({ width: 10, height: 20 });
});

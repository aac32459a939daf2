import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { judgeApart } from './apart.ts';
import { UNREADABLE } from './result.ts';

let folder = '';
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'apart-'));
});
afterAll(() => rm(folder, { recursive: true }));

const white = (side: number) =>
  sharp({ create: { width: side, height: side, channels: 3, background: '#fff' } })
    .jpeg({ progressive: true, chromaSubsampling: '4:4:4' })
    .toBuffer();

/** Looks at the whole picture thousands of times, and never sees anything. */
async function busyPhoto() {
  const photo = await white(4000);
  const [start, end] = [photo.subarray(0, -2), photo.subarray(-2)];
  const table = Buffer.from([0xff, 0xc4, 0, 20, 0x10, 1, ...Array(15).fill(0), 0xe0]);
  // "16,384 empty blocks" is said 16 times, in 15 bits each.
  const scan = Buffer.concat([Buffer.from([0xff, 0xda, 0, 8, 1, 1, 0, 1, 63, 0]), Buffer.alloc(30)]);
  return Buffer.concat([start, table, ...Array(8000).fill(scan), end]);
}

test.each([
  ['keeps whoever opens it busy for a minute', busyPhoto],
  ['takes more memory than a photo may', () => white(8000)],
])('a photo that %s ends its own process only', async (_, make) => {
  const file = join(folder, 'photo.jpg');
  await writeFile(file, await make());
  // On a busy machine its time may be over before its work has been too much.
  const judged = judgeApart(file, async () => []).catch(() => UNREADABLE);
  expect(await judged).toBe(UNREADABLE);
});

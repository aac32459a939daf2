import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { findPicture } from '../../engine/assets/pictures.ts';

const ASSETS = join(import.meta.dirname, '../../assets');

test('every picture that the game names exists', () => {
  const missing = readdirSync(ASSETS, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(d|test|svg)\.tsx?$/.test(file))
    .flatMap((file) => {
      const names = readFileSync(join(ASSETS, file), 'utf8').matchAll(/(['"`])(Texture\/[\w/-]*[\w-])\1/g);
      return [...names].map(([, , path = '']) => `${path} in ${file}`);
    })
    .filter((use) => !findPicture(use.split(/\/spriteFrame| in /)[0]!));
  expect(missing).toEqual([]);
});

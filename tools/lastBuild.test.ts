import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { keepLastBuild } from './lastBuild.ts';

test('an upgrade leaves the files of the last build and no older ones, also when it is built twice', () => {
  const folder = mkdtempSync(join(tmpdir(), 'builds-'));
  mkdirSync(join(folder, 'assets'));
  const build = (...names: string[]) => {
    const files = ['index.html', ...names.map((name) => `assets/${name}.js`)];
    for (const file of files) for (const end of ['', '.br']) writeFileSync(join(folder, file + end), '');
    keepLastBuild(folder, files);
    return readdirSync(join(folder, 'assets')).filter((name) => name.endsWith('.br'));
  };
  build('a', 'kept');
  expect(build('b', 'kept')).toEqual(['a.js.br', 'b.js.br', 'kept.js.br']);
  expect(build('b', 'kept')).toEqual(['a.js.br', 'b.js.br', 'kept.js.br']);
  expect(build('c', 'kept')).toEqual(['b.js.br', 'c.js.br', 'kept.js.br']);
  rmSync(folder, { recursive: true });
});

import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { packGroup } from './pack.ts';
import { svgSource } from './svg-source.ts';

test('a faulty picture is named at every build and keeps no other from being packed', async () => {
  const cache = mkdtempSync(join(tmpdir(), 'pictures-'));
  const drawing = (path: string, shape: string) => svgSource(path, `<svg viewBox="0 0 9 9">${shape}</svg>`);
  const sources = [
    drawing('Texture/good', '<rect width="9" height="9"/>'),
    drawing('Texture/unclosed', '<rect>'),
    drawing('Texture/unknown', '<emoji name="no such thing"/>'),
  ];
  for (const _ of [1, 2]) {
    const problems: string[] = [];
    const { pictures } = await packGroup('group', sources, cache, (problem) => problems.push(problem));
    expect(Object.keys(pictures)).toEqual(['Texture/good']);
    expect(problems.sort()).toEqual([
      expect.stringMatching(/^Texture\/unclosed: /),
      expect.stringMatching(/^Texture\/unknown: /),
    ]);
  }
  rmSync(cache, { recursive: true });
});

import { existsSync } from 'node:fs';
import { expect, it, vi } from 'vitest';
import { filmRows } from '#curriculum/packaged/films';
import { travelOfChapter } from '#curriculum/travels';
import { Stage as Screen } from '#engine/testing/stage';
import { defineResources } from '../assets/resources/index.ts';
import { type Film, Stage } from './stage/Stage.tsx';

const films = import.meta.glob<Film>('./*.tsx', { eager: true, import: 'default' });

defineResources();

it.each(Object.entries(films))('%s plays to its end, and is listed with its level', async (file, film) => {
  const complaint = vi.spyOn(console, 'error');
  const screen = new Screen({ height: 1024 });
  let isOver = false;
  void film.play(Stage.open()).then(() => {
    isOver = true;
  });
  await screen.until(() => isOver, 90);
  expect(complaint).not.toHaveBeenCalled();
  expect(travelOfChapter(film.chapter)).toBeDefined();
  const url = `films/${file.slice('./'.length, -'.tsx'.length)}.mp4`;
  expect(filmRows().find((row) => row.url === url)).toMatchObject({ name: film.name, topicId: film.chapter });
  expect(existsSync(`public/${url}`)).toBe(true);
});

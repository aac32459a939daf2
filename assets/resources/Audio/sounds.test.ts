/*
 * Checks the game's sounds from two sides. Paths from the catalogue and from hand-kept lists must
 * load as audio clips, while the recipes behind tunes, effects and questions are measured
 * directly. Tunes are judged by length and note counts alone; effects are rendered to samples,
 * from which loudness and the share of high frequencies are taken.
 */
import { expect, test } from 'vitest';
import { assets } from '#engine';
import { loudest } from '#engine/audio/synth/loudness';
import { readNotes } from '#engine/audio/synth/notation';
import type { Recipe } from '#engine/audio/synth/recipe';
import { recipeSeconds, render, SAMPLE_RATE } from '#engine/audio/synth/render';
import { AudioClips } from '#script/app/sound/AudioClips';
import { effects } from './effects.ts';
import { questions } from './questions.ts';
import { tunes } from './tunes.ts';

const has = async (path: string) => !!(await assets.load(path, 'audioClip'));

test('every clip of the catalogue has a sound', async () => {
  const paths = Object.values(AudioClips.Instance) as string[];
  // Gathered first, so that a failure lists every missing path at once.
  const silent = [];
  for (const path of paths) if (!(await has(path))) silent.push(path);
  expect(silent).toEqual([]);
});

test('so have the sounds that prefabs and screens name by path', async () => {
  const animals = ['right', 'wrong', 'run'].flatMap((act) =>
    ['chick', 'pig', 'cow'].map((kind) => `topic_103/${act}_${kind}`),
  );
  const others = ['106/right_chick', '106/wrong_chick', '106/plot_second_world', '106/plot_third_world'];
  const runs = ['124/dog_in', '124/duck_in', '124/sheep_in'];
  // '106/right_chick' becomes 'Audio/PVE/topic_106/right_chick'.
  const paths = [...animals, ...[...others, ...runs].map((name) => `topic_${name}`)].map(
    (name) => `Audio/PVE/${name}`,
  );
  const grades = ['1_1_1', '2_1_1', '2_1_2', '2_3_2'].map((name) => `Audio/Rating/grade_${name}`);
  for (const path of [...paths, ...grades]) expect(await has(path), path).toBe(true);
});

test('music plays for a while, and its parts fit together', () => {
  for (const [path, tune] of Object.entries(tunes)) {
    if (!('parts' in tune)) throw new Error(`${path} is no tune`);
    const beats = tune.parts.map((part) => readNotes(part.notes).length / (part.grid ?? 2));
    expect(recipeSeconds(tune), path).toBeGreaterThan(30);
    // The longest part must be a whole multiple of each other one, or a repeated bar would be cut
    // off: 128 beats over 4 leaves 0, over 6 it doesn't.
    for (const length of beats) expect((Math.max(...beats) / length) % 1, path).toBe(0);
  }
});

test('a mistake sounds softer than praise', () => {
  const loudness = (path: string) => loudest(render(effects[path] as Recipe), SAMPLE_RATE / 10);
  const praise = loudness('Audio/PVE/game_right');
  for (const path of ['Audio/PVE/game_wrong', 'Audio/PVP/pvp音效/game_wrong', 'Audio/PVE/ufo_wrong'])
    expect(loudness(path) / praise, path).toBeLessThan(0.7);
});

test('an effect is short, a phone can play it, and it isn’t shrill', () => {
  for (const [path, effect] of Object.entries({ ...effects, ...questions })) {
    // Entries without parts are skipped, so nothing here limits their length or pitch.
    if (!('parts' in effect)) continue;
    expect(recipeSeconds(effect), path).toBeLessThan(10);
    const [samples] = render(effect);
    expect(partAbove(450, samples!), path).toBeGreaterThan(0.15);
    expect(partAbove(3000, samples!), path).toBeLessThan(0.1);
  }
});

/** Of a sound's energy, through a gentle filter. */
function partAbove(hertz: number, samples: Float32Array): number {
  // Smoothing factor of a one-pole low-pass: at 48000 samples a second, 450 Hz gives about 0.057.
  const pull = 1 - Math.exp((-2 * Math.PI * hertz) / SAMPLE_RATE);
  let low = 0;
  let rest = 0;
  let part = 0;
  let whole = 0;
  for (const sample of samples) {
    low += pull * (sample - low);
    // Second pass, over what the first left; it needs `low` already updated for this sample.
    rest += pull * (sample - low - rest);
    part += (sample - low - rest) ** 2;
    whole += sample ** 2;
  }
  // Silence gives 0 / 0, and NaN fails either comparison.
  return part / whole;
}

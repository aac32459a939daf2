/*
 * Renders small recipes and measures the samples themselves, so notation, placement, tone, room
 * and loudness are tested together. Only the first test stops at the parsed notes. Effects and
 * tunes are checked apart, because a tune has to join its own beginning while an effect has to run
 * out in silence.
 */
import { expect, test } from 'vitest';
import { readNotes } from './notation.ts';
import type { Instrument } from './recipe.ts';
import { recipeSeconds, render, SAMPLE_RATE } from './render.ts';

const sine: Instrument = { waves: [[1, 1, 1]], release: 0.05 };
const top = (channel: Float32Array) => channel.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);

test('numbered notation gives pitches, lengths, rests and chords', () => {
  // The fourth step is a raised fifth an octave down: 7 + 1 - 12 = -4. The rest before it takes a
  // step but leaves no note.
  expect(readNotes("1-0 #5, | (13')-")).toEqual({
    notes: [
      { at: 0, length: 2, pitch: 0 },
      { at: 3, length: 1, pitch: -4 },
      { at: 4, length: 2, pitch: 0 },
      { at: 4, length: 2, pitch: 16 },
    ],
    length: 6,
  });
  expect(() => readNotes('1x')).toThrow(SyntaxError);
});

test('a note sounds at its pitch', () => {
  const [left] = render({ tempo: 60, key: 69, parts: [{ play: sine, notes: '1', grid: 1 }] });
  let crossings = 0;
  // Each rise through zero is one period, and MIDI number 69 is 440 Hz, so one second holds about
  // 440 of them.
  for (let i = 1; i < SAMPLE_RATE; i++) if (left![i - 1]! < 0 && left![i]! >= 0) crossings++;
  expect(crossings).toBeGreaterThan(438);
  expect(crossings).toBeLessThan(442);
});

test('an effect has its length, never clips and ends in silence', () => {
  const recipe = { tempo: 60, room: 0.1, parts: [{ play: sine, notes: "(1351')-", grid: 1, level: 40 }] };
  const [left, right] = render(recipe);
  expect(left!.length / SAMPLE_RATE).toBeCloseTo(recipeSeconds(recipe), 3);
  expect(Math.max(top(left!), top(right!))).toBeLessThan(0.9);
  expect(top(left!)).toBeGreaterThan(0.1);
  expect(top(left!.slice(-20))).toBeLessThan(0.001);
});

test('a tune lasts as long as its longest part and has no seam', () => {
  const recipe = {
    tempo: 120,
    loop: true,
    room: 0.2,
    parts: [
      { play: { waves: [[1, 1, 2]] } as Instrument, notes: '1---3---' },
      { play: sine, notes: '1-', level: 0.1 },
    ],
  };
  const [left] = render(recipe);
  // Eight steps at the default grid of 2 are four beats, which take 2 s at tempo 120.
  expect(left!.length).toBe(2 * SAMPLE_RATE);
  const steepest = left!.reduce(
    (most, sample, i) => Math.max(most, i ? Math.abs(sample - left![i - 1]!) : 0),
    0,
  );
  // The jump from the last sample back to the first may be no larger than the largest between
  // neighbours.
  expect(Math.abs(left![0]! - left!.at(-1)!)).toBeLessThanOrEqual(steepest);
  // The last note still rings when the first begins.
  expect(top(left!.slice(0, 30))).toBeGreaterThan(0.001);
});

/*
 * Checks how syllables are timed, which pitch they get and how they are joined, without any
 * recordings. Most tests stop at the numbers from `timing` and `melody`; the last one also joins
 * made-up syllables and listens for gaps in the result.
 */
import { expect, test } from 'vitest';
import { join, type Syllable } from './join.ts';
import { melody, type Phrase, type Spoken, timing } from './melody.ts';

const RATE = 32000;
const PERIOD = 100;

/** A consonant of 20 ms, then a voice of 0.2 s whose periods are pulses. */
function syllable(): Syllable {
  // The first mark lies at 640 samples, which is the 20 ms of consonant that the tests also give
  // to `timing`.
  const marks = Array.from({ length: 64 }, (_, i) => 640 + i * PERIOD);
  const samples = new Float32Array(640 + 65 * PERIOD).fill(0.1, 0, 640);
  for (const mark of marks)
    for (let i = -40; i <= 40; i++) samples[mark + i]! += 0.25 * (1 + Math.cos((Math.PI * i) / 40));
  return { samples, marks };
}

/**
 * The last character of each word is its tone, the rest its sound.
 */
const phrase = (syllables: string, asks = false): Phrase => ({
  syllables: syllables
    .split(' ')
    .map((one): Spoken => ({ sound: one.slice(0, -1), tone: Number(one.at(-1)) })),
  pause: 0.2,
  asks,
});

function pitchOf(phrases: Phrase[]) {
  const placed = timing(phrases, () => ({ consonant: 0.02 }));
  const curve = melody(phrases, placed);
  const at = (seconds: number) => curve[Math.round(seconds / 0.002)]!;
  // The end is read 10 ms early, while the curve is still drawn to this syllable's goal.
  return placed.map(({ from, to }) => ({ middle: at((from + to) / 2), end: at(to - 0.01) }));
}

test('each tone keeps its shape between others, and a sentence falls', () => {
  const [high, rising, low, falling] = pitchOf([phrase('ma1 ma2 ma3 ma4')]);
  expect(rising!.end).toBeGreaterThan(rising!.middle * 1.1);
  expect(low!.end).toBeLessThan(high!.end * 0.6);
  expect(falling!.end).toBeLessThan(falling!.middle * 0.9);
  const row = pitchOf([phrase('ma1 ma1 ma1 ma1 ma1 ma1')]);
  // Equal tones leave only the fall of the sentence. The second syllable is the measure because
  // the first still climbs from the starting height.
  expect(row.at(-1)!.end).toBeLessThan(row[1]!.end * 0.95);
});

test('a question ends higher than a statement', () => {
  for (const words of ['ni3 hao3 ma5', 'ta1 shi4 shei2'])
    expect(pitchOf([phrase(words, true)]).at(-1)!.end).toBeGreaterThan(
      pitchOf([phrase(words)]).at(-1)!.end * 1.1,
    );
});

test('light syllables are short, the last one is long, and nothing is silent within a phrase', async () => {
  const phrases = [phrase('wo3 men5 da4 jia1'), phrase('shu3 le5')];
  const placed = timing(phrases, () => ({ consonant: 0.02 }));
  const lengths = placed.map(({ at, to }) => to - at);
  expect(lengths[1]).toBeLessThan(lengths[0]!);
  expect(lengths[3]).toBeGreaterThan(lengths[2]!);
  // The pause stays whole because the hiss of "shu" overlaps the voice before it only within a
  // phrase.
  expect(placed[4]!.at - placed[3]!.to).toBeCloseTo(0.2);

  const sound = await join(phrases, RATE, syllable);
  // A window of 40 ms is longer than the 22 ms closure before "da" and "jia", so that short stop
  // does not count as silence.
  const loud = (from: number) =>
    sound.subarray(from, from + RATE * 0.04).some((sample) => Math.abs(sample) > 0.05);
  const silent = [];
  // The search ends 0.1 s before the phrase does, as its last voice fades out over 0.09 s.
  for (let at = 0.02; at < placed[3]!.to - 0.1; at += 0.01) if (!loud(Math.round(at * RATE))) silent.push(at);
  expect(silent).toEqual([]);
  expect(Math.max(...sound)).toBeLessThan(1.1);
});

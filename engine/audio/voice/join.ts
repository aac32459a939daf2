import { BOND, melody, type Phrase, type Placed, type Spoken, STEP, timing } from './melody.ts';

/** A recorded syllable. */
export interface Syllable {
  samples: Float32Array;
  /** The middles of its voice's periods, in samples; what lies before them is the consonant. */
  marks: readonly number[];
}

/** Seconds in which a voice fades before a consonant, and at the end of a phrase. */
const FADE = 0.02;
const LAST_FADE = 0.09;

/**
 * Says phrases with recorded syllables. Their periods are laid anew at the distances that the sentence's melody asks
 * for, so each syllable gets the length and the pitch that it has in its place.
 */
export async function join(
  phrases: readonly Phrase[],
  rate: number,
  syllableOf: (syllable: Spoken) => Syllable,
): Promise<Float32Array<ArrayBuffer>> {
  const syllables = phrases.flatMap((phrase) => phrase.syllables.map(syllableOf));
  let next = 0;
  const placed = timing(phrases, () => ({ consonant: syllables[next++]!.marks[0]! / rate }));
  const pitch = melody(phrases, placed);
  const out = new Float32Array(Math.round(placed.at(-1)!.to * rate));
  for (const [i, { at, volume }] of placed.entries()) addConsonant(out, syllables[i]!, at * rate, volume);
  let time = 0;
  for (const [i, place] of placed.entries()) {
    // No frame has to wait for a whole sentence.
    await new Promise((resolve) => setTimeout(resolve));
    time = Math.max(time, place.from);
    const follower = placed[i + 1];
    const end = follower?.isBound ? follower.from : place.to;
    while (time < end) {
      const period = 1 / pitch[Math.min(pitch.length - 1, Math.round(time / STEP))]!;
      addPeriod(out, syllables[i]!, place, time, period, rate, fadeOf(place, follower, time));
      if (place.isBound && time < place.from + BOND) {
        const before = placed[i - 1]!;
        const part = 1 - (time - place.from) / BOND;
        addPeriod(out, syllables[i - 1]!, before, Math.min(time, before.to), period, rate, part);
      }
      time += period;
    }
  }
  return out;
}

/** How loud the voice is at that time, from 0 to 1. */
function fadeOf(place: Placed, follower: Placed | undefined, time: number): number {
  const rise = place.isBound ? Math.min(1, (time - place.from) / BOND) : 1;
  if (follower?.isBound) return rise;
  return rise * Math.min(1, (place.to - time) / (place.isLast ? LAST_FADE : FADE));
}

function addConsonant(out: Float32Array, { samples, marks }: Syllable, at: number, volume: number): void {
  const [first, second] = marks as [number, number];
  const period = second - first;
  const start = Math.round(at);
  for (let i = 0; i < first; i++) {
    // Where the first period fades in, the consonant fades out.
    const fade = Math.min(1, (first - i) / period);
    out[start + i]! += samples[i]! * volume * (0.5 - 0.5 * Math.cos(Math.PI * fade));
  }
}

/** Adds what the syllable sounds like at that time, as one period. */
function addPeriod(
  out: Float32Array,
  { samples, marks }: Syllable,
  { from, to, volume }: Placed,
  time: number,
  period: number,
  rate: number,
  fade: number,
): void {
  const first = marks[0]!;
  const sought = first + ((marks.at(-1)! - first) * (time - from)) / (to - from);
  let after = marks.findIndex((mark) => mark > sought);
  if (after < 1) after = marks.length - 1;
  const before = after - 1;
  const share = Math.min(1, Math.max(0, (sought - marks[before]!) / (marks[after]! - marks[before]!)));
  const width = marks[after]! - marks[before]!;
  // Closer periods add up.
  const level = volume * fade * Math.min(1.4, (period * rate) / width);
  const middle = time * rate;
  const start = Math.ceil(middle - width);
  for (let i = Math.max(0, start); i < middle + width && i < out.length; i++) {
    const away = i - middle;
    const window = 0.5 + 0.5 * Math.cos((Math.PI * away) / width);
    const sample =
      sampleAt(samples, marks[before]! + away) * (1 - share) +
      sampleAt(samples, marks[after]! + away) * share;
    out[i]! += sample * window * level;
  }
}

function sampleAt(samples: Float32Array, place: number): number {
  const whole = Math.floor(place);
  const before = samples[whole] ?? 0;
  return before + ((samples[whole + 1] ?? 0) - before) * (place - whole);
}

/** A syllable as it is said: its sound in letters, such as "shu", and its tone from 1 to 4, or 5 without one. */
export interface Spoken {
  sound: string;
  tone: number;
}

/** What is said in one breath. */
export interface Phrase {
  syllables: readonly Spoken[];
  /** Seconds of silence behind it. */
  pause: number;
  asks: boolean;
}

/** What a recording gives, in seconds. */
export interface Sound {
  /** Before the voice begins. */
  consonant: number;
}

/** When a syllable sounds, in seconds since the sentence began. */
export interface Placed {
  at: number;
  /** Where its voice begins and ends. */
  from: number;
  to: number;
  volume: number;
  /** The voice goes over from the syllable before. */
  isBound: boolean;
  /** Nothing follows in the same breath. */
  isLast: boolean;
}

const LENGTH = 0.245;
const LIGHT_LENGTH = 0.165;
const LAST_LENGTH = 0.34;
const SHORTEST_VOICE = 0.09;
/** The mouth is closed for a moment before these, and hisses already while the voice still sounds before those. */
const CLOSING = /^([bdgptkjqzc]|zh|ch)/;
const HISSING = /^(s|x|f|h)/;
const CLOSURE = 0.022;
const HISS = 0.02;
/** In which one voice goes over into the next. */
export const BOND = 0.04;

/** Lays the syllables one after the other: no gaps, light ones short and soft, the last of a phrase longer. */
export function timing(phrases: readonly Phrase[], soundOf: (syllable: Spoken) => Sound): Placed[] {
  const placed: Placed[] = [];
  let end = 0;
  for (const { syllables, pause } of phrases) {
    for (const [i, syllable] of syllables.entries()) {
      const isLight = syllable.tone === 5;
      const isLast = i === syllables.length - 1;
      const { consonant } = soundOf(syllable);
      const isBound = i > 0 && !CLOSING.test(syllable.sound) && !HISSING.test(syllable.sound);
      if (i > 0) end += isBound ? -BOND : CLOSING.test(syllable.sound) ? CLOSURE : -HISS;
      const usual = isLight ? LIGHT_LENGTH : LENGTH;
      const length = isLast ? (usual + LAST_LENGTH) / 2 + (isLight ? 0 : 0.04) : usual;
      const from = end + consonant;
      const to = Math.max(end + length + (isBound ? BOND : 0), from + SHORTEST_VOICE);
      placed.push({ at: end, from, to, volume: isLight ? 0.62 : 1, isBound, isLast });
      end = to;
    }
    end += pause;
  }
  return placed;
}

/** Semitones around the middle of the voice at the end of a syllable, and how many they rise until there. */
const TONES = [
  { goal: 4, rise: 0, pull: 60 },
  { goal: 5, rise: 9, pull: 72 },
  { goal: -7.5, rise: 0, pull: 62 },
  { goal: -4.5, rise: -12, pull: 76 },
  { goal: -2, rise: -1, pull: 34 },
];
const MIDDLE = 300;
/** Semitones by which a sentence falls, and a question's end rises. */
const FALL = 2.5;
const QUESTION = 3;
/** Of the curve. */
export const STEP = 0.002;

/**
 * The pitch in hertz, every `STEP` seconds. Each tone draws the voice to its goal, which it nears as a body that has
 * weight: so the tones flow into each other as they do when somebody talks.
 */
export function melody(phrases: readonly Phrase[], placed: readonly Placed[]): Float32Array {
  const curve = new Float32Array(Math.ceil((placed.at(-1)!.to + 0.1) / STEP));
  let [height, speed, force] = [1, 0, 0];
  let next = 0;
  let step = 0;
  for (const { syllables, asks } of phrases) {
    for (const [i, { tone }] of syllables.entries()) {
      const { at, to } = placed[next++]!;
      const isLast = i === syllables.length - 1;
      const { goal, rise, pull } = TONES[tone - 1]!;
      const lift = asks ? QUESTION * Math.max(0, 1 - (syllables.length - 1 - i) / 3) : 0;
      const lower = -FALL * (placed.length > 1 ? (next - 1) / (placed.length - 1) : 0.5);
      const slope = (rise + (asks && isLast ? QUESTION : 0)) / (to - at);
      // A light syllable that closes a question, such as 吗, stays up.
      const stays = asks && isLast && tone === 5 ? QUESTION : 0;
      const end = goal + lift + stays + (asks ? lower / 2 : lower);
      for (; step < curve.length && (step * STEP < to || next === placed.length); step++) {
        const line = end - slope * Math.max(0, to - step * STEP);
        force += STEP * (-3 * pull * force - 3 * pull ** 2 * (speed - slope) - pull ** 3 * (height - line));
        speed += STEP * force;
        height += STEP * speed;
        curve[step] = MIDDLE * 2 ** (height / 12);
      }
    }
  }
  return curve;
}

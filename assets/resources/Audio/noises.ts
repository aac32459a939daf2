import type { Instrument, Recipe } from '#engine/audio/index';

type Player = readonly [instrument: Instrument, notes: string, level?: number, at?: number];

/** A short sound: players with notes of `step` seconds each, "1" being the C above middle C. */
export function sound(step: number, ...players: Player[]): Recipe {
  return {
    tempo: 60 / step,
    room: 0.06,
    parts: players.map(([play, notes, level, at]) => ({ play, notes, level, at, grid: 1 })),
  };
}

/** A mistake, or something that is heard again and again. */
export const soft = (recipe: Recipe): Recipe => ({ ...recipe, level: 0.5 });
/** A little tune under other sounds. */
export const below = (recipe: Recipe): Recipe => ({ ...recipe, level: 0.6 });
/** The answer to a touch: heard above the music, and softer than praise. */
export const tap = (recipe: Recipe): Recipe => ({ ...recipe, level: 0.75 });

/** A bubble: its pitch leaps up as it bursts. */
export const pop: Instrument = {
  waves: [
    [1, 1, 0.16],
    [2, 0.3, 0.09],
    [3, 0.1, 0.05],
  ],
  bend: [-8, 0.06],
  attack: 0.004,
};
/** A drop: the pitch falls. */
export const drip: Instrument = {
  waves: [
    [1, 1, 0.2],
    [2, 0.12, 0.08],
  ],
  bend: [9, 0.08],
  attack: 0.003,
};
export const tick: Instrument = {
  waves: [
    [1, 1, 0.06],
    [2.7, 0.3, 0.03],
  ],
  noise: { level: 0.1, from: 1800, fade: 0.015 },
};
/** High enough for the loudspeaker of a phone. */
export const thud: Instrument = {
  waves: [
    [0.5, 1, 0.25],
    [1, 0.35, 0.12],
    [2, 0.12, 0.06],
  ],
  bend: [10, 0.07],
  noise: { level: 0.2, from: 500, fade: 0.08, width: 1 },
};
export const spring: Instrument = {
  waves: [
    [1, 1, 0.7],
    [2, 0.6, 0.5],
    [3, 0.3, 0.35],
    [4, 0.12, 0.2],
  ],
  vibrato: [1.8, 15],
  bend: [-7, 0.2],
};
/** Written high; what lies above would be shrill. */
export const glitter: Instrument = {
  waves: [
    [1, 1, 0.5],
    [2.76, 0.25, 0.22],
    [5.4, 0.05, 0.1],
  ],
  attack: 0.003,
};
export const paper: Instrument = {
  noise: { level: 0.6, from: 1400, to: 3800, fade: 0.16, width: 0.9 },
  attack: 0.02,
};
/** A stretched tone that slides up, or down with a positive number. */
export const slide = (semitones: number, seconds: number): Instrument => ({
  waves: [
    [1, 1, 1],
    [2, 0.15, 1],
    [3, 0.05, 1],
  ],
  bend: [semitones, seconds],
  attack: 0.03,
  release: 0.12,
});
/** Air: something flies past, rushes in or blows. */
export const air = (from: number, to: number, seconds: number, width = 0.7): Instrument => ({
  noise: { level: 0.6, from, to, fade: seconds, width },
  attack: seconds * 0.3,
});
/** A motor or a rumble that goes on as long as it is written. Of the lower half a phone plays nothing. */
export const hum = (beats: number, share = 0.7): Instrument => ({
  waves: [
    [0.5, 1, 1],
    [1, 0.8, 1],
    [1.5, 0.6, 1],
    [2, 0.45, 1],
    [3, 0.3, 1],
    [4, 0.15, 1],
  ],
  tremolo: [share, beats],
  attack: 0.08,
  release: 0.25,
});

/** A voice that passes through the vowels; bent up to its note, or down with a positive number. */
export const growl = (vowels: string, bend = -4, more: Partial<Instrument> = {}): Instrument => ({
  vowels,
  bend: [bend, 0.12],
  vibrato: [0.25, 6],
  attack: 0.025,
  release: 0.09,
  ...more,
});
/** The same from a small creature, written an octave higher. */
export const cry = (vowels: string, bend = -4, more: Partial<Instrument> = {}): Instrument =>
  growl(vowels, bend, { transpose: -12, ...more });

export const chirp: Instrument = {
  waves: [
    [2, 1, 1],
    [4, 0.12, 1],
    [6, 0.04, 1],
  ],
  bend: [8, 0.07],
  attack: 0.012,
  release: 0.04,
};
/** The referee's: two tones that beat, with air. */
export const whistle: Instrument = {
  waves: [
    [1, 1, 1],
    [1.06, 0.5, 1],
    [2, 0.25, 1],
    [3, 0.1, 1],
  ],
  noise: { level: 0.08, from: 2600, fade: 1 },
  attack: 0.03,
  release: 0.06,
  tremolo: [0.6, 24],
};
export const moo = growl('muoo', -4, { bend: [-4, 0.35], attack: 0.12, release: 0.3, vibrato: [0.2, 4] });
export const oink = growl('na', -6, {
  tremolo: [0.6, 31],
  noise: { level: 0.06, from: 900, fade: 1 },
  attack: 0.012,
});
export const woof = growl('uao', 6, {
  bend: [6, 0.1],
  noise: { level: 0.08, from: 700, fade: 1 },
  attack: 0.01,
});
export const quack = growl('na', 3, { tremolo: [0.55, 46], attack: 0.01, release: 0.05 });
export const baa = growl('ea', -2, { tremolo: [0.6, 8.5], vibrato: [0.5, 8.5], attack: 0.04 });

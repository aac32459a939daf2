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

/** A sound that is heard again and again. */
export const soft = (recipe: Recipe): Recipe => ({ ...recipe, level: 0.5 });

/** A bubble: its pitch leaps up as it bursts. */
export const pop: Instrument = {
  waves: [
    [1, 1, 0.16],
    [2, 0.1, 0.06],
  ],
  bend: [-11, 0.07],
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
export const thud: Instrument = {
  waves: [
    [0.25, 1, 0.3],
    [0.5, 0.3, 0.12],
  ],
  bend: [10, 0.07],
  noise: { level: 0.25, from: 300, fade: 0.1, width: 1 },
};
export const spring: Instrument = {
  waves: [
    [1, 1, 0.7],
    [2, 0.4, 0.5],
    [3, 0.15, 0.3],
  ],
  vibrato: [1.8, 15],
  bend: [-9, 0.25],
};
export const glitter: Instrument = {
  waves: [
    [2, 1, 0.5],
    [5.5, 0.15, 0.15],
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
/** A motor or a rumble that goes on as long as it is written. */
export const hum = (beats: number, share = 0.7): Instrument => ({
  waves: [
    [0.25, 1, 1],
    [0.5, 0.7, 1],
    [0.75, 0.35, 1],
    [1, 0.2, 1],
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
    [4, 1, 1],
    [8, 0.1, 1],
  ],
  bend: [8, 0.07],
  attack: 0.012,
  release: 0.04,
};
export const moo = growl('muuo', -4, { bend: [-4, 0.35], attack: 0.12, release: 0.3, vibrato: [0.2, 4] });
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

import type { Instrument } from '#engine/audio/index';

type Table = Readonly<Record<string, Instrument>>;
const table = <T extends Table>(instruments: T): { readonly [K in keyof T]: Instrument } => instruments;

/** Struck and plucked, they ring out by themselves. */
export const { marimba, kalimba, celesta, bell, pizzicato, guitar, bass, toyPiano, woodblock, triangle } =
  table({
    marimba: {
      waves: [
        [1, 1, 1],
        [3.98, 0.2, 0.22],
        [9.2, 0.05, 0.07],
      ],
      noise: { level: 0.05, from: 900, fade: 0.03 },
    },
    kalimba: {
      waves: [
        [1, 1, 1.5],
        [2, 0.1, 0.9],
        [5.4, 0.1, 0.14],
        [8.2, 0.04, 0.06],
      ],
      attack: 0.003,
    },
    celesta: {
      waves: [
        [1, 1, 1.7],
        [2, 0.1, 1.1],
        [4.02, 0.14, 0.45],
        [9, 0.02, 0.12],
      ],
      attack: 0.003,
    },
    bell: {
      waves: [
        [1, 1, 2.2],
        [2, 0.25, 1.6],
        [2.76, 0.16, 0.9],
        [5.4, 0.06, 0.3],
      ],
      attack: 0.004,
    },
    pizzicato: {
      waves: [
        [1, 1, 0.55],
        [2, 0.5, 0.38],
        [3, 0.26, 0.26],
        [4, 0.14, 0.18],
        [5, 0.08, 0.12],
        [6, 0.04, 0.08],
      ],
      attack: 0.005,
    },
    guitar: {
      waves: [
        [1, 1, 1.5],
        [2, 0.42, 1],
        [3, 0.22, 0.6],
        [4, 0.1, 0.4],
        [5, 0.06, 0.25],
        [7, 0.02, 0.1],
      ],
      attack: 0.004,
    },
    bass: {
      waves: [
        [1, 1, 1],
        [2, 0.5, 0.6],
        [3, 0.2, 0.35],
        [4, 0.07, 0.2],
      ],
      attack: 0.008,
    },
    toyPiano: {
      waves: [
        [1, 1, 0.9],
        [2.9, 0.25, 0.35],
        [5.1, 0.08, 0.15],
      ],
      noise: { level: 0.05, from: 1800, fade: 0.02 },
    },
    woodblock: {
      waves: [
        [1, 1, 0.12],
        [2.4, 0.3, 0.05],
      ],
      noise: { level: 0.1, from: 1500, fade: 0.02 },
    },
    triangle: {
      waves: [
        [1, 0.6, 1.4],
        [2.7, 0.5, 1.1],
        [4.9, 0.2, 0.6],
      ],
    },
  });

/** The marimba with a softer stroke: its body is heard, and not the first milliseconds. */
export const wood: Instrument = { ...marimba, attack: 0.005, noise: { level: 0.03, from: 900, fade: 0.03 } };

/** Blown and bowed, they last as long as they are written. */
export const { flute, clarinet, melodica, strings, whistle, horn } = table({
  flute: {
    waves: [
      [1, 1, 1],
      [2, 0.14, 1],
      [3, 0.05, 1],
    ],
    noise: { level: 0.012, from: 2200, fade: 1 },
    attack: 0.05,
    release: 0.1,
    vibrato: [0.14, 5.1],
  },
  clarinet: {
    waves: [
      [1, 1, 1],
      [2, 0.05, 1],
      [3, 0.3, 1],
      [5, 0.09, 1],
      [7, 0.03, 1],
    ],
    attack: 0.035,
    release: 0.08,
  },
  melodica: {
    waves: [
      [1, 0.6, 1],
      [1.005, 0.5, 1],
      [2, 0.36, 1],
      [3, 0.22, 1],
      [4, 0.1, 1],
      [5, 0.05, 1],
    ],
    attack: 0.04,
    release: 0.09,
  },
  strings: {
    waves: [
      [1, 0.6, 1],
      [1.004, 0.5, 1],
      [2, 0.3, 1],
      [3, 0.14, 1],
      [4, 0.06, 1],
    ],
    attack: 0.22,
    release: 0.5,
  },
  whistle: {
    waves: [
      [1, 1, 1],
      [2, 0.04, 1],
    ],
    noise: { level: 0.02, from: 3000, fade: 1 },
    attack: 0.03,
    release: 0.06,
    vibrato: [0.22, 5.6],
  },
  horn: {
    waves: [
      [1, 1, 1],
      [2, 0.5, 1],
      [3, 0.26, 1],
      [4, 0.12, 1],
      [5, 0.05, 1],
    ],
    attack: 0.05,
    release: 0.14,
  },
});

/** Rhythm; the written pitch hardly matters. */
export const { shaker, brush, drum, bongo, clap } = table({
  shaker: { noise: { level: 0.5, from: 5200, fade: 0.07, width: 1 }, attack: 0.012 },
  brush: { noise: { level: 0.5, from: 2600, fade: 0.16, width: 1.2 }, attack: 0.006 },
  drum: {
    waves: [
      [0.25, 0.7, 0.3],
      [0.5, 1, 0.22],
      [0.8, 0.3, 0.12],
      [1.3, 0.12, 0.06],
    ],
    bend: [14, 0.06],
  },
  bongo: {
    waves: [
      [0.5, 1, 0.22],
      [0.79, 0.4, 0.12],
      [1.2, 0.15, 0.06],
    ],
    bend: [4, 0.04],
  },
  clap: { noise: { level: 0.7, from: 1300, fade: 0.14, width: 0.7 }, attack: 0.003 },
});

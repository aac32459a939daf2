import type { Instrument, Recipe } from '#engine/audio/index';
import { accompany } from './accompany.ts';

/** Chords, one a bar, and the melody above them. */
type Verse = readonly [chords: string, melody: string];
type Accompanist = readonly [instrument: Instrument, pattern: string, level: number, pan?: number];

export interface Song {
  readonly tempo: number;
  readonly swing?: number;
  readonly lead: Instrument;
  /** Joins in the second half with long notes of the chords. */
  readonly second: Instrument;
  readonly opening: Verse;
  readonly close: Verse;
  readonly bridge: Verse;
  /** One bar each, played on every chord. */
  readonly band: readonly Accompanist[];
  /** One bar each, the same all through. */
  readonly rhythm: readonly Accompanist[];
  /** Steps in a bar: 8, or 6 for a waltz. */
  readonly bar?: 6 | 8;
}

/** Opening, close, bridge and close again: long enough not to tire, ending where it begins. */
export function song(it: Song): Recipe {
  const { opening, close, bridge, bar = 8 } = it;
  const verses = [opening, close, bridge, close];
  const chords = verses.map(([line]) => line).join('');
  const half = opening[0] + close[0];
  const rest = '0'.repeat(bar * half.replace(/[Mm]/g, '').length);
  return {
    loop: true,
    tempo: it.tempo,
    swing: it.swing,
    room: 0.1,
    parts: [
      { play: it.lead, notes: verses.map(([, melody]) => melody).join('') },
      {
        play: it.second,
        notes: rest + accompany(bridge[0] + close[0], bar === 8 ? '5---3---' : '5-----'),
        level: 0.25,
        pan: 0.35,
      },
      ...it.band.map(([play, pattern, level, pan]) => ({
        play,
        notes: accompany(chords, pattern),
        level,
        pan,
      })),
      ...it.rhythm.map(([play, notes, level, pan]) => ({ play, notes, level, pan })),
    ],
  };
}

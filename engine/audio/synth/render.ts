import { highestPeak, loudest } from './loudness.ts';
import { type Note, readNotes } from './notation.ts';
import type { Instrument, Part, Recipe } from './recipe.ts';
import { addRoom } from './room.ts';
import { renderTone, toneSeconds } from './tone.ts';

export const SAMPLE_RATE = 32000;
const DEFAULT_TEMPO = 120;
const DEFAULT_KEY = 72;
/** Loudness and highest peak: a tune on the whole lies well below an effect at its loudest. */
const TUNE = [0.05, 0.5] as const;
const EFFECT = [0.144, 0.7] as const;
const TEST_SECONDS = 0.3;
const ROOM_TAIL = 0.25;

interface Placed {
  part: Part;
  note: Note;
  /** In seconds. */
  at: number;
  written: number;
  frequency: number;
}

/** Seconds that a sound lasts, known without making it. */
export function recipeSeconds(recipe: Recipe): number {
  if (recipe.loop) return tuneBeats(recipe) * beatSeconds(recipe);
  const ends = place(recipe).map(
    ({ part, at, written, frequency }) => at + toneSeconds(part.play, frequency, written),
  );
  return Math.max(0, ...ends) + (recipe.room ? ROOM_TAIL : 0);
}

/** Makes the sound: two channels of samples. */
export function render(recipe: Recipe): Float32Array<ArrayBuffer>[] {
  const length = Math.round(recipeSeconds(recipe) * SAMPLE_RATE);
  const channels = [new Float32Array(length), new Float32Array(length)];
  const tones = new Map<string, Float32Array>();
  const { key = DEFAULT_KEY } = recipe;
  const levels = new Map(
    recipe.parts.map(
      (part) =>
        [part, (part.level ?? 1) * evenLevel(part.play, hertz(key + (part.play.transpose ?? 0)))] as const,
    ),
  );
  for (const { part, note, at, written, frequency } of place(recipe)) {
    const same = `${recipe.parts.indexOf(part)} ${note.pitch} ${part.play.release === undefined ? '' : note.length}`;
    const tone = tones.get(same) ?? renderTone(part.play, frequency, written, SAMPLE_RATE);
    tones.set(same, tone);
    mix(
      channels,
      tone,
      Math.round(at * SAMPLE_RATE),
      levels.get(part)! * touch(recipe, part, note),
      part.pan ?? 0,
    );
  }
  if (recipe.room) addRoom(channels, recipe.room, SAMPLE_RATE, !!recipe.loop);
  if (!recipe.loop) fadeOut(channels);
  balance(channels, recipe);
  return channels;
}

/** The frequency of a MIDI number. */
function hertz(pitch: number): number {
  return 440 * 2 ** ((pitch - 69) / 12);
}

function beatSeconds(recipe: Recipe): number {
  return 60 / (recipe.tempo ?? DEFAULT_TEMPO);
}

function tuneBeats(recipe: Recipe): number {
  return Math.max(...recipe.parts.map((part) => readNotes(part.notes).length / (part.grid ?? 2)));
}

function place(recipe: Recipe): Placed[] {
  const { swing = 0.5, key = DEFAULT_KEY, loop } = recipe;
  const beat = beatSeconds(recipe);
  const beats = loop ? tuneBeats(recipe) : 0;
  return recipe.parts.flatMap((part) => {
    const grid = part.grid ?? 2;
    const { notes, length } = readNotes(part.notes);
    const rounds = loop && length > 0 ? Math.ceil((beats * grid) / length) : 1;
    return Array.from({ length: rounds }, (_, round) => round * length).flatMap((start) =>
      notes.map((note) => ({
        part,
        note: { ...note, at: note.at + start },
        at: swung((note.at + start) / grid, swing) * beat + (part.at ?? 0),
        written: (note.length / grid) * beat,
        frequency: hertz(key + note.pitch + (part.play.transpose ?? 0)),
      })),
    );
  });
}

function swung(beats: number, swing: number): number {
  const whole = Math.floor(beats);
  const rest = beats - whole;
  return whole + (rest < 0.5 ? rest * 2 * swing : swing + (rest - 0.5) * 2 * (1 - swing));
}

/** Players lean on the beat, and never strike twice alike. */
function touch(recipe: Recipe, part: Part, note: Note): number {
  if (!recipe.loop) return 1;
  const grid = part.grid ?? 2;
  const accent = note.at % (grid * 2) === 0 ? 1 : note.at % grid === 0 ? 0.88 : 0.76;
  return accent * (1 + 0.07 * Math.sin(note.at * 12.9898 + note.pitch * 78.233));
}

/** Adds a tone; what rings beyond the end of a tune is heard at its start. */
function mix(channels: Float32Array[], tone: Float32Array, at: number, level: number, pan: number): void {
  channels.forEach((channel, ear) => {
    const gain = level * Math.cos(((ear === 0 ? pan + 1 : 1 - pan) * Math.PI) / 4);
    let to = at % channel.length;
    for (let i = 0; i < tone.length; i++) {
      channel[to]! += tone[i]! * gain;
      if (++to === channel.length) to = 0;
    }
  });
}

/** The room's last echoes end softly. */
function fadeOut(channels: Float32Array[]): void {
  const fall = SAMPLE_RATE * 0.06;
  for (const channel of channels) {
    const from = Math.max(0, Math.floor(channel.length - fall));
    for (let i = from; i < channel.length; i++) channel[i]! *= (channel.length - 1 - i) / fall;
  }
}

/** What makes all instruments equally loud, so that the levels of a recipe's parts say how they are heard. */
function evenLevel(instrument: Instrument, frequency: number): number {
  const tone = renderTone(instrument, frequency, TEST_SECONDS, SAMPLE_RATE);
  return 0.1 / Math.max(1e-6, loudest([tone], SAMPLE_RATE * 0.05));
}

/** Brings every sound to the loudness of its kind, within its highest peak. */
function balance(channels: Float32Array[], recipe: Recipe): void {
  const [loudness, peak] = recipe.loop ? TUNE : EFFECT;
  const window = recipe.loop ? channels[0]!.length : SAMPLE_RATE * 0.25;
  const heard = Math.max(1e-6, loudest(channels, window));
  const gain = Math.min(loudness / heard, peak / Math.max(1e-6, highestPeak(channels))) * (recipe.level ?? 1);
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= gain;
}

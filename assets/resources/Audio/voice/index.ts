import { type Shelf, shelves } from 'virtual:voice';
import { receivePackaged } from '#engine/assets/receive';
import { SAMPLE_RATE } from '#engine/audio/synth/render';
import { join, type Syllable } from '#engine/audio/voice/join';
import type { Phrase } from '#engine/audio/voice/melody';
import { read } from './reading.ts';
import { nearest } from './recordings.ts';

/** Of the files: samples of a frame, and the click before all else, by which a decoder's own delay is known. */
const RATE = 24000;
const FRAME = 576;
const LEAD = 10;
const CLICK = 4 * FRAME + 12;
const SCALE = SAMPLE_RATE / RATE;

const syllables = new Map<string, Syllable>();
const opened: Promise<void>[] = [];

async function open({ url, table }: Shelf): Promise<void> {
  const sound = await receivePackaged(url);
  const context = new OfflineAudioContext(1, 1, SAMPLE_RATE);
  const samples = (await context.decodeAudioData(await sound.arrayBuffer())).getChannelData(0);
  const lead = samples.subarray(0, LEAD * FRAME * SCALE);
  const click = lead.indexOf(lead.reduce((most, sample) => Math.max(most, sample), 0));
  let at = click + (LEAD * FRAME - CLICK) * SCALE;
  for (const line of table.split('\n')) {
    const [name, frames, ...distances] = line.split(' ');
    let mark = 0;
    const marks = distances.map((distance) => {
      mark += Number(distance) * SCALE;
      return mark;
    });
    const start = Math.round(at);
    // One period follows the last mark.
    const end = Math.ceil(at + mark + Number(distances.at(-1)) * SCALE);
    syllables.set(name!, { samples: samples.subarray(start, end), marks });
    at += Number(frames) * FRAME * SCALE;
  }
}

/** Fetches a file once; after a failure it is tried again. */
function shelf(index: number): Promise<void> {
  opened[index] ??= shelves[index]!()
    .then((module) => open(module.default))
    .catch((error) => {
      delete opened[index];
      throw error;
    });
  return opened[index];
}

const lacks = (phrases: readonly Phrase[]) =>
  phrases.some((phrase) => phrase.syllables.some((syllable) => !nearest(syllable, syllables)));

/** Reads a sentence aloud. What the game says itself is in the first file; the others are fetched for other words. */
export async function say(text: string): Promise<Float32Array<ArrayBuffer>> {
  const phrases = read(text);
  await shelf(0);
  for (let next = 1; next < shelves.length && lacks(phrases); next++)
    await shelf(next).catch((error) => console.warn('not all can be said', error));
  const known = phrases
    .map((phrase) => ({ ...phrase, syllables: phrase.syllables.filter((one) => nearest(one, syllables)) }))
    .filter((phrase) => phrase.syllables.length);
  return join(known, SAMPLE_RATE, (syllable) => syllables.get(nearest(syllable, syllables)!)!);
}

/** Has the voice ready before the first sentence, and soon for stories. */
export async function prepare(): Promise<void> {
  await shelf(0);
  await shelf(1);
}

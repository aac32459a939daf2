import { AudioClip, assets } from '../assets/index.ts';
import { wait } from '../core/wait.ts';
import type { Voice } from './mixer.ts';
import { naturalSeconds } from './naturalSeconds.ts';
import { PATIENCE, Recording, RecordingVoice } from './Recording.ts';
import { canSpeak, type Line, SpokenVoice } from './speech.ts';
import type { Recipe } from './synth/recipe.ts';

/** What sounds at each path of the resources bundle. */
export type SoundBook = Readonly<Record<string, Recipe | Line>>;

/** An address of this form, followed by percent-encoded text, is a line to say. */
const SPEECH = 'speech:';
const SILENCE: Line = { say: '' };

const book = new Map<string, Recipe | Line>();
const recordings = new WeakMap<AudioClip, Recording>();

export function addSounds(sounds: SoundBook): void {
  for (const [path, sound] of Object.entries(sounds)) book.set(path, sound);
}

/** Whether the clip at an address can be heard here: not everybody has a voice that speaks Chinese. */
export function isAudible(address: string): boolean {
  return address !== '' && (!address.startsWith(SPEECH) || canSpeak());
}

/** Seconds that a clip lasts. */
export function clipSeconds(clip: AudioClip): number {
  const line = lineOf(clip);
  return line ? naturalSeconds(line.say) : recordingOf(clip).seconds;
}

export function voiceOf(clip: AudioClip, loop: boolean, volume: number, fade = 0): Voice {
  if (!clip.bytes && !clip.path.startsWith(SPEECH) && !book.has(clip.path))
    console.error(`no sound at "${clip.path}"`);
  const line = lineOf(clip);
  return line ? new SpokenVoice(line, volume) : new RecordingVoice(recordingOf(clip), loop, volume, fade);
}

/** The line that a clip says; none for one that is a recording. */
function lineOf(clip: AudioClip): Line | null {
  if (clip.bytes) return null;
  if (clip.path.startsWith(SPEECH)) return { say: decode(clip.path.slice(SPEECH.length)) };
  const sound = book.get(clip.path) ?? SILENCE;
  return 'say' in sound ? sound : null;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function recordingOf(clip: AudioClip): Recording {
  const made = recordings.get(clip);
  if (made) return made;
  const recording = clip.bytes
    ? Recording.fromBytes(clip.bytes)
    : Recording.fromRecipe(book.get(clip.path) as Recipe);
  recordings.set(clip, recording);
  return recording;
}

assets.registerLoader('audioClip', {
  has: (path) => book.has(path),
  paths: () => book.keys(),
  async load(path) {
    const clip = new AudioClip(path);
    // Samples that take longer may still come while it plays.
    if (!lineOf(clip)) await Promise.race([recordingOf(clip).prepare(), wait(PATIENCE)]);
    return clip;
  },
});

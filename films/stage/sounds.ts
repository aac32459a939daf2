import { frame } from '#engine';
import type { Recipe } from '#engine/audio/index';
import { SAMPLE_RATE } from '#engine/audio/synth/render';
import { renderApart } from '#engine/audio/synth/renderApart';
import { bell, celesta, marimba } from '../../assets/resources/Audio/instruments.ts';
import { drip, pop, soft, sound, tick } from '../../assets/resources/Audio/noises.ts';

/** Small ones: they go with what moves, and stay below the voice that tells the film. */
const sounds = {
  appear: soft(sound(0.05, [pop, '5', 0.6])),
  place: soft(sound(0.05, [marimba, '5'], [pop, '1', 0.5])),
  away: soft(sound(0.05, [drip, '3'], [tick, '1', 0.4])),
  ten: sound(0.09, [celesta, '135'], [bell, "0001'", 0.6]),
  solved: sound(0.12, [bell, "3-5-1'"], [marimba, "3-5-1'"]),
} satisfies Record<string, Recipe>;

interface Heard {
  name: keyof typeof sounds;
  /** Seconds on the engine's clock. */
  at: number;
}

/** Since the film began. */
export const heard: Heard[] = [];

/** What happens several times at once is heard once. */
export function play(name: Heard['name']): void {
  const { time: at } = frame;
  if (!heard.some((one) => one.name === name && at - one.at < 0.1)) heard.push({ name, at });
}

const VOLUME = 0.5;
const RATE = 48000;

/** All that was heard as one recording, so many seconds long. */
export async function record(from: number, seconds: number): Promise<AudioBuffer> {
  const context = new OfflineAudioContext(2, Math.ceil(seconds * RATE), RATE);
  const volume = new GainNode(context, { gain: VOLUME });
  volume.connect(context.destination);
  for (const { at, name } of heard) {
    const channels = await renderApart(sounds[name]);
    const buffer = context.createBuffer(channels.length, channels[0]!.length, SAMPLE_RATE);
    channels.forEach((samples, i) => {
      buffer.copyToChannel(samples, i);
    });
    const source = new AudioBufferSourceNode(context, { buffer });
    source.connect(volume);
    source.start(at - from);
  }
  return context.startRendering();
}

import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { AudioClip, assets } from '../assets/index.ts';
import { frame } from '../core/frame.ts';
import { Node } from '../core/Node.ts';
import { AudioSource } from './AudioSource.ts';
import { device } from './device.ts';
import { addSounds } from './sounds.ts';

const started: { from: number; loop: boolean; stopped: boolean }[] = [];

class FakeContext {
  state = 'suspended';
  currentTime = 0;
  destination = {};
  async resume() {
    this.state = 'running';
  }
}

class FakeBuffer {
  readonly duration: number;
  constructor(options: { length: number; sampleRate: number }) {
    this.duration = options.length / options.sampleRate;
  }
  copyToChannel() {}
}

class FakeNode {
  gain = { linearRampToValueAtTime() {}, setTargetAtTime() {} };
  private run: (typeof started)[number] | null = null;
  constructor(
    _context: FakeContext,
    private readonly options: { loop?: boolean } = {},
  ) {}
  connect(to: unknown) {
    return to;
  }
  start(_when: number, from: number) {
    this.run = { from, loop: !!this.options.loop, stopped: false };
    started.push(this.run);
  }
  stop() {
    this.run!.stopped = true;
  }
}

beforeAll(() => {
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('AudioBuffer', FakeBuffer);
  for (const name of ['AudioBufferSourceNode', 'GainNode', 'DynamicsCompressorNode'])
    vi.stubGlobal(name, FakeNode);
});
afterAll(() => vi.unstubAllGlobals());

test('before the first touch nothing sounds; a tune then begins, and an effect that is over does not', async () => {
  const note = {
    tempo: 60,
    parts: [{ play: { waves: [[1, 1, 1]], release: 0 }, notes: '1-', grid: 1 }],
  } as const;
  addSounds({ 'Audio/tune': { ...note, loop: true }, 'Audio/effect': note });
  const music = new Node('Music').addComponent(AudioSource);
  music.loop = true;
  music.clip = await assets.load('Audio/tune', 'audioClip');
  music.play();
  music.playOneShot((await assets.load('Audio/effect', 'audioClip')) ?? new AudioClip(''));
  for (let i = 0; i < 50; i++) frame.advance(0.05);
  expect(started).toEqual([]);

  device.unlock();
  await vi.waitFor(() => {
    frame.advance(0.02);
    expect(started).toEqual([{ from: 0, loop: true, stopped: false }]);
  });
  music.pause();
  expect(started[0]!.stopped).toBe(true);
});

test('a sound whose samples never come ends all the same', () => {
  vi.stubGlobal('OfflineAudioContext', function OfflineAudioContext() {
    return { decodeAudioData: () => new Promise(() => {}) };
  });
  device.unlock();
  const source = new Node('Effect').addComponent(AudioSource);
  source.clip = new AudioClip('https://sounds/stuck.mp3', new ArrayBuffer(16000));
  source.play();
  for (let i = 0; i < 120; i++) frame.advance(0.05);
  expect(source.playing).toBe(false);
});

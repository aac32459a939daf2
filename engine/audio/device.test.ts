/*
 * Plays clips through an AudioSource and checks what reaches a Loudspeaker made for testing: when
 * tones begin and end, and how loud they are. Game time goes by in pass(), which runs frames and
 * with them the mixer. Promises, such as those that wake the device or make samples, can't settle
 * within it, so tests that wait for them poll and run one frame at each try. Device, mixer and
 * sound book are shared by the tests, while source and speaker are new for each.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { AudioClip, assets } from '../assets/index.ts';
import { frame } from '../core/frame.ts';
import { Node } from '../core/Node.ts';
import { ChineseVoice } from '../testing/ChineseVoice.ts';
import { Loudspeaker } from '../testing/Loudspeaker.ts';
import { AudioSource } from './AudioSource.ts';
import { device } from './device.ts';
import { mixer } from './mixer.ts';
import { addSounds } from './sounds.ts';
import { addReader } from './speech.ts';

/**
 * One note held for a second step. The fanfare takes it at half the tempo, which brings it over
 * LONG, so that it leads while the effect doesn't.
 */
const beep = {
  tempo: 60,
  parts: [{ play: { waves: [[1, 1, 1]], release: 0 }, notes: '1-', grid: 1 }],
} as const;
const tune = { ...beep, loop: true };
addSounds({
  'Audio/tune': tune,
  'Audio/next': tune,
  'Audio/effect': beep,
  'Audio/fanfare': { ...beep, tempo: 30 },
  'Audio/line': { say: '你好，小朋友们！' },
});

let speaker: Loudspeaker;
let source: AudioSource;

// The old source goes, and a second of frames passes, before a new Loudspeaker takes over. The
// first test finds no source yet, hence the "?.".
beforeEach(() => {
  source?.node.destroy();
  pass(1);
  speaker = new Loudspeaker();
  source = new Node('Source').addComponent(AudioSource);
});
afterAll(() => vi.unstubAllGlobals());

/**
 * Rounds to whole frames of 0.02 s: 0.04 s are two frames, 0 s none.
 */
function pass(seconds: number): void {
  for (let left = Math.round(seconds * 50); left > 0; left--) frame.advance(0.02);
}

async function load(path: string): Promise<AudioClip> {
  return (await assets.load(path, 'audioClip')) ?? new AudioClip('');
}

/**
 * Looping sends the tone through the device's background gain, the one that steps back, and lets
 * it rise from 0.
 */
async function playMusic(path: string): Promise<void> {
  source.loop = true;
  source.clip = await load(path);
  source.play();
}

/** The highest sample of the last second. */
const loudness = () => speaker.peaks().at(-1)!;

test('before the first touch nothing sounds; a tune then begins, and an effect that is over does not', async () => {
  await playMusic('Audio/tune');
  source.playOneShot(await load('Audio/effect'));
  // Voices keep their time unheard, so the effect is over by now. The tune has moved on too, but a
  // loop not heard before is set back to 0.
  pass(2.5);
  expect(speaker.played).toEqual([]);
  device.unlock();
  const heardNow = () => {
    pass(0.02);
    return speaker.played;
  };
  await expect.poll(heardNow).toMatchObject([{ from: 0, loop: true }]);
  source.pause();
  pass(0.1);
  expect(speaker.played[0]!.end).toBeLessThan(speaker.time);
});

test('two of a kind in one instant sound once, and both have their end', async () => {
  device.unlock();
  const clip = await load('Audio/effect');
  // Plays at 0, 0.04, 0.06 and 0.06 s. The second comes within INSTANT (0.048) of the first and is
  // an echo; the third measures from the first, as echoes don't become the latest, and sounds; the
  // fourth echoes the third.
  for (const wait of [0, 0.04, 0.02, 0]) {
    pass(wait);
    source.playOneShot(clip);
  }
  expect(speaker.played.map(({ begin }) => begin)).toEqual([0, expect.closeTo(0.06)]);
  pass(2.1);
  expect(clip.refCount).toBe(0);
});

test('one tune gives way to the next', async () => {
  device.unlock();
  source.fade = 0.4;
  await playMusic('Audio/tune');
  pass(2);
  await playMusic('Audio/next');
  const [first, second] = speaker.played;
  // The first source stops 1.5 times its fade after the change, 0.4 * 1.5 = 0.6 s, while the
  // second rises from 0.
  expect([first!.end - second!.begin, second!.gains[0]!.at(second!.begin)]).toEqual([expect.closeTo(0.6), 0]);
  pass(0.5);
  expect(second!.gains[0]!.at(speaker.time)).toBeGreaterThan(0.9);
});

test('a tune makes room for whoever speaks, and for what lasts long', async () => {
  new ChineseVoice();
  device.unlock();
  await playMusic('Audio/tune');
  pass(2);
  const full = loudness();
  source.playOneShot(await load('Audio/line'));
  pass(2);
  expect(loudness() / full).toBeCloseTo(0.25, 1);
  pass(3);
  expect(loudness() / full).toBeCloseTo(1, 1);
  const { gains } = speaker.played[0]!;
  // Multiplies the gains of the tune alone, since peaks would also contain the effect and the
  // fanfare.
  const level = () => gains.reduce((product, gain) => product * gain.at(speaker.time), 1);
  const before = level();
  source.playOneShot(await load('Audio/effect'));
  pass(1);
  expect(level() / before).toBeCloseTo(1, 1);
  source.playOneShot(await load('Audio/fanfare'));
  pass(1);
  expect(level() / before).toBeCloseTo(0.25, 1);
  pass(5);
  expect(level() / before).toBeCloseTo(1, 1);
});

test('a sound whose samples never come ends all the same', () => {
  // A plain function, as an arrow function can't be called with new; the object it returns takes
  // the place of the instance.
  vi.stubGlobal('OfflineAudioContext', function OfflineAudioContext() {
    return { decodeAudioData: () => new Promise(() => {}) };
  });
  device.unlock();
  // 16000 bytes are taken for 1 s. After 4 s of PATIENCE that second passes in silence, so the end
  // comes at about 5 s, within the 6 below.
  source.clip = new AudioClip('https://sounds/stuck.mp3', new ArrayBuffer(16000));
  source.play();
  pass(6);
  expect(source.playing).toBe(false);
});

test('a sound ends though its clock stands still, and the next touch wakes the clock', async () => {
  device.unlock();
  source.clip = await load('Audio/effect');
  source.play();
  pass(1);
  speaker.stands = true;
  // After 1 s of standstill the device no longer counts as running, and the voice adds up frame
  // time to its end.
  pass(2);
  expect(source.playing).toBe(false);
  const sleep = vi.spyOn(AudioContext.prototype, 'suspend');
  device.unlock();
  // unlock() doesn't hand out its promise, so this lets the suspend and resume behind it finish.
  // No frame runs meanwhile: running is true again because waking clears the standstill.
  await new Promise((resolve) => setImmediate(resolve));
  expect(device.running).toBe(true);
  expect(sleep).toHaveBeenCalledOnce();
});

test('where the device has no voice a recorded one says the line, and a newer line takes it', async () => {
  vi.stubGlobal('speechSynthesis', undefined);
  const said: string[] = [];
  const say = async (text: string) => {
    said.push(text);
    return new Float32Array(64000).fill(0.1);
  };
  addReader(async () => ({ prepare: async () => {}, say }));
  device.unlock();
  const ended = vi.fn();
  source.node.on(AudioSource.ENDED, ended);
  source.clip = await load('Audio/line');
  source.play();
  const heard = () => {
    pass(0.02);
    return speaker.played.length;
  };
  await expect.poll(heard).toBe(1);
  expect([mixer.speaks, ended.mock.calls.length]).toEqual([true, 0]);
  // The new line makes the one before yield; that one's next advance returns false, which brings
  // its ENDED.
  source.playOneShot(new AudioClip(`speech:${encodeURIComponent('再来')}`));
  await expect.poll(heard).toBe(2);
  expect([speaker.played[0]!.end < speaker.time, ended.mock.calls.length]).toEqual([true, 1]);
  pass(2.1);
  expect([mixer.speaks, said]).toEqual([false, ['你好，小朋友们！', '再来']]);
});

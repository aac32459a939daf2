/*
 * Plays clips through an `AudioSource` on frames that are advanced by hand. Each test gets a fresh
 * source on a node outside any scene, moves time with `pass`, and mostly compares the notices that
 * the node raised, in order. The last test builds a speaking browser from stubs.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AudioClip, assets } from '../assets/index.ts';
import { director } from '../core/director.ts';
import { frame } from '../core/frame.ts';
import { Node } from '../core/Node.ts';
import { Stage } from '../testing/stage.ts';
import { AudioSource } from './AudioSource.ts';
import { addSounds, clipSeconds } from './sounds.ts';

/**
 * One note at 60 beats a minute, which the tests take for one second: it still plays at 0.9 and is
 * over by 1.1.
 */
const beep = {
  tempo: 60,
  parts: [{ play: { waves: [[1, 1, 1]], release: 0 }, notes: '1', grid: 1 }],
} as const;

const speechAddress = (text: string) => `speech:${encodeURIComponent(text)}`;

let source: AudioSource;
let notices: string[];

beforeEach(() => {
  addSounds({
    'Audio/a': beep,
    'Audio/b': beep,
    'Audio/tune': { ...beep, loop: true },
    'Audio/line': { say: '你好' },
  });
  const node = new Node('Effect');
  source = node.addComponent(AudioSource);
  notices = [];
  node.on(AudioSource.STARTED, (from: AudioSource) => notices.push(`start ${from.clip?.path}`));
  node.on(AudioSource.ENDED, (from: AudioSource) => notices.push(`end ${from.clip?.path}`));
});

afterEach(() => {
  // The mixer is shared by these tests, and the endless tune would otherwise still be in it during
  // the next one.
  source.stop();
  vi.unstubAllGlobals();
});

function pass(seconds: number) {
  // Whole frames of 0.05 s: 0.9 becomes 18 of them.
  for (let left = Math.round(seconds * 20); left > 0; left--) frame.advance(0.05);
}

async function play(path: string) {
  source.clip = await assets.load(path, 'audioClip');
  source.play();
}

test('without a sound device a clip still ends after its length', async () => {
  await play('Audio/a');
  pass(0.9);
  expect(source.playing).toBe(true);
  pass(0.2);
  expect(source.playing).toBe(false);
  expect(notices).toEqual(['start Audio/a', 'end Audio/a']);
});

test('a clip that another replaces, or that is stopped, never ends', async () => {
  await play('Audio/a');
  pass(0.5);
  await play('Audio/b');
  pass(0.7);
  source.stop();
  pass(2);
  expect(notices).toEqual(['start Audio/a', 'start Audio/b']);
});

test('what an end notice starts plays on its own time', async () => {
  // Loaded ahead, since the handler has to start it at once. The source lets go of the ended voice
  // before it raises the notice; the other way round it would lose the new one.
  const next = await assets.load('Audio/b', 'audioClip');
  source.node.once(AudioSource.ENDED, () => {
    source.clip = next;
    source.play();
  });
  await play('Audio/a');
  pass(1.9);
  expect(notices).toEqual(['start Audio/a', 'end Audio/a', 'start Audio/b']);
  pass(0.2);
  expect(notices.at(-1)).toBe('end Audio/b');
});

test('one-shots leave the clip alone and raise nothing, but keep their own clip loaded', async () => {
  const shot = new AudioClip('Audio/b');
  await play('Audio/a');
  source.playOneShot(shot, 2);
  source.playOneShot(shot);
  source.stop();
  // One reference for each shot that still sounds: `stop` drops just the source's own voice.
  expect(shot.refCount).toBe(2);
  pass(1.1);
  expect(shot.refCount).toBe(0);
  expect(notices).toEqual(['start Audio/a']);
});

test('a pause and a hidden page keep the place', async () => {
  await play('Audio/a');
  pass(0.5);
  source.pause();
  pass(3);
  expect(source.currentTime).toBeCloseTo(0.5);
  // Goes on from 0.5 without a second start notice; 0.5 + 0.6 is then past the one second.
  source.play();
  director.events.emit('hide');
  pass(3);
  director.events.emit('show');
  expect(source.currentTime).toBeCloseTo(0.5);
  pass(0.6);
  expect(notices).toEqual(['start Audio/a', 'end Audio/a']);
});

test('a source falls silent with its node and goes on with it, unless it was stopped meanwhile', async () => {
  const { canvas } = new Stage();
  canvas.addChild(source.node);
  await play('Audio/a');
  pass(0.5);
  source.node.active = false;
  pass(2);
  source.node.active = true;
  expect(source.playing).toBe(true);
  source.node.active = false;
  // This also forgets that the clip was interrupted by its node, so the node's return starts
  // nothing.
  source.stop();
  source.node.active = true;
  expect(source.playing).toBe(false);
});

test('a source that was never in a scene ends and gives its clip back with its node', async () => {
  source.loop = true;
  await play('Audio/tune');
  // Kept here, as disposal sets the source's clip to null, which also gives up its reference.
  const { clip } = source;
  source.node.destroy();
  pass(0.1);
  expect([source.playing, clip!.refCount]).toEqual([false, 0]);
});

test('a tune goes on for ever', async () => {
  source.loop = true;
  await play('Audio/tune');
  pass(5);
  expect(source.playing).toBe(true);
});

test('spoken text has an address, and ends by its length where nobody speaks', async () => {
  const short = (await assets.loadRemote(speechAddress('找一找'))) as AudioClip;
  expect(clipSeconds(new AudioClip(speechAddress('找一找，哪个数字是 5？')))).toBeGreaterThan(
    clipSeconds(short),
  );
  source.clip = short;
  source.play();
  pass(clipSeconds(short) + 0.1);
  expect(notices.at(-1)).toBe(`end ${short.name}`);
});

test('an unknown clip, and a damaged address, end at once and throw nothing', () => {
  // `decodeURIComponent` throws on a lone %, and nothing of that may reach the caller.
  for (const name of ['Audio/none', 'speech:%']) {
    source.clip = new AudioClip(name);
    source.play();
    pass(1);
    expect(notices.at(-1)).toBe(`end ${name}`);
  }
});

test('a voice decides when its line ends, and a newer line takes the voice', async () => {
  const spoken: { text: string; onstart(): void; onend(): void }[] = [];
  const cancel = vi.fn();
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class {
      constructor(readonly text: string) {}
    },
  );
  // `speaking` is true because a line falls silent through `cancel` just while something is said
  // or pending.
  vi.stubGlobal('speechSynthesis', {
    speaking: true,
    cancel,
    getVoices: () => [{ lang: 'en-US' }, { lang: 'zh-CN' }],
    speak: (line: (typeof spoken)[number]) => spoken.push(line),
  });
  await play('Audio/line');
  spoken[0]!.onstart();
  // Once heard, a line may last twice its natural length and a second more, so 0.3 over doesn't
  // end it.
  pass(clipSeconds(source.clip!) + 0.3);
  expect(notices.at(-1)).toBe('start Audio/line');
  source.playOneShot(new AudioClip(speechAddress('再来')));
  pass(0.05);
  expect(spoken.map((line) => line.text)).toEqual(['你好', '再来']);
  expect(cancel).toHaveBeenCalledOnce();
  // One-shots raise no notices, so this end belongs to the older line, which lost the voice.
  expect(notices.at(-1)).toBe('end Audio/line');
});

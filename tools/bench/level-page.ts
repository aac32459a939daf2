import './immediate.ts';
import { taughtTypes } from '#curriculum/types/index';
import { director, frame } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { touches } from '#engine/input/touch';
import { Screen } from '#engine/pixi/screen';
import { KEYBOARD } from '#script/data/questions/keys';
import { services } from '#script/data/services';
import { tumi } from '#script/net/tumi';
import { Blank } from '#script/question/frame/cells/Blank';
import { defineResources } from '../../assets/resources/index.ts';
import { PlayedLevel } from '../../assets/Script/level/testing/PlayedLevel.ts';

// Plays levels as fast as the machine can, drawn as in the game but without the graphics card's own work.

for (const name of ['log', 'debug', 'info', 'warn'] as const) console[name] = () => {};

let textures = 0;
const context = WebGL2RenderingContext.prototype;
const { createTexture, deleteTexture } = context;
Object.assign(context, {
  bufferSubData() {},
  drawElements() {},
  createTexture(this: WebGL2RenderingContext) {
    textures++;
    return createTexture.call(this);
  },
  deleteTexture(this: WebGL2RenderingContext, texture: WebGLTexture) {
    textures--;
    deleteTexture.call(this, texture);
  },
});

/** Milliseconds of each frame since it was emptied. */
let times: number[] = [];
const advance = frame.advance.bind(frame);

async function open(): Promise<void> {
  // There is no host here that would take them.
  services.hostLog = undefined;
  tumi.sensors.trackEvent = () => {};
  defineResources();
  await fonts.loadAll();
  const screen = await Screen.open(document.querySelector('canvas')!);
  screen.resize(96, 208, 1, 1 / 8);
  screen.show(director.world);
  frame.advance = (seconds) => {
    const start = performance.now();
    advance(seconds);
    screen.render();
    times.push(performance.now() - start);
  };
}

/** From the first question, once the bean has told it, to the last celebration. */
async function play(type: number, questions: number): Promise<number[]> {
  const level = await PlayedLevel.start(type, { questions });
  await level.question(0);
  await level.stage.advance(0.5);
  times = [];
  while (!level.records.length) await level.goOn();
  return [...times];
}

/** What the frames cost when nothing else disturbs the machine: the same level three times, the best of each frame. */
async function frames(type: number): Promise<{ mean: number; worst: number }> {
  await play(type, 3);
  const runs = [await play(type, 3), await play(type, 3), await play(type, 3)];
  const best = runs[0]!.map((_, i) => Math.min(...runs.map((run) => run[i] ?? Number.POSITIVE_INFINITY)));
  return { mean: best.reduce((sum, time) => sum + time, 0) / best.length, worst: Math.max(...best) };
}

/** Frames from the touch of the last key until the digit shows, and until the verdict does. */
async function answerDelay(): Promise<{ digit: number; verdict: number }> {
  const level = await PlayedLevel.start(3, { questions: 1 });
  await level.question(0);
  const { controller, stage } = level;
  const blank = director.world.getComponentInChildren(Blank)!;
  const keys = [...controller.currentTopic!.answer].map(
    (digit) => controller.KeyboardView_component.getKeyNode(KEYBOARD.NUM, digit)!,
  );
  const key = keys.pop()!;
  for (const before of keys) {
    await stage.tap(before);
    await stage.advance(0.2);
  }
  const typed = blank.text;
  const { x, y } = key.worldPosition;
  touches.start(1, x, y);
  await stage.advance(1 / 60);
  const from = frame.count;
  touches.end(1, x, y);
  const shown = { digit: -1, verdict: -1 };
  while (shown.digit < 0 || shown.verdict < 0) {
    const frames = frame.count - from + 1;
    if (shown.digit < 0 && blank.text !== typed) shown.digit = frames;
    if (shown.verdict < 0 && blank.verdict) shown.verdict = frames;
    await stage.advance(1 / 60);
  }
  return shown;
}

/** Plays so many short levels; gives what is left of them. */
async function playMany(count: number): Promise<{ textures: number; nodes: number }> {
  for (let i = 0; i < count; i++) await play(taughtTypes[i % taughtTypes.length]!, 1);
  director.reset();
  return { textures, nodes: [...director.world.walk()].length };
}

Object.assign(window, { ready: open(), types: taughtTypes, frames, answerDelay, playMany });

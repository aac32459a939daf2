import './immediate.ts';
import { Random } from '#curriculum/random';
import { taughtTypes } from '#curriculum/types/index';
import { director, frame } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { touches } from '#engine/input/touch';
import { Screen } from '#engine/pixi/screen';
import { Stage } from '#engine/testing/stage';
import { PVPTopicCreateManager } from '#script/battle/questions/PVPTopicCreateManager';
import { KEYBOARD } from '#script/data/questions/keys';
import { registered } from '#script/data/services';
import { silence } from '#script/data/testing/silence';
import { setRandomSource } from '#script/data/tools/random';
import { HttpAPI } from '#script/net/transport/HttpAPI';
import { NetworkModuleBase } from '#script/net/transport/NetworkModuleBase';
import { tumi } from '#script/net/tumi';
import { Blank } from '#script/question/frame/cells/Blank';
import { UserCenter } from '#script/user/UserCenter';
import { defineResources } from '../../assets/resources/index.ts';
import {
  answer,
  canAnswer,
  loadBattles,
  openKingBattle,
  openMonsterBattle,
} from '../../assets/Script/battle/testing/playBattle.ts';
import { PlayedLevel } from '../../assets/Script/level/testing/PlayedLevel.ts';

// Plays levels as fast as the machine can, drawn as in the game but without the graphics card's own work.

for (const name of ['log', 'debug', 'info', 'warn'] as const) console[name] = () => {};

let textures = 0;
const context = WebGL2RenderingContext.prototype;
const { createTexture, deleteTexture } = context;
Object.assign(context, {
  bufferSubData() {},
  drawElements() {},
  texImage2D() {},
  texSubImage2D() {},
  createTexture(this: WebGL2RenderingContext) {
    textures++;
    return createTexture.call(this);
  },
  deleteTexture(this: WebGL2RenderingContext, texture: WebGLTexture) {
    textures--;
    deleteTexture.call(this, texture);
  },
});

interface Costs {
  mean: number;
  worst: number;
}

/** Milliseconds by which the page's clock is fast. */
let ahead = 0;
const now = performance.now.bind(performance);
performance.now = () => now() + ahead;

/** Milliseconds of each frame since it was emptied. */
let times: number[] = [];
const advance = frame.advance.bind(frame);

async function open(): Promise<void> {
  // There is no host here that would take them.
  registered.hostLog = undefined;
  silence();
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

/** In a card battle, from the touch of a right card to the next question. */
async function strike(open: typeof openKingBattle | typeof openMonsterBattle): Promise<number[]> {
  const random = new Random('strike');
  setRandomSource(() => random.next());
  const stage = new Stage();
  const battle = await open(stage);
  times = [];
  await answer(stage, battle, true);
  await stage.until(() => canAnswer(battle));
  return [...times];
}

async function strikes(): Promise<Costs> {
  await loadBattles();
  UserCenter.Instance.init();
  PVPTopicCreateManager.Instance.AIAnswerSpeed = 10;
  tumi.network = Object.assign(new NetworkModuleBase(), {
    sendRequest: async (endpoint: unknown) =>
      endpoint === HttpAPI.getPVPKingLevelTopicData
        ? [1, 2, 3].map((i) => ({ topicId: i, topic: `${i}+1=?`, answer: `${i + 1}`, wrongAnswer: '7,8,9' }))
        : undefined,
  });
  const [king, monster] = [
    await costs(() => strike(openKingBattle)),
    await costs(() => strike(openMonsterBattle)),
  ];
  return { mean: Math.max(king.mean, monster.mean), worst: Math.max(king.worst, monster.worst) };
}

/** What the frames cost when nothing else disturbs the machine: the same three times, the best of each frame. */
async function costs(run: () => Promise<number[]>): Promise<Costs> {
  await run();
  const runs = [await run(), await run(), await run()];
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

/** PixiJS frees what nobody has seen for a minute, and looks every half minute. */
async function idle(minutes: number): Promise<void> {
  for (let left = minutes * 2; left > 0; left--) {
    ahead += 30_001;
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    frame.advance(1 / 60);
  }
}

/** Plays so many short levels; gives what is left of them. */
async function playMany(count: number): Promise<{ textures: number; nodes: number }> {
  for (let i = 0; i < count; i++) await play(taughtTypes[i % taughtTypes.length]!, 1);
  director.reset();
  await idle(3);
  return { textures, nodes: [...director.world.walk()].length };
}

const frames = (type: number) => costs(() => play(type, 3));

Object.assign(window, { ready: open(), types: taughtTypes, frames, strikes, answerDelay, playMany });

import { beforeAll, expect, test, vi } from 'vitest';
import { travels } from '#curriculum/travels';
import { assets, director, frame } from '#engine';
import { device } from '#engine/audio/device';
import type { Recipe } from '#engine/audio/synth/recipe';
import { render } from '#engine/audio/synth/render';
import { ChineseVoice } from '#engine/testing/ChineseVoice';
import { Loudspeaker } from '#engine/testing/Loudspeaker';
import { effects } from './resources/Audio/effects.ts';
import { questions } from './resources/Audio/questions.ts';
import { tunes } from './resources/Audio/tunes.ts';
import { defineScenes } from './Scene/index.ts';
import { PopupManager } from './Script/app/popups/PopupManager.ts';
import { AudioClips } from './Script/app/sound/AudioClips.ts';
import { Grade } from './Script/data/grades.ts';
import { PopupResPath, SceneName } from './Script/data/paths.ts';
import { childAt } from './Script/home/testing/climber.ts';
import { PVETopicDataManager } from './Script/level/data/PVETopicDataManager.ts';
import { answerSounds } from './Script/level/play/answerSounds.ts';
import { returnToMap } from './Script/level/scene/returnToMap.ts';
import { startLevel } from './Script/level/scene/startLevel.ts';
import { PlayedLevel } from './Script/level/testing/PlayedLevel.ts';

// Ten minutes of play, and everything that sounds in them.

/** By the samples that were made for it. */
const names = new Map<ArrayBufferLike, string>();
vi.mock('../engine/audio/synth/renderApart.ts', () => ({
  async renderApart(recipe: Recipe) {
    const samples = render(recipe);
    const [name] = Object.entries({ ...effects, ...questions, ...tunes }).find(
      (entry) => entry[1] === recipe,
    )!;
    names.set(samples[0]!.buffer, name);
    return samples;
  },
}));

/** What the child sees, and what may go on and on there. */
interface Place {
  name: string;
  loops: string[];
  from: number;
  to: number;
}

/** Bulbs, birds, beads, little cars and cars: many sounds at a time. */
const SCENES = [109, 107, 122, 124, 114];
/** Seconds that a stroke may ring on, and that a tune takes to leave. */
const RINGS = 1;
/** Two frames: the third is 50 ms behind the first. */
const INSTANT = 2.5 / 60;

let speaker: Loudspeaker;
let level: PlayedLevel;
const places: Place[] = [];

const isOpen = (popup: string) => PopupManager.Instance.isPopupHas(popup);

function look(): void {
  const isLevel = director.sceneName === SceneName.PVEScene;
  const panel = ['PVEResultView', 'OpenBoxPopup'].find(isOpen);
  const name = `${director.sceneName} ${panel ?? ''}`;
  if (name !== places.at(-1)?.name) {
    const type = PVETopicDataManager.Instance.cachedTopicData[0]?.type ?? 0;
    const { map_bgm, boxShine } = AudioClips.Instance;
    const home = panel ? [map_bgm, boxShine] : [map_bgm];
    const loops = isLevel ? (panel ? [] : [answerSounds(type).bgm]) : home;
    places.push({ name, loops, from: speaker.time, to: 0 });
  }
  places.at(-1)!.to = speaker.time;
}

/** Plays as a child does, with a mistake now and then. */
async function playUntil(done: () => unknown): Promise<void> {
  const { stage } = level;
  for (let step = 1; !done(); step++) {
    await stage.advance(0.8);
    if (level.canAnswer) await level.answer(step % 5 > 0);
  }
}

/** Plays a level up to its result. */
async function play({ type, row }: (typeof travels)[number], order = 1): Promise<void> {
  // The stage's clock doesn't wait for sounds that are being made.
  await assets.load(answerSounds(type).bgm);
  await startLevel(PVETopicDataManager.Instance.getTravelByTravelID(row.gradeType, row.travelId)!, order);
  await finish();
}

async function finish(): Promise<void> {
  await playUntil(() => isOpen('PVEResultView'));
  await level.stage.advance(6);
}

async function goHome(button: string): Promise<void> {
  await level.stage.tap(button);
  await level.stage.until(() => director.sceneName === SceneName.MainScene);
  await level.stage.advance(5);
}

const travelOf = (type: number) => travels.find((travel) => travel.type === type)!;

beforeAll(async () => {
  for (const kind of ['log', 'debug', 'info', 'warn'] as const)
    vi.spyOn(console, kind).mockImplementation(() => {});
  speaker = new Loudspeaker();
  new ChineseVoice();
  device.unlock();
  level = await PlayedLevel.start(11);
  defineScenes();
  await Promise.all([
    director.preloadScene(SceneName.MainScene),
    assets.load(PopupResPath.OpenBoxPopup),
    assets.load(AudioClips.Instance.map_bgm),
  ]);
});

test('ten minutes of play: no sound in a heap, none where it doesn’t belong', async () => {
  const { stage } = level;
  returnToMap();
  await stage.until(() => director.sceneName === SceneName.MainScene);
  frame.addStep(look);
  await stage.advance(5);
  await play(travelOf(11));
  await goHome('CenterBtn');

  await play(travelOf(11));
  await stage.tap('CenterBtn');
  await playUntil(() => level.controller.currentTopicIndex === 2);
  await stage.tap('BackBtn');
  await stage.advance(2);
  await goHome('btn_negative');

  for (let visit = 0; speaker.time < 540; visit++) {
    await play(travelOf(SCENES[visit % SCENES.length]!));
    await stage.tap('CenterBtn');
    await finish();
    await goHome('BackBtn');
  }

  // The last level of the first knowledge point.
  const last = travels.findIndex(({ point }, i) => travels[i + 1]!.point !== point);
  childAt(Grade.Preschool, last, 2);
  await play(travels[last]!, 3);
  await goHome('CenterBtn');
  await stage.until(() => isOpen('OpenBoxPopup'));
  await stage.advance(15);
  await stage.tap('btnReport');
  await stage.advance(5);

  const sounds = speaker.played.map((played) => ({ ...played, name: names.get(played.buffer.source!)! }));
  const heaps = sounds.filter((sound) =>
    sounds.some(
      (other) =>
        other !== sound && other.name === sound.name && Math.abs(other.begin - sound.begin) < INSTANT,
    ),
  );
  expect(heaps.map(({ name, begin }) => `${name} at ${begin.toFixed(2)}`)).toEqual([]);
  const strays = places.flatMap(({ name, loops, from, to }) =>
    sounds
      .filter(({ loop, name: sound, begin }) => (loop ? !loops.includes(sound) : begin < from - RINGS / 2))
      .filter(({ begin, end }) => begin < to && end > from + RINGS)
      .map((sound) => `${name}: ${sound.name} until ${(sound.end - from).toFixed(1)}`),
  );
  expect(strays).toEqual([]);
  expect(Math.max(...speaker.peaks())).toBeLessThan(1);
});

import { beforeAll, expect, test, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { director, type Element, type Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { ConfigManagr } from '#script/data/config/ConfigManagr';
import { setRandomSource } from '#script/data/tools/random';
import { PlayedLevel } from '#script/level/testing/PlayedLevel';
import { UserCenter } from '#script/user/UserCenter';
import '../../assets/parts.ts';
import { defineResources } from '../../assets/resources/index.ts';
import { loadView, showQuestion } from './question.tsx';

const subjects = import.meta.glob<{ default: Element }>('./subjects/*.tsx');

const PHONE = 1663;
const TABLET = 1024;
/** Figures breathe, some things never stand still, and who taps has a layer for popups. */
const NEAR = 8;
const IDLE = /^halo|Hand$|PopupLayer$/;

beforeAll(async () => {
  defineResources();
  await ConfigManagr.loadAllBin();
  for (const kind of ['log', 'info', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

/** Shows a subject, or a question type by its number, on screens of these heights after each other: the first for so long. */
async function placesOn(name: string, heights: number[], seconds = 3): Promise<Place[]> {
  const stage = new Stage({ height: heights[0]! });
  UserCenter.Instance.init();
  const type = Number(name);
  if (type) showQuestion(stage.canvas, await loadView(type), type, {});
  else stage.show((await subjects[`./subjects/${name}.tsx`]!()).default);
  await stage.advance(seconds);
  for (const height of heights.slice(1)) {
    director.resize(768, height);
    await stage.advance(seconds < 1 ? 3 : 1);
  }
  return placesNow();
}

function placesNow(): Place[] {
  const nodes = [...director.world.walk()].filter((node) => node.activeInHierarchy);
  return nodes.map(placeOf).filter(({ name }) => !IDLE.test(name));
}

/** Of a level's second question, on a screen that had another height until so many seconds after it was asked. */
async function placesOfNext(type: number, first: number, last: number, seconds: number): Promise<Place[]> {
  const random = new Random('next');
  setRandomSource(() => random.next());
  const level = await PlayedLevel.start(type, { size: { height: first } });
  while (!level.controller.currentTopicIndex) await level.goOn();
  await level.stage.advance(seconds);
  director.resize(768, last);
  await level.stage.advance(4 - seconds);
  return placesNow();
}

interface Place {
  name: string;
  box: number[];
}

function placeOf(node: Node): Place {
  const { x, y, width, height } = node.boxInWorld;
  return { name: `${node.parent?.name}/${node.name}`, box: [x, y, width, height].map(Math.round) };
}

const isNear = (a: Place) => (b: Place) =>
  a.name === b.name && a.box.every((value, i) => Math.abs(value - b.box[i]!) <= NEAR);

test.each([
  ...[
    'map-farm',
    'parents',
    'king',
    'placement',
    'cup-cabinet',
    'badge-album',
    'study-report',
    'wrong-book',
    'wrong-preview',
  ],
  ...['50', '76', '91', '93', '107', '109', '117', '120', '122'],
])('a foldable that is opened and closed shows %s as if it had always been so', async (name) => {
  for (const last of [PHONE, TABLET]) {
    const first = last === PHONE ? TABLET : PHONE;
    const wanted = await placesOn(name, [last]);
    for (const way of [
      [first, last],
      [last, first, last],
    ]) {
      const places = await placesOn(name, way);
      expect(wanted.filter((place) => !places.some(isNear(place)))).toEqual([]);
    }
  }
});

test.each(['map-return', 'placement-report'])(
  'opened or closed while %s runs to its place, too',
  async (name) => {
    const wanted = await placesOn(name, [PHONE]);
    const places = await placesOn(name, [TABLET, PHONE], 0.35);
    expect(wanted.filter((place) => !places.some(isNear(place)))).toEqual([]);
  },
);

test.each([3, 61, 100])('opened or closed while a question of type %i arrives, too', async (type) => {
  for (const [first, last] of [
    [PHONE, TABLET],
    [TABLET, PHONE],
  ] as const) {
    const wanted = await placesOfNext(type, last, last, 0);
    for (const seconds of [0.1, 0.9]) {
      const places = await placesOfNext(type, first, last, seconds);
      expect(wanted.filter((place) => !places.some(isNear(place)))).toEqual([]);
    }
  }
});

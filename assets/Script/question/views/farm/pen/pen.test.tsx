import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { assets, director, intersects } from '#engine';
import { defineResources } from '../../../../../resources/index.ts';
import onePen from '../../../../../resources/Prefabs/TopicViews/TopicView_103/TopicView_103.tsx';
import mixed from '../../../../../resources/Prefabs/TopicViews/TopicView_105/TopicView_105.tsx';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../../data/storageKeys.ts';
import { setRandomSource } from '../../../../data/tools/random.ts';
import { ask } from '../../../testing/ask.tsx';
import { Animal103 } from './Animal103.ts';
import type { AnimalScene } from './AnimalScene.ts';
import { ANIMAL_HEIGHT, animalCfgs } from './TopicDefine103.ts';
import type { TopicView103 } from './TopicView103.ts';
import type { TopicView105 } from './TopicView105.ts';

beforeEach(async () => {
  defineResources();
  await assets.load('Prefabs/TopicViews/TopicView_105/TopicView_105');
  LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { 103: 1, 104: 1, 105: 1 });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const random = new Random(3);
  setRandomSource(() => random.next());
});
afterEach(() => setRandomSource());

const cardOf = (view: AnimalScene, num: number) => view.options.find((card) => card.num === num)!.node;

it.each([
  [1024, 1663],
  [1365, 1024],
  [1663, 1024],
])(
  'animals stand apart in their pen on a screen %i high, and on %i when it is folded',
  async (...heights) => {
    const questions = [
      [104, onePen, '5'],
      [104, onePen, '8'],
      [104, onePen, '10'],
      [103, onePen, '7'],
      [104, onePen, '9'],
      [104, onePen, '10'],
      [105, mixed, '2|3'],
      [105, mixed, '5|6|6'],
    ] as const;
    for (const [type, prefab, text] of questions) {
      const { view, stage } = ask<AnimalScene>(prefab, type, text, text, { height: heights[0] });
      for (const height of heights) {
        director.resize(768, height);
        await stage.advance(0.1);
        const boxes = view.node.getComponentsInChildren(Animal103).map(({ node, spine }) => {
          const cfg = animalCfgs.find((each) => each.spine === spine.source)!;
          const [width, height] = [0.99 * node.scale * cfg.width, 0.99 * node.scale * ANIMAL_HEIGHT];
          return { x: node.x - width / 2, y: node.y, width, height };
        });
        expect(boxes.length).toBeGreaterThan(4);
        const { width, height: depth } = view.node.getChildByName('Content/Yard/Farm')!;
        for (const [i, box] of boxes.entries()) {
          expect(boxes.slice(i + 1).filter((other) => intersects(box, other))).toEqual([]);
          expect(Math.max(Math.abs(box.x), Math.abs(box.x + box.width))).toBeLessThan(width / 2);
          expect(Math.max(Math.abs(box.y), Math.abs(box.y + box.height))).toBeLessThan(depth / 2);
        }
      }
    }
  },
);

it('a card that is let go beside the board is no answer; a wrong one comes back', async () => {
  const { view, stage, results } = ask<TopicView103>(onePen, 103, '2|3|5', '3');
  const { questionBoard: board } = view;
  await stage.until(() => !view.locked);
  await stage.drag(cardOf(view, 3), { x: 100, y: 900 });
  expect(results).toEqual([]);
  await stage.advance(0.3);
  await stage.drag(cardOf(view, 5), board.node);
  expect([results, board.targetOption.text]).toEqual([[false], '5']);
  await stage.advance(0.8);
  expect([view.locked, board.targetOption.text, cardOf(view, 5).activeInHierarchy]).toEqual([
    false,
    '',
    true,
  ]);
  await stage.tap(cardOf(view, 3));
  await stage.until(() => results.length === 2);
  expect(results).toEqual([false, true]);
});

it('a card that is tapped on its way home leaves the others where they are', async () => {
  const { view, stage, results } = ask<TopicView103>(onePen, 103, '2|3|5', '3');
  await stage.until(() => !view.locked);
  const places = () => [2, 3].map((num) => Math.round(cardOf(view, num).worldPosition.x));
  const before = places();
  await stage.drag(cardOf(view, 5), view.questionBoard.node);
  await stage.until(() => !view.locked);
  await stage.advance(0.05);
  await stage.tap(cardOf(view, 5));
  for (let i = 0; i < 12; i++) {
    expect(places()).toEqual(before);
    await stage.advance(0.1);
  }
  expect([results, view.drag.isHome(cardOf(view, 5))]).toEqual([[false, false], true]);
});

it('the right card’s place stays free when the level ends', async () => {
  const { view, stage } = ask<TopicView103>(onePen, 104, '3', '3');
  await stage.until(() => !view.locked);
  const place = cardOf(view, 10).worldPosition;
  await stage.drag(cardOf(view, 3), view.questionBoard.node);
  await stage.advance(0.5);
  view.run.end();
  await stage.advance(0.1);
  expect(cardOf(view, 10).worldPosition).toEqual(place);
});

it('each kind has its board; the next card goes to the one that was touched last, and all are one answer', async () => {
  const { view, stage, results } = ask<TopicView105>(mixed, 105, '2|4|6', '2,4,6');
  const [, second, third] = view.boards.map(({ node }) => node);
  const ready = () => stage.until(() => !view.locked);
  await ready();
  await stage.tap(third!);
  await stage.tap(cardOf(view, 6));
  await ready();
  // Behind the third it is the first one's turn.
  await stage.tap(cardOf(view, 2));
  await ready();
  await stage.drag(cardOf(view, 6), second!);
  expect(results).toEqual([false]);
  await ready();
  await stage.drag(cardOf(view, 4), second!);
  await stage.advance(4);
  expect([view.boards.map(({ num }) => num), results]).toEqual([
    [2, 4, 6],
    [false, true],
  ]);
});

it('boards stand beside each other, also in later questions and when a window is made a little lower', async () => {
  const { view, stage, next } = ask<TopicView105>(mixed, 105, '2|4', '2,4');
  const places = async () => {
    await stage.advance(3);
    return view.boards.map(({ node }) => Math.round(node.x));
  };
  const first = await places();
  expect(first[1]! - first[0]!).toBeGreaterThan(200);
  next('3|1', '3,1');
  expect(await places()).toEqual(first);
  director.resize(768, 1500);
  expect(await places()).toEqual(first);
});

it.each([
  [103, onePen, '2|3', '0'],
  [104, onePen, '1000000', '1000000'],
  [105, mixed, '1|2|3|4', ''],
  [105, mixed, '', ''],
])('type %i refuses what it can’t show: %#', (type, prefab, topic, answer) => {
  expect(() => ask(prefab, type, topic, answer)).toThrow(`TopicView${type === 104 ? 103 : type}->`);
});

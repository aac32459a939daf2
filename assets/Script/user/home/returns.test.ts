import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { noticeNewDay } from './returns.ts';

const EVENING = new Date(2027, 2, 1, 21);

let stage: Stage;
let heard: string[];
const say = (word: string) => heard.push(word);

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: EVENING });
  stage = new Stage();
  heard = [];
  noticeNewDay();
  director.launch(SceneName.MainScene, [new Node('Canvas')]);
  await later(60);
  heard = [];
  eventCenter.on('NewDay', () => say('new day'), heard);
  eventCenter.on('BackHome', (isNewDay) => say(isNewDay ? 'back on a new day' : 'back'), heard);
});
afterEach(() => {
  eventCenter.targetOff(heard);
  vi.restoreAllMocks();
  vi.useRealTimers();
});

async function later(seconds: number) {
  for (; seconds > 0; seconds--) {
    vi.setSystemTime(Date.now() + 1000);
    await stage.advance(1);
  }
}

async function sleep(hours: number) {
  director.hide('test');
  vi.setSystemTime(Date.now() + hours * 3_600_000);
  director.show('test');
}

it('a child who comes back is told of once, however often the phone is switched on and off', async () => {
  for (let i = 0; i < 20; i++) await sleep(0.001);
  expect(heard).toEqual([]);
  await later(2);
  expect(heard).toEqual(['back']);
  for (let i = 0; i < 5; i++) {
    await sleep(0);
    await later(3);
  }
  expect(heard).toEqual(['back']);
  await later(30);
  expect(heard).toEqual(['back', 'back']);
});

it('in the middle of something nobody is disturbed', async () => {
  const popup = vi.spyOn(PopupManager.Instance, 'hasPopup').mockReturnValue(true);
  await sleep(1);
  await later(3);
  director.launch(SceneName.PVEScene, [new Node('Canvas')]);
  popup.mockReturnValue(false);
  await later(3);
  expect(heard).toEqual([]);
  director.launch(SceneName.MainScene, [new Node('Canvas')]);
  await later(2);
  expect(heard).toEqual(['back']);
});

it('another day is noticed at midnight, and after a night', async () => {
  vi.setSystemTime(new Date(2027, 2, 2, 0, 0, 30));
  noticeNewDay();
  noticeNewDay();
  await later(2);
  expect(heard).toEqual(['new day', 'back on a new day']);
  await sleep(24);
  expect(heard.slice(2)).toEqual(['new day']);
  await later(2);
  expect(heard.slice(3)).toEqual(['back on a new day']);
});

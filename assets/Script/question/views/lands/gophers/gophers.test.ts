import { expect, it, vi } from 'vitest';
import { director } from '#engine';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { registered, services } from '../../../../data/services.ts';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../../data/storageKeys.ts';
import { travelTable } from '../../../../data/TravelTable.ts';
import { TopicGuide } from '../../../frame/guide/TopicGuide.ts';
import { askType } from '../../../testing/ask.tsx';
import { LandState } from './TopicDefine118.ts';
import type { TopicView118 } from './TopicView118.ts';

const ask = (text = '3,7,5,9', answer = '9') => askType<TopicView118>(118, text, answer);
const guide = (types: object) => LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, types);
const up = ({ lands }: TopicView118) => lands.filter((land) => land.isClickable());

it('gophers come up, go down and come again until the right one is tapped', async () => {
  guide({ 118: 1 });
  const { stage, view, results, next } = await ask();
  const hole = (isRight: boolean) => view.lands.find(({ num }) => (num === 9) === isRight)!;
  await stage.tap(hole(true).node);
  expect(view.locked).toBe(false);
  await stage.until(() => up(view).length === 4);
  await stage.until(() => up(view).length === 0);
  await stage.until(() => up(view).length === 4);
  await stage.tap(hole(false).node);
  await stage.tap(hole(true).node);
  await stage.until(() => results.length);
  expect([results, view.locked]).toEqual([[false], false]);
  await stage.until(() => hole(true).state === LandState.Out);
  await stage.tap(hole(true).node);
  await stage.until(() => results.length > 1);
  expect([results, view.locked, up(view).length]).toEqual([[false, true], true, 0]);
  await stage.advance(7);
  expect(up(view).length).toBe(0);

  const skin = view.lands[0]!.spine.skin.slice(0, -1);
  next('1,2,3,4', '1');
  expect(view.lands[0]!.spine.skin.slice(0, -1)).not.toBe(skin);
});

it("after a wrong tap the task is heard again: the question's own, or else the level's", async () => {
  guide({ 118: 1 });
  const { stage, view } = await ask();
  const say = vi.spyOn(AudioController.Instance, 'playUrlEffect2').mockResolvedValue();
  travelTable.parseTitleData([{ titleId: 7, audio: 'speech:level' } as never]);
  services.PVETopicDataManager = { getCurTravel: () => ({ titleId: 7 }) } as never;
  vi.spyOn(view.run, 'sound').mockResolvedValue();
  await stage.until(() => up(view).length === 4);
  await stage.tap(view.lands.find(({ num }) => num !== 9)!.node);
  await stage.advance(0.1);
  expect(say.mock.calls).toEqual([['speech:level']]);
  registered.PVETopicDataManager = undefined;
  vi.restoreAllMocks();
});

it('for a child who sees them for the first time the gophers wait', async () => {
  guide({});
  const { stage, view } = await ask();
  await stage.advance(8);
  expect([up(view).length, !!director.world.getComponentInChildren(TopicGuide)]).toEqual([4, true]);
});

it.each([
  ['', '3', 'config'],
  ['3,7,5', '3', 'length'],
  ['3,7,5,x', '3', 'num'],
  ['3,7,5,9', 'x', 'answer'],
])('"%s" → %s is refused for its %s', async (text, answer, why) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text, answer)).rejects.toThrow(why);
  vi.restoreAllMocks();
});

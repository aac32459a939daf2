import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Label } from '#engine';
import { UIManager } from '../app/layers/UIManager.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../data/storageKeys.ts';
import { entryFee } from './entryFee.ts';
import { PlayedClimb } from './testing/PlayedClimb.ts';
import { playClumsily } from './testing/playClumsily.ts';

let failures: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  failures = vi.spyOn(console, 'error');
  vi.stubGlobal('location', {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const seeds = Array.from({ length: Number(process.env.CLIMBS ?? 4) }, (_, i) => i + 1);

it.each(seeds)('rescue %i uses up its fee and comes to a result that says what was played', async (seed) => {
  LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.SaveBirdEntry, '1');
  const { stage, runs } = await playClumsily('rescue', seed, seed % 2 === 0);
  const [{ record, results }] = runs as [(typeof runs)[0]];
  const saved = results.filter((isRight) => isRight).length;
  const missed = results.length - saved;
  expect([record.correctNum, record.incorrectNum, record.practicePass]).toEqual([saved, missed, missed < 5]);
  expect(missed === 5 || results.length === 30).toBe(true);
  expect(entryFee.isAffordable).toBe(false);
  const result = missed < 5 ? 'ActiveBirdFirstPopup' : 'ActiveBirdFailedResultPopup';
  await stage.until(() => UIManager.Instance.hasView(result));
  if (missed < 5) expect(stage.find('birdNum').getComponent(Label)!.text).toBe(`得救小鸟:   ${saved}只`);
  expect(failures).not.toHaveBeenCalled();
});

it.each(seeds)('race %i comes to a result that says what was played', async (seed) => {
  const { stage, runs } = await playClumsily('race', seed, seed % 2 === 0);
  const [{ record, results }] = runs as [(typeof runs)[0]];
  const saved = results.filter((isRight) => isRight).length;
  expect([record.correctNum, record.incorrectNum]).toEqual([saved, 0]);
  expect(record.currentTime).toBeGreaterThan(90);
  await stage.until(() => UIManager.Instance.hasView('PVEBirdResultView'));
  expect(stage.find('lblCurrentScore').getComponent(Label)!.text).toBe(`${saved}`);
  expect(failures).not.toHaveBeenCalled();
});

it('a rescue that is won counts at once when the device is put away', async () => {
  const climb = await PlayedClimb.start('rescue');
  while (climb.answered < 30) await climb.goOn();
  await climb.stage.until(() => climb.view.currentTopicIndex === 30);
  await climb.stage.advance(1);
  expect(climb.runs).toEqual([]);
  director.events.emit('hide');
  await climb.stage.advance(0.1);
  expect(climb.runs).toMatchObject([{ record: { correctNum: 30, practicePass: true } }]);
  await climb.stage.advance(10);
  expect(climb.runs).toHaveLength(1);
});

it.each([
  ['rescue', 'ActiveBirdFirstPopup'],
  ['race', 'PVEBirdResultView'],
] as const)('whoever wants out of a %s that is won sees what it has brought', async (game, result) => {
  const climb = await PlayedClimb.start(game);
  const { stage } = climb;
  const isWon = () => (game === 'race' ? climb.controller.currentTime >= 90 : climb.answered === 30);
  while (!isWon()) await climb.goOn();
  while (!UIManager.Instance.hasView(result)) {
    await stage.tap('BackBtn');
    await stage.advance(0.1);
    expect(UIManager.Instance.hasView('Dialog')).toBe(false);
  }
  expect(climb.runs).toHaveLength(1);
});

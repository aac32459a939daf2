import { beforeEach, expect, it, vi } from 'vitest';
import { type Asset, assets, JsonAsset, TextAsset } from '#engine/assets/index';
import { Stage } from '#engine/testing/stage';
import { services } from '../services.ts';
import { ConfigManagr } from './ConfigManagr.ts';
import { CfgPVPTopics, CfgTeachingLevels, type Table } from './configs.ts';

const packaged: Record<string, unknown> = {
  PVPChapterList: [],
  BookPrint: [],
  PVPTopic: [
    { id: 1, topic: 'packaged 1' },
    { id: 2, topic: 'packaged 2' },
    { id: 3, topic: 'packaged 3' },
  ],
  TeachingLevel: [
    { id: 9, topicId: 4, pauseTimes: [1, 2] },
    { id: 5, topicId: 4 },
    { id: 5, topicId: 7 },
    { topicId: 8 },
  ],
};
const names = (table: Table<{ topic: string }>) => Object.values(table).map((record) => record.topic);

let errors: string[];
beforeEach(() => {
  errors = [];
  ConfigManagr.hasLoadBinAll = false;
  for (const table of [CfgPVPTopics, CfgTeachingLevels]) for (const id in table) delete table[id];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  services.hostLog = (tag) => void errors.push(tag);
  publish({});
  assets.registerLoader('json', {
    has: (path) => path.slice(4) in packaged,
    load: async (path) => new JsonAsset(path, packaged[path.slice(4)]),
    paths: () => [],
  });
});

/** Answers each config key with a file, or with a failure. */
function publish(files: Record<string, Asset>): void {
  services.getSourceFileDataByConfigKey = (key, onSuccess, onError) =>
    files[key] ? onSuccess(`https://example.com/${key}`, files[key]) : onError();
}

it('enters the packaged tables where nothing is published, the first row of an id', async () => {
  await ConfigManagr.loadAllBin();
  // Many questions: they wait for the first battle.
  expect(names(CfgPVPTopics)).toEqual([]);
  await ConfigManagr.loadConfigByType('PVPTopic');
  expect(names(CfgPVPTopics)).toEqual(['packaged 1', 'packaged 2', 'packaged 3']);
  const videos = Object.values(CfgTeachingLevels);
  expect(videos.map(({ id, topicId, pauseTimes }) => [id, topicId, pauseTimes])).toEqual([
    [5, 4, undefined],
    [9, 4, [1, 2]],
  ]);
  publish({ PVEAllTeachingTravel: new JsonAsset('', [{ id: 1 }]) });
  await ConfigManagr.loadAllBin();
  expect(CfgTeachingLevels[1]).toBeUndefined();
});

it('takes the packaged tables where the platform never answers', async () => {
  const stage = new Stage();
  services.getSourceFileDataByConfigKey = () => {};
  const loaded = ConfigManagr.loadAllBin();
  await stage.advance(9);
  await loaded;
  expect(CfgTeachingLevels[9]).toBeDefined();
});

it('prefers what is published, key by key, and counts a file without a list as failed', async () => {
  publish({
    PVPTopicGrade1: new TextAsset('', '[{"id": 1, "topic": "grade 1"}]'),
    PVPTopicGrade2: new JsonAsset('', { rows: [] }),
    PVPTopicGrade3: new JsonAsset('', [
      { id: 3, topic: 'grade 3' },
      { id: 4, topic: 'grade 3' },
    ]),
    PVEAllTeachingTravel: new TextAsset('', '<html>'),
  });
  await ConfigManagr.loadAllBin();
  await ConfigManagr.loadConfigByType('PVPTopic');
  expect(names(CfgPVPTopics)).toEqual(['grade 1', 'packaged 2', 'packaged 3', 'grade 3']);
  expect(Object.keys(CfgTeachingLevels)).toEqual(['5', '9']);
  expect(errors).toEqual(['ConfigManagr', 'ConfigManagr']);
});

it('brings the questions of a grade once, and again after a failure', async () => {
  const loading = vi.fn(async () => null as JsonAsset | null);
  assets.registerLoader('json', {
    has: (path) => path === 'Bin/PVPTopicGrade2',
    load: loading as never,
    paths: () => [],
  });
  await ConfigManagr.loadBattleTopics(2);
  loading.mockResolvedValue(new JsonAsset('', [{ id: 7, topic: 'second grade' }]));
  await Promise.all([ConfigManagr.loadBattleTopics(2), ConfigManagr.loadBattleTopics(2)]);
  await ConfigManagr.loadBattleTopics(2);
  expect(names(CfgPVPTopics)).toEqual(['second grade']);
  expect(loading).toHaveBeenCalledTimes(2);
});

import type { BirdTopicRow } from '#curriculum/packaged/birdTopics';
import type { JsonAsset } from '#engine';
import { preloadTopicPrefab } from '../../app/assets/preloadTopic.ts';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { Topic } from '../../data/questions/Topic.ts';
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { Utils } from '../../data/tools/Utils.ts';

/** Rows of a chapter of the rescue, and how many of them a run asks. */
const SEGMENT = 30;
const OF_EACH = 5;
const RACE = 100;

const RESCUE_TABLE = 'Bin/LevelTopicActivityBird';
const RACE_TABLE = 'Bin/DefaultLevelTopic';

/** So that the climb stands as soon as its scene does. */
export const preloadRescue = () =>
  Promise.all([
    preloadTopicPrefab(TOPICTYPE.Topic2107),
    ResourceManager.Instance.PreloadLoadCache(RESCUE_TABLE),
  ]);

/** Five questions of each chapter, from the easiest to the hardest. */
export async function rescueTopics(loader: ResLoader): Promise<Topic[]> {
  const rows = await load(loader, RESCUE_TABLE);
  const segments = Array.from({ length: rows.length / SEGMENT }, (_, i) =>
    rows.slice(i * SEGMENT, (i + 1) * SEGMENT),
  );
  return segments
    .flatMap((segment) => Utils.getRandomItemsOfArray(segment, OF_EACH))
    .map((row) => topicOf(row));
}

/** More than anybody answers in a minute and a half. */
export async function raceTopics(loader: ResLoader): Promise<Topic[]> {
  const rows = await load(loader, RACE_TABLE);
  return Utils.getRandomItemsOfArray(rows, RACE).map((row) => topicOf(row, 1));
}

async function load(loader: ResLoader, table: string): Promise<readonly BirdTopicRow[]> {
  const asset = await loader.load<JsonAsset>(table);
  return (asset?.json as BirdTopicRow[] | undefined) ?? [];
}

const topicOf = (
  { topicId, topic, answer, typeId, chapterId, chapterName }: BirdTopicRow,
  chapter = chapterId,
) =>
  new Topic().initData({
    topicId,
    topic,
    nativeTopic: topic,
    type: typeId,
    unit: 1,
    chapter,
    chapterName,
    answer,
  });

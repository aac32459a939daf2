import { existsSync } from 'node:fs';
import { TopicWithPrefabMap } from '#script/data/questions/topicTypes';
import { travels } from '../curriculum/travels.ts';
import { taughtTypes } from '../curriculum/types/index.ts';

/** Names what a question type still needs and the type check can't see. */
const missing = taughtTypes.flatMap((type) => {
  const prefab = `assets/resources/Prefabs/TopicViews/${TopicWithPrefabMap.get(type)}.tsx`;
  const hasPrefab = existsSync(new URL(`../${prefab}`, import.meta.url));
  const hasLevel = travels.some((travel) => travel.type === type);
  return [
    ...(hasPrefab ? [] : [`question type ${type} has no prefab: ${prefab}`]),
    ...(hasLevel ? [] : [`question type ${type} has no level that asks it in curriculum/plan/`]),
  ];
});
for (const line of missing) console.error(line);
process.exitCode = Math.min(1, missing.length);

import { BEST_RESCUE } from '#curriculum/packaged/rescue';
import type { Database } from '../store/store.ts';

export const SAVE_BIRD = 'SAVE_BIRD';
/** The activity's only task, so that no child stands in the list twice. */
export const RESCUE = '1';
/** Of the list that children see. */
const RANKED = 50;
/** A list for the first children: as more have a score of their own, these leave it. */
const FULL = 30;

/** From what a good run reaches down to one with few birds more than it needs. */
const RIVALS = [
  531, 247, 418, 505, 362, 289, 546, 451, 396, 217, 478, 334, 519, 431, 268, 553, 376, 492, 305, 442, 229,
  466, 538, 351, 407, 318, 484, 279, 512, 385,
].map((score, i) => ({ ucId: `${(i + 4) * 271_829}`, score }));

export interface Rescuer {
  ucId: string;
  score: number;
}

/** The best runs of the country, one a child. */
export async function bestRescuers(database: Database): Promise<Rescuer[]> {
  const children = await database
    .selectFrom('task')
    .select(['accountId as ucId', 'score'])
    .where('source', '=', SAVE_BIRD)
    .where('taskKey', '=', RESCUE)
    .where('score', '>', 0)
    .where('score', '<=', BEST_RESCUE)
    .orderBy('score', 'desc')
    .orderBy('finishTime')
    .limit(RANKED)
    .execute();
  const rivals = RIVALS.slice(0, Math.max(0, FULL - children.length));
  return [...children, ...rivals].sort((a, b) => b.score - a.score);
}

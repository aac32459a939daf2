import * as v from 'valibot';
import { checkIn, streakOf } from '../child/streak.ts';
import { type ChildCall, nothing, own } from '../endpoint.ts';
import { whole } from '../fields.ts';
import { currentAchievements, reachedAchievements } from '../rewards/achievements.ts';
import type { Database } from '../store/store.ts';

const user = '/api/varko/user';
const days = v.object({ size: whole(1, 366) });

/** The practice streak and the achievements. */
export const rewards = [
  own('POST', `${user}/v1/reportCheckinData`, days, (call, { size }) =>
    call.write(async (database) => {
      await checkIn(database, call.childId, [call.doneAt], call.settings.timeZoneOffset);
      return streak(database, call, size);
    }),
  ),
  own('POST', `${user}/v1/getCheckinData`, days, (call, { size }) => streak(call.store.read, call, size)),

  own('POST', '/api/belmira/rest/user/achievement/v1/info', nothing, (call) =>
    currentAchievements(call.store.read, call),
  ),
  own('POST', '/api/belmira/rest/user/achievement/v1/completedInfo', nothing, (call) =>
    reachedAchievements(call.store.read, call),
  ),
  // The coins were paid when an achievement was reached. What is received here is what the game knows of: it asks after
  // each reply that told of achievements, and at each login for those whose reply was lost.
  own('POST', `${user}/v1/oneClickReceiveAward`, nothing, (call) =>
    call.writeOnce((database) => receive(database, call)),
  ),
  own(
    'POST',
    `${user}/v1/receiveAward`,
    v.object({ achievementId: whole(1, 1_000_000) }),
    (call, { achievementId }) => call.writeOnce((database) => receive(database, call, achievementId)),
  ),
];

const streak = (database: Database, { childId, now, settings }: ChildCall, size: number) =>
  streakOf(database, childId, size, now, settings.timeZoneOffset);

/** Marks one reached award, or all of them, as received, and gives those that were not yet. */
async function receive(database: Database, call: ChildCall, achievementId?: number) {
  const received = await database
    .updateTable('achievement')
    .set({ received: 1 })
    .where('accountId', '=', call.childId)
    .where('received', '=', 0)
    .$if(achievementId !== undefined, (query) => query.where('achievementId', '=', achievementId!))
    .returning('achievementId')
    .execute();
  const ids = new Set(received.map((row) => row.achievementId));
  return ids.size === 0
    ? []
    : (await reachedAchievements(database, call)).filter((entry) => ids.has(entry.achievementId));
}

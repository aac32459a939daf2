/*
 * Keeps a child's progress in activities, the tasks done for them and the results of the bird
 * game, and answers two open calls that need no stored data. Activity progress and the best amount
 * are documents, each read, merged with the report and written back within one write. Tasks are
 * rows, one for each child, source and taskKey. A reported rescue goes on from its row to the
 * ranking and from there to the achievements, all in the same write, so a failure on the way
 * undoes the whole report.
 */
import * as v from 'valibot';
import { BEST_RESCUE } from '#curriculum/packaged/rescue';
import { limitReports } from '../account/attempts.ts';
import { bestRescuers, RESCUE, SAVE_BIRD } from '../birds/ranks.ts';
import { documentOrEmpty, readDocument, writeDocument } from '../child/documents.ts';
import { limitRecords } from '../child/records.ts';
import { nothing, open, own } from '../endpoint.ts';
import { malformed } from '../envelope.ts';
import { count, text, time } from '../fields.ts';
import { reachAchievements } from '../rewards/achievements.ts';

const user = '/api/varko/user';
const PODIUM = 3;

const activity = v.object({ beginTime: v.optional(time, 0), isAllComplete: v.optional(v.boolean(), false) });

/**
 * The parsed object is stored as taskJson and handed back by getTaskData. Keys not listed here are
 * dropped in parsing, so a new one must be added to be kept.
 */
const task = v.object({
  adId: v.optional(text(200)),
  configKey: v.optional(text(50)),
  score: v.optional(count),
  /** The activity's key. */
  source: text(50),
  taskKey: text(20),
  taskName: text(100),
  /** By the device's clock. */
  finishTime: time,
});

/** Running activities, their tasks, and the bird game. */
export const activities = [
  open('GET', '/api/varko/system/current_time', nothing, ({ now }) => ({ currentTime: now })),

  own('GET', `${user}/v1/getActivityData`, nothing, ({ store, childId }) => {
    return documentOrEmpty(store.read, childId, 'activities');
  }),
  // Another phone of the child may have begun or finished more than this one knows.
  own('POST', `${user}/v1/reportActivityData`, v.record(text(50), activity), ({ writeOnce, childId }, body) =>
    writeOnce(async (database) => {
      const merged = { ...(await readDocument(database, childId, 'activities')) };
      // Completion sticks: once true it stays true, even if a phone that knows less reports false.
      // beginTime comes from this report, and activities that the report doesn't name stay as they
      // were.
      for (const [key, { beginTime, isAllComplete }] of Object.entries(body))
        merged[key] = { beginTime, isAllComplete: isAllComplete || !!merged[key]?.isAllComplete };
      await writeDocument(database, childId, 'activities', merged);
      return merged;
    }),
  ),

  own('GET', `${user}/v1/activity/getTaskData`, nothing, async ({ store, childId }) => {
    const rows = await store.read
      .selectFrom('task')
      .select(['source', 'taskJson'])
      .where('accountId', '=', childId)
      .orderBy('finishTime')
      .execute();
    const tasks = new Map<string, v.InferOutput<typeof task>[]>();
    // Rows arrive by finishTime and are appended in turn, so the tasks of each source stay in that
    // order.
    for (const { source, taskJson } of rows)
      tasks.set(source, [...(tasks.get(source) ?? []), JSON.parse(taskJson)]);
    return Object.fromEntries(tasks);
  }),
  // A task counts once; of a scored one the best run stays.
  own('POST', `${user}/v1/activity/reportTaskData`, task, (call, body) =>
    call.writeOnce(async (database) => {
      const { childId } = call;
      const { source, taskKey, score = 0, finishTime } = body;
      if (source === SAVE_BIRD) {
        if (taskKey !== RESCUE || score > BEST_RESCUE) throw malformed('没有这样的成绩');
        await limitReports(database, call, 'rescues');
      }
      const values = { taskJson: JSON.stringify(body), score, finishTime };
      // On a conflict the row changes only for a higher score: after 40, a run of 30 leaves it
      // alone and 55 replaces score, time and JSON together. Without a score both sides are 0, so
      // the first report stays.
      await database
        .insertInto('task')
        .values({ accountId: childId, source, taskKey, ...values })
        .onConflict((conflict) =>
          conflict
            .columns(['accountId', 'source', 'taskKey'])
            .doUpdateSet(values)
            .where('task.score', '<', score),
        )
        .execute();
      await limitRecords(database, 'task', childId);
      if (source !== SAVE_BIRD) return { achievements: [] };
      // Read through the same database as the insert above, so the run just reported is already
      // ranked.
      const podium = (await bestRescuers(database)).slice(0, PODIUM);
      // findIndex gives -1 for a child who isn't on the podium, which makes place 0 and so false
      // below; otherwise it is 1 to 3.
      const place = podium.findIndex(({ ucId }) => ucId === childId) + 1;
      // The rescue counts even if its score beat nothing. A place is noted once: [2] with place 1
      // becomes [2, 1], and with place 2 stays [2].
      const achievements = await reachAchievements(database, call, ({ birdRescues, birdPlaces }) => ({
        birdRescues: birdRescues + 1,
        birdPlaces: place ? [...new Set([...birdPlaces, place])] : birdPlaces,
      }));
      return { achievements };
    }),
  ),
  own('GET', `${user}/v1/getRankList`, nothing, ({ store }) => bestRescuers(store.read)),

  own('GET', `${user}/v1/saveBirds/getBestAmount`, nothing, async ({ store, childId }) => {
    return (await readDocument(store.read, childId, 'saveBird')) ?? { bestAmount: 0 };
  }),
  own(
    'POST',
    `${user}/v1/saveBirds/reportBestAmount`,
    v.object({ bestAmount: count }),
    ({ write, childId }, { bestAmount }) =>
      write(async (database) => {
        const before = await readDocument(database, childId, 'saveBird');
        // Taking the higher amount makes a repeat harmless, so this needs no writeOnce.
        const best = { bestAmount: Math.max(before?.bestAmount ?? 0, bestAmount) };
        await writeDocument(database, childId, 'saveBird', best);
        return best;
      }),
  ),

  open(
    'POST',
    '/api/quodle/v1/device-track-records',
    v.object({ domainName: text(2000), deviceId: v.optional(text(200)), deviceIdType: v.optional(text(50)) }),
    ({ now }) => ({ trackCode: `t${now.toString(36)}`, taskId: 'default' }),
  ),
];

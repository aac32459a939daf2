import { type AchievementDataItem, keyOf } from '../achievements/AchievementDataItem.ts';

/** By the rows' `taskTab`: king battle, workbook and the rest. Adventures have no tab. */
const TABS = ['2', '3', '4'];

/**
 * Enters into the rows what the backend knows, and gives those of each tab, the finished ones first. `all` has an entry
 * for each group, whose progress counts for every order of it.
 */
export function tabsOf(
  rows: readonly AchievementDataItem[],
  all: readonly AchievementDataItem[],
  completed: readonly AchievementDataItem[],
): AchievementDataItem[][] {
  const groups = new Map(all.map((entry) => [entry.groupName, entry]));
  const reached = new Map(completed.map((entry) => [keyOf(entry), entry]));
  for (const row of rows) {
    const group = groups.get(row.groupName);
    const order = reached.get(keyOf(row));
    if (group) row.progress = group.progress;
    if (!order) continue;
    const { progress, finishStatus, achievementTime } = order;
    Object.assign(row, { progress, finishStatus, achievementTime });
  }
  return TABS.map((tab) =>
    rows.filter(({ taskTab }) => taskTab === tab).sort((a, b) => b.finishStatus - a.finishStatus),
  );
}

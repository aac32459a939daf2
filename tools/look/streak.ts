import { ONE_DAY_MS } from '#script/user/progress/FlameModel';
import { UserCenter } from '#script/user/UserCenter';

/** The child has practised so many days ago. */
export function practised(...daysAgo: number[]): void {
  const records = daysAgo.map((days) => ({ flag: true, time: Date.now() - days * ONE_DAY_MS }));
  UserCenter.Instance.userModel.flameModel.setRecords(records);
}

import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';

/** An achievement as the backend tells of it. */
export interface Award {
  achievementId: number;
  awardVOList?: { value: number | string }[];
}

/** Under the account: achievements whose coins the child hasn't taken yet. */
const UNCLAIMED = 'unclaimedAchievements';
/** Under the account: the numbers of all achievements that this device has told of. */
const TOLD = 'toldAchievements';

export function unclaimedAwards<A extends Award>(): A[] {
  const awards = LocalDataManager.Instance.getObjectValue(UNCLAIMED);
  return Array.isArray(awards) ? awards : [];
}

/** Keeps what the backend tells until the child takes it, and gives those of which nobody has told it before. */
export function keepAwards<A extends Award>(awards: readonly A[]): A[] {
  const local = LocalDataManager.Instance;
  const told = new Set(local.getObjectValue<number[]>(TOLD));
  const fresh = awards.filter(({ achievementId: id }) => !told.has(id) && told.add(id));
  if (!fresh.length) return fresh;
  local.setObjectValue(UNCLAIMED, [...unclaimedAwards(), ...fresh]);
  local.setObjectValue(TOLD, [...told]);
  return fresh;
}

/** From now on the coins count as taken, whatever becomes of their flight. */
export function claimAward({ achievementId }: Award): void {
  const left = unclaimedAwards().filter((award) => award.achievementId !== achievementId);
  LocalDataManager.Instance.setObjectValue(UNCLAIMED, left);
}

export const coinsOf = ({ awardVOList }: Award) => Number(awardVOList?.[0]?.value) || 0;

/** The backend has paid these, but the child's purse doesn't hold them yet. */
export const unclaimedCoins = () => unclaimedAwards().reduce((sum, award) => sum + coinsOf(award), 0);

/** Coins that fly to a child's purse. */
const flying = new Set<{ child: object; coins: number }>();

/** Until the result is called, an account that is read has these coins, but the purse doesn't. */
export function letFly(child: object, coins: number): () => void {
  const flight = { child, coins };
  flying.add(flight);
  return () => flying.delete(flight);
}

export const flyingCoins = (child: object | undefined) =>
  [...flying].reduce((sum, flight) => sum + (flight.child === child ? flight.coins : 0), 0);

import { GradeType } from '../../data/grades.ts';
import { platform } from '../../data/platform.ts';
import { EnumLocalDataType, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { GUEST_KEY, type UserObject, writeObject } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { asker } from '../../net/api/asking.ts';
import type { KingLevel } from '../../net/api/battles.ts';
import type { LevelRecords, TravelRecord } from '../../net/api/learning.ts';
import { type Body, HttpAPI } from '../../net/transport/HttpAPI.ts';
import { PLACE_REACHED_AT, TRIFLE } from '../progress/placeAge.ts';
import { coinsIn, DUE_BOXES, keepBoxesToTell } from '../progress/treasureBoxes.ts';
import { watchSession } from '../session/session.ts';
import type { UserModel } from '../UserModel.ts';

type SentTravel = TravelRecord & { gradeType: GradeType; grade?: number };

/** What a guest reached, as the backend takes it over. Sending it twice changes nothing. */
export interface GuestRecord extends Body<'syncUserData'> {
  pveDatas: SentTravel[];
  kingLevelDatas: KingLevel[];
}

interface Pending {
  record: GuestRecord;
  /** What the guest's storage held then: if it has changed since, the guest has played on. */
  guest: string;
}

interface Claim {
  ucId: string;
  guest: string;
}

/** Under the account, as long as the backend hasn't taken the guest's progress over. */
const PENDING = 'pendingGuestSync';
/** In the guest's storage: the account that it became, and what it held then. */
const CLAIM = 'claimedBy';
/** In the guest's storage: it is on its way to an account, of which the game may hear only after another start. */
const LOGGING_IN = 'isLoggingIn';
/** Of the guest's storage, what an account goes on with. */
const CARRIED = [
  PLAYERPVEDATA.FlameGuide,
  PLAYERPVEDATA.FlameLastOpenTime,
  PLAYERPVEDATA.CurrentLevel,
  DUE_BOXES,
  PLACE_REACHED_AT,
];

const guestStorage = () => LocalDataManager.Instance.getLocalStorageData(EnumLocalDataType.Guest);

/**
 * Only an account to which a guest was logging in may take over what the guest played. On the web that happens in the app
 * around the game, which doesn't tell.
 */
export const isGuestLoggingIn = () => platform.kind !== 'native' || !!guestStorage()[LOGGING_IN];

export function setGuestLoggingIn(isLoggingIn: boolean): void {
  if (isLoggingIn === !!guestStorage()[LOGGING_IN]) return;
  const value = isLoggingIn || undefined;
  LocalDataManager.Instance.setLocalStorageData(LOGGING_IN, value, EnumLocalDataType.Guest);
}

/** Keeps the guest's progress for the account that has just been made; from here on nothing can lose it. */
export function rememberGuest(child: UserModel): void {
  const local = LocalDataManager.Instance;
  const guest = guestStorage();
  const pending: Pending = { record: recordOf(child, guest), guest: played(guest) };
  local.setObjectValue(PENDING, pending);
  const claim: Claim = { ucId: child.ucId, guest: pending.guest };
  local.setLocalStorageData(CLAIM, JSON.stringify(claim), EnumLocalDataType.Guest, true);
  for (const key of CARRIED) if (guest[key]) local.setSingleValue(key, guest[key]);
  keepBoxesToTell();
}

/** What this guest played is on its way to another account already. */
export function isTakenByOther({ ucId }: UserModel): boolean {
  const guest = guestStorage();
  const claim = guest[CLAIM] as Claim | undefined;
  return !!claim && claim.ucId !== ucId && claim.guest === played(guest);
}

export const pendingGuest = () => LocalDataManager.Instance.getObjectValue<Pending>(PENDING)?.record;

/** Hands remembered progress to the backend, and only then empties the guest's storage. Rejects when that fails. */
export async function sendGuest(child: UserModel, isQuiet: boolean): Promise<void> {
  const local = LocalDataManager.Instance;
  const pending = local.getObjectValue<Pending>(PENDING);
  if (!pending) return;
  const lasts = watchSession();
  const { record } = pending;
  const checkinDatas = await byBackendsClock(record.checkinDatas, isQuiet);
  // When someone else plays, it would go to them: the account's next login finds the record and sends it.
  if (!lasts()) return;
  await ApiServiceManager.syncUserData({ ...record, checkinDatas }, isQuiet);
  if (!lasts()) return;
  local.setLocalStorageData(PENDING, undefined, EnumLocalDataType.Player);
  if (played(guestStorage()) === pending.guest) writeObject(GUEST_KEY, undefined);
  // Saves the child's place under the account too.
  const progress = child.pveModel;
  const place = progress?.CurrentLevel;
  if (progress && place) progress.CurrentLevel = place;
}

/** Days of practice count by the backend's calendar, and the device's clock may be days behind. */
async function byBackendsClock(times: number[], isQuiet: boolean): Promise<number[]> {
  if (!times.length) return times;
  const { currentTime } = await asker(isQuiet)(HttpAPI.getServerTimeStamp);
  const lag = currentTime - Date.now();
  return Math.abs(lag) < TRIFLE ? times : times.map((time) => time + lag);
}

/** Until the backend has taken the guest's progress over, the child sees it beside the account's own. */
export function withGuest(records: LevelRecords, guest = pendingGuest()): LevelRecords {
  if (!guest) return records;
  const of = (gradeType: GradeType) => guest.pveDatas.filter((travel) => travel.gradeType === gradeType);
  return {
    kindergarten: better(records.kindergarten, of(GradeType.preSchool)),
    primarySchool: better(records.primarySchool, of(GradeType.schoolAge)),
  };
}

function better(account: readonly TravelRecord[] = [], guest: readonly TravelRecord[]): TravelRecord[] {
  const travels = new Map(guest.map((travel) => [travel.travelId, travel]));
  for (const travel of account) {
    if (travel.star >= (travels.get(travel.travelId)?.star ?? 0)) travels.set(travel.travelId, travel);
  }
  return [...travels.values()];
}

function recordOf(child: UserModel, guest: UserObject): GuestRecord {
  return {
    gold: (Number(guest[PLAYERPVEDATA.Gold]) || 0) + coinsIn(guest[DUE_BOXES]),
    pveDatas: [...(child.pveModel?.playerTravelDatas.values() ?? [])].map(sentTravel),
    kingLevelDatas: [...child.kingLevelData.values()],
    ...(child.hasRatingDataV2 && {
      ratingData: {
        gradeId: child.curRatingGrade,
        gradeType: child.curRatingGradeType,
        travelId: child.curRatingStartLevel,
      },
    }),
    checkinDatas: child.flameModel.getRecords().map(({ time }) => time),
  };
}

/** A travel that the table doesn't know goes as it is. */
function sentTravel(travel: PlayerSingleTravelData): SentTravel {
  const copy: SentTravel = JSON.parse(JSON.stringify(travel));
  const row = travelTable.getTravelByTravelID(copy.gradeType, copy.travelId);
  return row ? { ...copy, grade: row.gradeId, travelId: row.travelId, gradeType: row.gradeType } : copy;
}

function played(guest: UserObject): string {
  return JSON.stringify(
    [PLAYERPVEDATA.TravelDatas, PLAYERPVEDATA.PveBattle, PLAYERPVEDATA.Gold].map((key) => guest[key]),
  );
}

import { storage } from '#engine/storage';
import { ALLEVENTENUM } from '../events/AllEventEnum.ts';
import { eventCenter } from '../events/eventCenter.ts';
import { QZLog } from '../log/QZLog.ts';
import { isH5, isInTuMiApp } from '../platform.ts';
import { Singleton } from '../Singleton.ts';
import { services } from '../services.ts';
import { PLAYERPVEDATA } from '../storageKeys.ts';
import { travelTable } from '../TravelTable.ts';
import { moveLegacyEntries } from './legacyStorage.ts';
import { localDefaults } from './localDefaults.ts';
import { PlayerSingleTravelData } from './PlayerSingleTravelData.ts';
import {
  accountKey,
  currentKey,
  GUEST_KEY,
  parse,
  readObject,
  type UserObject,
  writeField,
} from './userObjects.ts';

export { LOCALDATAENUM } from '../storageKeys.ts';

export enum EnumLocalDataScope {
  /** A device-wide entry under the key itself. */
  Share = 0,
  /** A field of the object of whoever plays now. */
  BindUser = 1,
}

/** The two user objects, whatever the login state. */
export enum EnumLocalDataType {
  Guest = 1,
  Player = 2,
}

const { Share, BindUser } = EnumLocalDataScope;

/** The one gateway to what the game keeps on the device. Single values are texts; readers convert numbers. */
export class LocalDataManager extends Singleton {
  static get Instance(): LocalDataManager {
    return LocalDataManager.GetInstance(LocalDataManager);
  }

  init(): void {
    eventCenter.on(ALLEVENTENUM.LocalDataMigration, this.onTriggerMigration, this);
  }

  setSingleValue(key: string, value: unknown, scope = BindUser): void {
    QZLog.debug('LocalDataManager', key, value);
    this.setLocalStorage(key, value, scope);
  }

  /** An empty value reads as the key's default, where it has one; the flag also stores that default. */
  getSingleValue<T = string>(key: string, writeToLocalIfNotExist = false, scope = BindUser): T | undefined {
    const stored = this.getLocalStorage(key, scope);
    if (stored) return stored as T;
    const value = localDefaults.get(key) ?? stored;
    if (writeToLocalIfNotExist && value !== undefined) this.setSingleValue(key, value, scope);
    return value as T | undefined;
  }

  setObjectValue(key: string, value: unknown, scope = BindUser): void {
    this.setLocalStorage(key, JSON.stringify(value), scope, true);
  }

  /** A fresh copy of the stored value, or undefined. */
  getObjectValue<T = unknown>(key: string, scope = BindUser): T | undefined {
    const text = this.getLocalStorage(key, scope, true) as string | undefined;
    return text ? (parse(text) as T | undefined) : undefined;
  }

  /** For an object, `value` is its JSON text. An absent value removes the entry. */
  setLocalStorage(key: string, value: unknown, scope = BindUser, isObject = false): void {
    if (scope === BindUser) setField(currentKey(), key, value, isObject);
    else if (value === undefined || value === null) storage.removeItem(key);
    else storage.setItem(key, String(value));
  }

  /** For an object, gives its JSON text. */
  getLocalStorage(key: string, scope = BindUser, isObject = false): unknown {
    if (scope === Share) return storage.getItem(key) ?? undefined;
    const user = readObject(currentKey());
    const value = Object.hasOwn(user, key) ? user[key] : undefined;
    return isObject ? JSON.stringify(value) : value;
  }

  setPlayerPVEData(map: ReadonlyMap<number, PlayerSingleTravelData>, userKey = currentKey()): void {
    writeField(userKey, PLAYERPVEDATA.TravelDatas, JSON.stringify(this.mapConverArrayObject(map)));
  }

  /**
   * The played travels by their index in the present travel table. Those that the table doesn't know stay in the
   * map under numbers below 0, so that storing the map again keeps them.
   */
  getPlayerPVEData(): Map<number, PlayerSingleTravelData> {
    const records = new Map<number, PlayerSingleTravelData>();
    let unknown = 0;
    for (const stored of this.getList<PlayerSingleTravelData>(PLAYERPVEDATA.TravelDatas)) {
      const record = restoreTravel(stored);
      records.set(record.idx ?? --unknown, record);
    }
    return records;
  }

  setPlayerPVEBattleData(map: ReadonlyMap<unknown, object>): void {
    this.setSingleValue(PLAYERPVEDATA.PveBattle, JSON.stringify(this.mapConverArrayObject(map)));
  }

  getPlayerPVEBattleData<T = Record<string, unknown>>(): T[] {
    return this.getList<T>(PLAYERPVEDATA.PveBattle);
  }

  mapConverArrayObject<T>(map: ReadonlyMap<unknown, T>): T[] {
    return [...map.values()];
  }

  getLocalStorageData(type: EnumLocalDataType): UserObject {
    return type === EnumLocalDataType.Guest ? this.getGuestData() : this.getPlayerData();
  }

  /** Sets one field of the chosen object; for an object value, `value` is its JSON text. */
  setLocalStorageData(key: string, value: unknown, type: EnumLocalDataType, isObject = false): void {
    setField(type === EnumLocalDataType.Guest ? GUEST_KEY : accountKey(), key, value, isObject);
  }

  getGuestData(): UserObject {
    return readObject(GUEST_KEY);
  }

  getPlayerData(): UserObject {
    return readObject(accountKey());
  }

  /** True during the first start on this device. */
  getIsNewDevice(): boolean {
    return this.getLocalStorage('AppStartCount', Share) === '1';
  }

  /** Keeps a JSON text in the hosting app, where it outlives the web view's own storage. Never rejects. */
  async setNativeValue(key: string, value: string): Promise<void> {
    await askHostStore('Save', key, value);
  }

  /** The parsed value, or undefined. Never rejects. */
  async getNativeValue<T = unknown>(key: string): Promise<T | undefined> {
    const reply = (await askHostStore('Get', key, '')) as { data?: { value?: unknown } } | undefined;
    if (!reply?.data) return undefined;
    const { value = '' } = reply.data;
    try {
      // Some apps have read the text already.
      return (typeof value === 'string' ? JSON.parse(value) : value) as T;
    } catch {
      console.warn(`the host's value of "${key}" can't be read`);
      return undefined;
    }
  }

  onTriggerMigration(): void {
    console.log('onTriggerMigration');
    moveLegacyEntries();
  }

  private getList<T>(key: string): T[] {
    const text = this.getSingleValue(key);
    const list = text ? parse(text) : [];
    return Array.isArray(list) ? list.filter((element) => typeof element === 'object' && element) : [];
  }
}

function setField(userKey: string | undefined, key: string, value: unknown, isObject: boolean): void {
  if (!userKey) return;
  writeField(userKey, key, isObject && typeof value === 'string' ? JSON.parse(value) : value);
}

/** Never trusts the stored index: the travel table may have changed since. */
function restoreTravel(stored: PlayerSingleTravelData): PlayerSingleTravelData {
  const { practiceCount, practiceMaxScore, correctQuestionNumber, incorrectQuestionNumber, timeCost } =
    stored;
  const figures = {
    practiceCount,
    practiceMaxScore,
    correctQuestionNumber,
    incorrectQuestionNumber,
    timeCost,
  };
  return PlayerSingleTravelData.from({
    ...stored,
    idx: travelTable.getTravelByTravelID(stored.gradeType, stored.travelId)?.idx,
    practiceData: stored.practiceData ?? [{ order: 1, ...figures }],
  });
}

async function askHostStore(operation: 'Save' | 'Get', key: string, value: string): Promise<unknown> {
  if (isH5 && isInTuMiApp) return services.operationNativeValue(operation, key, value);
  console.warn(`"${key}": only the web build inside the host app has the host's store`);
  return undefined;
}

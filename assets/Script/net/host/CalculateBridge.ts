import { platform } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { getConfigUserTag, setConfigUserTag, type UserTag } from '../config/configUserTag.ts';
import { userDimensions } from '../config/userDimensions.ts';
import type { ConfigRule } from '../transport/NetworkModuleBase.ts';
import { tumi } from '../tumi.ts';
import { askHostForText, noteForHost, sendNotesFirst, tellHost } from './askHost.ts';

/** What start-up and the first screens need is fetched in one request. */
const singleAdKeyArray = [
  'PVPTopicGrade1',
  'PVPChapterList',
  'PVEAllTeachingTravel',
  'BookPrint',
  'AntiAddictionTime',
  'KnowledgeCoin',
  'PVPTopicGrade2',
  'PVPTopicGrade3',
];

type Callback<T> = (answer: T | null) => void;

/** Rules of the configuration platform, which here never fail but give null, and what the host records of the user. */
export class CalculateBridge extends Singleton {
  private readonly cachedSingleAdMap = new Map<string, ConfigRule | null>();

  static get Instance(): CalculateBridge {
    return CalculateBridge.GetInstance(CalculateBridge);
  }

  setConfigUserTag(tag: UserTag): void {
    setConfigUserTag(tag);
  }

  getConfigUserTag(): UserTag {
    return getConfigUserTag();
  }

  /** Calls back at once where the rule was prefetched. */
  getSingleAdContent(configKey: string, callback: Callback<ConfigRule>): void {
    const cached = this.cachedSingleAdMap.get(configKey);
    if (cached) callback(cached);
    else orNull(this.readRule(configKey)).then(callback);
  }

  /** The same for who has to know whether there is no rule, which is null, or no answer, which rejects. */
  async readRule(configKey: string): Promise<ConfigRule | null> {
    const cached = this.cachedSingleAdMap.get(configKey);
    return cached || tumi.network.getSingleAdContent(configKey, userDimensions());
  }

  // Lists are empty where there is no rule, and null without an answer.

  getMultipleAdContent(configKey: string, callback: Callback<ConfigRule[]>): void {
    orNull(tumi.network.getMultipleAdContent(configKey, userDimensions(), 10).then(listOf)).then(callback);
  }

  getAllConfigByAdLocation(configKey: string, callback: Callback<ConfigRule[]>): void {
    orNull(tumi.network.getAllConfigByAdLocation(configKey, userDimensions()).then(listOf)).then(callback);
  }

  getPositionsAdContent(configKeys: string[]): Promise<Record<string, ConfigRule | null> | null> {
    return orNull(tumi.network.getPositionsAdContent(configKeys, userDimensions()));
  }

  /** Once a run, at its start. */
  async cacheSingleAd(): Promise<Record<string, ConfigRule | null> | null> {
    const rules = await this.getPositionsAdContent(singleAdKeyArray);
    for (const [key, rule] of Object.entries(rules ?? {})) this.cachedSingleAdMap.set(key, rule);
    return rules;
  }

  TrackSetUserTag(tag: UserTag): void {
    tellHost('statistic.GameStatisticHandler/setUserTag', { tag });
  }

  TrackSetUserId(userId: string): void {
    tellHost('statistic.GameStatisticHandler/setUserId', { userId });
  }

  TrackClearUserId(): void {
    tellHost('statistic.GameStatisticHandler/clearUserId');
  }

  trackUserLogin(login: Record<string, unknown>): void {
    if (platform.kind === 'native' && platform.os === 'android') {
      tellHost('calculate.CalculateGameHandler/trackUserLogin', login);
    } else {
      tumi.sensors.trackEvent('UserLogin', login);
    }
  }

  /** For the host's crash reports. */
  setBuglyUserValue(key: string, value: string): void {
    tellHost('log.GameLogHandler/setUserValue', { key, value });
  }

  /** Calls back with the host's reply; never where there is no host. */
  upLoadLogToRemote(callback?: (reply: string) => void): void {
    sendNotesFirst();
    askHostForText('logger.GameLoggerHandler/uploadToRemote').then(callback);
  }

  /** Levels run from 0, fatal, to 4, debug. Only for the logger, whose lines all end here: it must not log itself. */
  logHuaweiMessage(tag: string, level: number, message: string): void {
    console.debug(`打印XLog日志 ${message}`);
    noteForHost('logger.GameLoggerHandler/logMessage', { level, tag, message });
  }
}

const listOf = (rules: ConfigRule[] | null) => rules ?? [];

function orNull<T>(answer: Promise<T | null>): Promise<T | null> {
  return answer.then(
    (value) => value ?? null,
    () => null,
  );
}

services.hostLog = (tag, level, message) => CalculateBridge.Instance.logHuaweiMessage(tag, level, message);

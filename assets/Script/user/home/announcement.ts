import { EnumLocalDataScope, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ClientConfigUtils } from '../../net/config/ClientConfigUtils.ts';
import { deviceInfo } from '../../net/host/deviceInfo.ts';

const { SHOW_ANNOUNCEMENT_CONTENT } = PLAYERPVEDATA;
/** Device-wide: the game's version at the last start. */
const LAST_VERSION = 'LAST_VERSION';

const read = (key: string) =>
  LocalDataManager.Instance.getSingleValue(key, false, EnumLocalDataScope.Share) ?? '';
const write = (key: string, value: string | undefined) =>
  LocalDataManager.Instance.setSingleValue(key, value, EnumLocalDataScope.Share);

/** Set while an announcement waits to be shown on this device. */
export const shownAnnouncement = () => read(SHOW_ANNOUNCEMENT_CONTENT);

/** It has been read. */
export const hideAnnouncement = () => write(SHOW_ANNOUNCEMENT_CONTENT, undefined);

/** After an update there is something to tell, but not to somebody who has never seen the game. */
export function noticeUpdate(): void {
  const version = deviceInfo.applicationVersion;
  const last = read(LAST_VERSION);
  if (last === version) return;
  write(LAST_VERSION, version);
  if (last) write(SHOW_ANNOUNCEMENT_CONTENT, version);
}

/** The announcement's lines; none when there is no announcement or it can't be read. */
export function readAnnouncement(): Promise<string[]> {
  return new Promise((resolve) => {
    ClientConfigUtils.getCommonSingleValueByConfigKey(
      'UpdateTheAnnouncement',
      false,
      (value) => resolve(linesOf(value)),
      () => resolve([]),
    );
  });
}

function linesOf(value: string): string[] {
  try {
    const lines: unknown = JSON.parse(value);
    return Array.isArray(lines) ? lines : [];
  } catch {
    return [];
  }
}

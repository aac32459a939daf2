import { EnumLocalDataScope, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ClientConfigUtils } from '../../net/config/ClientConfigUtils.ts';

/** Set while an announcement waits to be shown on this device. */
export const shownAnnouncement = () =>
  LocalDataManager.Instance.getSingleValue(
    PLAYERPVEDATA.SHOW_ANNOUNCEMENT_CONTENT,
    false,
    EnumLocalDataScope.Share,
  ) ?? '';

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

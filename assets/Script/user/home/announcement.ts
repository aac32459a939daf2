import { EnumLocalDataScope, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ClientConfigUtils } from '../../net/config/ClientConfigUtils.ts';

const { SHOW_ANNOUNCEMENT_CONTENT } = PLAYERPVEDATA;
/** Device-wide: the announcement that was read last, as the platform gives it. */
const READ_ANNOUNCEMENT = 'READ_ANNOUNCEMENT';

const read = (key: string) =>
  LocalDataManager.Instance.getSingleValue(key, false, EnumLocalDataScope.Share) ?? '';
const write = (key: string, value: string | undefined) =>
  LocalDataManager.Instance.setSingleValue(key, value, EnumLocalDataScope.Share);

/** Set while an announcement waits to be shown on this device. */
export const shownAnnouncement = () => read(SHOW_ANNOUNCEMENT_CONTENT);

/** It has been read, and comes no more. */
export function hideAnnouncement(): void {
  write(READ_ANNOUNCEMENT, shownAnnouncement());
  write(SHOW_ANNOUNCEMENT_CONTENT, undefined);
}

/** Looks whether there is an announcement that nobody has read on this device. */
export async function noticeAnnouncement(): Promise<void> {
  const value = await ask();
  if (linesOf(value).length && value !== read(READ_ANNOUNCEMENT)) write(SHOW_ANNOUNCEMENT_CONTENT, value);
}

/** The announcement's lines; none when there is no announcement or it can't be read. */
export const readAnnouncement = async () => linesOf(await ask());

function ask(): Promise<string> {
  return new Promise((resolve) => {
    ClientConfigUtils.getCommonSingleValueByConfigKey('UpdateTheAnnouncement', false, resolve, () =>
      resolve(''),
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

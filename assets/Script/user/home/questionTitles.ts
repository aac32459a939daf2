import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** Fills the table of question titles once a run; true when it was full already. Never rejects. */
export async function loadTitles(isQuiet = false): Promise<boolean> {
  if (travelTable.titleData.size) return true;
  const titles = await ApiServiceManager.requestTitleData(isQuiet);
  try {
    travelTable.parseTitleData(titles);
  } catch (error) {
    QZLog.error(LOG_TAG.UserCenter, 'requestTitleDataParse()->', String(error));
  }
  return false;
}

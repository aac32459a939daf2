import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** Fills the table of question titles once a run; true when it was full already. Never rejects. */
export async function loadTitles(): Promise<boolean> {
  const topics = services.PVETopicDataManager;
  if (topics?.titleData.size) return true;
  const titles = await ApiServiceManager.requestTitleData();
  try {
    topics?.parseTitleData(titles);
  } catch (error) {
    QZLog.error(LOG_TAG.UserCenter, 'requestTitleDataParse()->', String(error));
  }
  return false;
}

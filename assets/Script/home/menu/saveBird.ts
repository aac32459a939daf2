import { openPage } from '../../app/popups/openPage.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** The poster of the save-bird activity, with the best children for those who are logged in. */
export async function openSaveBird(): Promise<void> {
  const poster = services.ActiveBirdFirstPopup;
  if (poster) poster.RankDataList = [];
  if (poster && UserCenter.Instance.isUserLogin()) {
    const ranks = await ApiServiceManager.getRankList().catch((error: unknown) => console.log(error));
    if (Array.isArray(ranks)) poster.RankDataList = ranks.map(({ ucId, score }) => ({ ucId, score }));
  }
  openPage(PopupResPath.ActiveBirdFirstPopup, 'ActiveBirdFirstPopup');
}

import { openPage } from '../../app/popups/openPage.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';

/** The poster of the save-bird activity. It opens at once, and fetches the best children anew. */
export function openSaveBird(): void {
  if (services.ActiveBirdFirstPopup) services.ActiveBirdFirstPopup.RankDataList = [];
  openPage(PopupResPath.ActiveBirdFirstPopup, 'ActiveBirdFirstPopup');
}

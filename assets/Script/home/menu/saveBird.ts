import { openPage } from '../../app/popups/openPage.ts';
import { PopupResPath } from '../../data/paths.ts';
import { registered } from '../../data/services.ts';

/** The poster of the save-bird activity. It opens at once, and fetches the best children anew. */
export function openSaveBird(): void {
  if (registered.ActiveBirdFirstPopup) registered.ActiveBirdFirstPopup.RankDataList = [];
  openPage(PopupResPath.ActiveBirdFirstPopup, 'ActiveBirdFirstPopup');
}

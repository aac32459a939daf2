import { ADModelEffect } from '#script/activity/ads/ADModel';
import type { AdPopupScript } from '#script/activity/ads/AdPopupScript';
import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" width="820" height="820">
  <rect width="820" height="820" fill="#ffd76b"/><circle cx="410" cy="330" r="190" fill="#ff9d4d"/>
  <rect x="210" y="620" width="400" height="110" rx="55" fill="#fff"/></svg>`;

/** What the operators put up, above the home page. */
export default popup<AdPopupScript>({
  path: PopupResPath.IndexAd,
  view: 'AdPopupScript',
  below: homeMap(Grade.PrimarySchool1, 6),
  fill: (view) =>
    view.updateData(
      new ADModelEffect({
        adId: 'look',
        name: 'look',
        configKey: 'HomePageAD',
        channel: 'look',
        configValue: { ad_material: [{ url: `data:image/svg+xml,${encodeURIComponent(PICTURE)}` }] },
      }),
    ),
});

import encode from 'qr';
import type { WechatQRCodePopup } from '#script/activity/ads/WechatQRCodePopup';
import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

const gif = encode('https://example.org', 'gif', { scale: 12 });
const code = `data:image/gif;base64,${btoa(String.fromCharCode(...gif))}`;

/** Where there is no WeChat on the phone. */
export default popup<WechatQRCodePopup>({
  path: PopupResPath.WechatQRCodePopup,
  view: 'WechatQRCodePopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  fill: (view) => view.loadingQRSprite(code),
});

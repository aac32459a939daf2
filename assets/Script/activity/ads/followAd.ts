import { director, type Node } from '#engine';
import { wait } from '#engine/core/wait';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { platform } from '../../data/platform.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { isOwnAddress, isWebAddress } from '../../net/transport/webHosts.ts';
import { logIn } from '../../user/login/logIn.ts';
import { UCWebUtils } from '../../user/settings/UCWebUtils.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { ADModel } from './ADModel.ts';
import { AdType } from './adEntry.ts';

/** One tap on an ad. */
export interface AdClick {
  ad: ADModel;
  /** The view that shows the ad. */
  node: Node;
  /** Nobody has gone elsewhere since. */
  isWanted(): boolean;
  /** The ad can be tapped again. */
  release(): void;
  complete?(): void;
}

/** Seconds: nobody waits longer for a track code. */
const TRACK_CODE = 3;

/** By way of the login and the parents' gate to where the ad leads. Whatever becomes of the tap, no child gets there alone. */
export async function followAd({ ad, node, isWanted, release, complete }: AdClick): Promise<void> {
  const giveUp = () => {
    release();
    complete?.();
  };
  if (ad.login_if && !UserCenter.Instance.isUserLogin() && !(await logIn())) return giveUp();
  if ((ad.parents_verification_if || platform.os === 'ios') && !(await passParents())) return giveUp();
  if (platform.os === 'android') await Promise.race([ad.getTrackCodeLinkUrl(), wait(TRACK_CODE)]);
  if (!node.isValid) return release();
  if (!isWanted()) return;
  release();
  ad.saveAdReadedData();
  if (ad.getAdType() === AdType.WEB) return openPage(ad, complete);
  complete?.();
  if (ad.getAdType() === AdType.MINI_PROGRAM) await openMiniProgram(ad);
}

const passParents = () =>
  new Promise<boolean>((resolve) =>
    PopupManager.Instance.openParentVerify(
      () => resolve(true),
      () => resolve(false),
    ),
  );

/** Signed in on the maker's own pages only: the address carries the login, and is never logged. */
function openPage({ ad_link: link = '', channel, hide_title_if }: ADModel, complete?: () => void): void {
  if (!isWebAddress(link)) {
    complete?.();
    return;
  }
  if (complete) director.events.once(ALLEVENTENUM.WebViewDismiss, complete);
  const address = isOwnAddress(link)
    ? UCWebUtils.getUCWebUrl(link, channel)
    : UCWebUtils.getChannelWebUrl(link, channel);
  ApiServiceManager.openWebView(address, '', false, !hide_title_if, false);
}

async function openMiniProgram(ad: ADModel): Promise<void> {
  const { ad_link: link = '', channel, link_without_wechat: other } = ad;
  const hasWechat = await new Promise<boolean>((resolve) => void ApiServiceManager.isWechatInstall(resolve));
  if (hasWechat) {
    if (!isWebAddress(link)) return;
    const target = encodeURIComponent(UCWebUtils.getChannelWebUrl(link, channel));
    await ApiServiceManager.openMiniProgram(
      ad.ID_miniprogram!,
      `${ad.link_miniprogram ?? ''}?webUrl=${target}`,
    );
  } else if (ad.follow_gzh_if) PopupManager.Instance.openWechatQRCodePopup(other ?? '');
  else if (isWebAddress(other))
    ApiServiceManager.openThemeSaleQrCode(UCWebUtils.getChannelWebUrl(other, channel));
}

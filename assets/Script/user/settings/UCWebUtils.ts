import { appbundleidentifier } from '../../data/AllConstEnum.ts';
import { services } from '../../data/services.ts';
import { ucApiHost } from '../../net/transport/webHosts.ts';

/** Addresses of web pages that know the channel and, after a login, the user: never log them. */
export class UCWebUtils {
  /** The page opens signed in, by way of the user centre's login page. */
  static getUCWebUrl(url: string, channel = ''): string {
    const target = UCWebUtils.getChannelWebUrl(url, channel);
    const token = services.userModel()?.userToken;
    if (!token) return target;
    return `${ucApiHost}/page/appWeb/portal/appWebLogin?authToken=${token}&packageName=${appbundleidentifier}&targetUrl=${encodeURIComponent(target)}`;
  }

  static getChannelWebUrl(url: string, channel = ''): string {
    if (url.includes('channelNo=')) return url;
    return `${url}${url.includes('?') ? '&' : '?'}channelNo=${channel}`;
  }
}

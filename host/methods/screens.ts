import { type Methods, Refusal } from '../answerCall.ts';
import type { Host } from '../Host.ts';
import { showCamera } from '../pages/camera.ts';
import { showExit } from '../pages/farewell.ts';
import { showPdf } from '../pages/pdf.ts';
import { showPermissions } from '../pages/permissions.ts';
import { showCustomerService } from '../pages/service.ts';
import { showMiniProgram, showQrCode, showShareSheet } from '../pages/sharing.ts';
import { showStore } from '../pages/store.ts';
import { showVideo } from '../pages/video.ts';
import { showWebPage } from '../pages/web.ts';
import { oneAtATime, pageOver } from './pageOver.ts';

/** The parent went back. */
const CANCELLED = 499;

/** The host's pages. A page over the game sends it to the background until the page closes. */
export function screenMethods(host: Host): Methods {
  const { game, backend, files, onVisible } = host;
  let closeCamera = () => {};
  const customerService = backend.address('/account/customer-service/list').href;

  return {
    'webview.GameWebViewHandler/showWebView': pageOver(host, async (params) => {
      await showWebPage(host, params);
      return game.call('WebViewModule', 'WebViewControllerDidDismiss');
    }),
    'webview.GameWebViewHandler/clearWebCache': () => ({ objectId: '' }),
    'calculate.CalculateGameHandler/playVideo': pageOver(host, async (params) => {
      await showVideo(params, files.read(`${params.url}`));
      game.raise('VideoPlayFinished');
    }),
    'calculate.CalculateGameHandler/pdfPreview': pageOver(host, (params) =>
      showPdf(params, files.read(`${params.pdfFilePath}`)),
    ),
    'configcenter.GameServerConfigHandler/toAppMarket': pageOver(host, (params) => showStore(host, params)),
    'calculate.CalculateGameHandler/openCustomerService': pageOver(host, () => showCustomerService(host)),
    'calculate.CalculateGameHandler/getCustomerServiceUrl': () => ({ customerServiceUrl: customerService }),
    'calculate.CalculateGameHandler/permissionSettings': pageOver(host, showPermissions),
    'calculate.CalculateGameHandler/registerUserNotification': () => ({}),
    'wechat.GameWechatHandler/openMiniProgram': pageOver(host, showMiniProgram),
    'calculate.CalculateGameHandler/displayThemeSaleQrCode': pageOver(host, showQrCode),
    'calculate.CalculateGameHandler/screenshotToWechat': oneAtATime(() => showShareSheet(host)),
    'calculate.CalculateGameHandler/exitApp': () => {
      onVisible(false);
      showExit();
    },
    /** The camera page stays over the running game until the game closes it. */
    'calculate.CalculateGameHandler/shootExpressionBook': async () => {
      const camera = showCamera(host);
      closeCamera();
      closeCamera = camera.close;
      const photo = await camera.photo;
      if (!photo) throw new Refusal(CANCELLED, 'no photo taken');
      return photo;
    },
    'calculate.CalculateGameHandler/shootExpressionBookDismiss': () => closeCamera(),
  };
}

import { type Methods, type Params, Refusal } from '../answerCall.ts';
import { type Host, pages } from '../Host.ts';

/** The parent went back. */
const CANCELLED = 499;

type Pages = Awaited<ReturnType<typeof pages>>;

/** The host's pages. A page over the game sends it to the background until the page closes. */
export function screenMethods(host: Host): Methods {
  const { game, backend, onVisible } = host;
  let pageCount = 0;
  let closeCamera = () => {};
  const cover = async (show: (pages: Pages) => Promise<unknown>) => {
    void host.cover(show(await pages()));
    return { objectId: `page_${pageCount++}` };
  };
  const webPage = (params: Params) =>
    cover((pages) =>
      pages.showWebPage(host, params).then(() => game.call('WebViewModule', 'WebViewControllerDidDismiss')),
    );
  const customerService = backend.address('/account/customer-service/list').href;

  return {
    'webview.GameWebViewHandler/showWebView': webPage,
    'webview.GameWebViewHandler/clearWebCache': () => ({ objectId: '' }),
    'calculate.CalculateGameHandler/playVideo': (params) =>
      cover((pages) =>
        pages.showVideo(params, host.files.read(`${params.url}`)).then(() => game.raise('VideoPlayFinished')),
      ),
    'calculate.CalculateGameHandler/pdfPreview': (params) =>
      cover((pages) => pages.showPdf(params, host.files.read(`${params.pdfFilePath}`))),
    'configcenter.GameServerConfigHandler/toAppMarket': (params) =>
      cover((pages) => pages.showStore(host, params)),
    'calculate.CalculateGameHandler/openCustomerService': () =>
      cover((pages) => pages.showCustomerService(host)),
    'calculate.CalculateGameHandler/getCustomerServiceUrl': () => ({ customerServiceUrl: customerService }),
    'calculate.CalculateGameHandler/permissionSettings': () => cover((pages) => pages.showPermissions()),
    'calculate.CalculateGameHandler/registerUserNotification': () => ({}),
    'wechat.GameWechatHandler/openMiniProgram': (params) => cover((pages) => pages.showMiniProgram(params)),
    'calculate.CalculateGameHandler/displayThemeSaleQrCode': (params) =>
      cover((pages) => pages.showQrCode(params)),
    'calculate.CalculateGameHandler/screenshotToWechat': async () => (await pages()).showShareSheet(host),
    'calculate.CalculateGameHandler/exitApp': async () => {
      onVisible(false);
      (await pages()).showExit();
    },
    /** The camera page stays over the running game until the game closes it. */
    'calculate.CalculateGameHandler/shootExpressionBook': async () => {
      const camera = (await pages()).showCamera(host);
      closeCamera();
      closeCamera = camera.close;
      const photo = await camera.photo;
      if (!photo) throw new Refusal(CANCELLED, 'no photo taken');
      return photo;
    },
    'calculate.CalculateGameHandler/shootExpressionBookDismiss': () => closeCamera(),
  };
}

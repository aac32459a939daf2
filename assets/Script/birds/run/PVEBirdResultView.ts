import type { Label, Node } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { appDownloadUrl } from '../../data/AllConstEnum.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { isInTuMiApp } from '../../data/platform.ts';
import { tumi } from '../../net/tumi.ts';
import { closeWebPage } from '../../net/webview/closeWebPage.ts';
import { HostWebBridge } from '../../net/webview/HostWebBridge.ts';

const SCREEN = '拯救小鸟_结算页';

/** How many birds one race has saved; whoever goes back is asked for another one. */
export class PVEBirdResultView extends PopupBaseView {
  lblCurrentScore!: Label;
  lblHistoryBestScore!: Label;
  bodyNormal!: Node;
  bodyRetry!: Node;

  /** `best` is that of the runs before. */
  @hookCheckPoint
  initUI(birds: number, best: number): void {
    this.lblCurrentScore.text = `${birds}`;
    this.lblHistoryBestScore.text = `历史最佳得救数量：${best}`;
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
  }

  onTapReturn(): void {
    this.bodyRetry.active = true;
  }

  onTapTryAgain(): void {
    eventCenter.emit(TumiCustomEvent.PVEGameAgainStart);
    this.close();
    report('再来一局');
  }

  async onTapLeftGame(): Promise<void> {
    report('关闭页面');
    await closeWebPage();
  }

  onTapDownload(): void {
    if (isInTuMiApp) HostWebBridge.Instance.openBrowser(appDownloadUrl);
    else globalThis.location.href = appDownloadUrl;
    report('下载按钮');
  }
}

const report = (element: string) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });

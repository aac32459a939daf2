import type { Label, Node } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import type { CfgBookPrint } from '../../data/config/configs.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { DownloadedFile } from '../../net/api/downloads.ts';
import { DomainMgr } from '../../net/transport/DomainMgr.ts';

const MOST_RETRIES = 6;
/** Seconds after which the parent may give up. */
const PATIENCE = 3;
/** Seconds from a report to what it shows: reports come in heaps. */
const PAUSE = 0.1;

/** Fetches a practice sheet, on another domain where its own fails, and gives it to the host's viewer. */
export class PageLoadingPDF extends PopupBaseView {
  labelProgress!: Label;
  btnClose!: Node;

  cfg: CfgBookPrint | null = null;
  timeElapsed = 0;
  waitTime = PATIENCE;
  _domain: string | undefined;
  _retryCnt = 0;
  /** The remembered domain that this sheet was asked of first. */
  private remembered: string | undefined;

  async updateData(cfg: CfgBookPrint): Promise<void> {
    if (!cfg.pdfUrl) {
      this.btnClose.active = true;
      return;
    }
    this.cfg = cfg;
    this._domain = DomainMgr.Instance.parseDomain(cfg.pdfUrl);
    const known = DomainMgr.Instance.getAccessibleDomain(this._domain);
    this.remembered = known === this._domain ? undefined : known;
    this.btnClose.active = false;
    this.download(this.remembered ? cfg.pdfUrl.replace(this._domain!, this.remembered) : cfg.pdfUrl);
  }

  protected override update(dt: number): void {
    this.timeElapsed += dt;
    if (this.timeElapsed >= this.waitTime) this.btnClose.active = true;
  }

  download(url: string): void {
    ApiServiceManager.download(
      url,
      localPathOf(url),
      (progress) => this.updateProgress(progress),
      (savePath, info) => this.downloadSuccess(savePath, info),
      (info) => this.downloadFailed(info),
    );
  }

  updateProgress(progress: number): void {
    this.soon(() => {
      QZLog.info(LOG_TAG.BookPrint, `${this.cfg?.chapterName}: 口算本下载进度：${progress}`);
      this.labelProgress.text = `${Math.round(progress * 100)}%`;
    });
  }

  downloadSuccess(savePath: string, info?: DownloadedFile): void {
    const domain = DomainMgr.Instance.parseDomain(info?.url);
    if (this._domain && domain && domain !== this._domain)
      DomainMgr.Instance.setAccessibleDomain(this._domain, domain);
    this.soon(() => {
      QZLog.info(LOG_TAG.BookPrint, `口算本下载成功 : ${this.cfg?.chapterName}`);
      void ToastManager.Instance.showToast('下载成功');
      ApiServiceManager.previewPDF(savePath, this.cfg!, tellUnlessOpen).catch((error) =>
        QZLog.error(LOG_TAG.PageLoadingPDF, 'downloadSuccess()->', error, error?.reason),
      );
      this.close();
    });
  }

  downloadFailed(info?: DownloadedFile): void {
    this.soon(() => {
      QZLog.info(LOG_TAG.BookPrint, `口算本下载失败 : ${this.cfg?.chapterName}`);
      const next = this.nextAddress(info?.realUrl);
      if (next) {
        this._retryCnt++;
        this.download(next);
        return;
      }
      void ToastManager.Instance.showToast('下载失败');
      this.close();
    });
  }

  @hookCheckPoint
  override onTapClose(): void {
    ApiServiceManager.cancelAllDownload();
    this.close();
  }

  /** Where the sheet may still lie: what the host tried last, unless that is the sheet's own domain. */
  private nextAddress(realUrl: string | undefined): string | undefined {
    if (this.remembered) {
      // What once helped helps no more: back to the sheet's own address.
      DomainMgr.Instance.setAccessibleDomain(this._domain, this._domain!);
      this.remembered = undefined;
      return this.cfg!.pdfUrl;
    }
    const domain = DomainMgr.Instance.parseDomain(realUrl);
    return this._retryCnt < MOST_RETRIES && domain && domain !== this._domain ? realUrl : undefined;
  }

  /** Not once the popup has gone. */
  private soon(act: () => void): void {
    if (this.isValid) this.scheduleOnce(act, PAUSE);
  }
}

function tellUnlessOpen(answer: unknown): void {
  if ((answer as { code?: number }).code !== 200)
    void ToastManager.Instance.showToast('这台设备打不开PDF，请先安装PDF阅读器');
}

/** "…/G1-1-1-1.pdf" becomes "pdfCache/G1-1-1-1.pdf" in the app's own folder. */
export function localPathOf(url: string): string {
  const [name] = url.split('/').at(-1)!.split('.');
  return `${services.appFolder.path}pdfCache/${name}.pdf`;
}

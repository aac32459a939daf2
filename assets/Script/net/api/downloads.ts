import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { readAnswer, tellHost } from '../host/askHost.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { tumi } from '../tumi.ts';

/** A file of a download, with whatever else the host tells about it. */
export interface DownloadedFile {
  url: string;
  /** The address that was really tried. */
  realUrl?: string;
}

interface DownloadNews {
  /** 1: on the way; 2: done; 3: failed. */
  type?: number;
  /** 0 to 1. */
  progress?: number;
  successList?: DownloadedFile[];
  failedList?: DownloadedFile[];
}

const BEGIN = 'tumi://com.veltrano.bridge.downloader.GameResDownloadHandler/beginDownloadIdentifier';

/** Has the host fetch a file to a full local path; it goes on where an earlier attempt stopped. */
export function download(
  downloadUrl: string,
  savePath: string,
  onProgress: (progress: number) => void,
  onDownLoadSuccess: (savePath: string, file?: DownloadedFile) => void,
  onDownLoadFailed: (file?: DownloadedFile) => void,
  identifier?: string,
): void {
  const taskId = identifier || String(Date.now());
  const report = (screen: string) =>
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: screen, custom_state: '', taskId });
  const ours = (files: DownloadedFile[] = []) => files.findLast(({ url }) => url === downloadUrl);
  const order = {
    identifier: taskId,
    isContinueDownload: true,
    downloadList: [{ url: downloadUrl, filePath: savePath }],
  };
  EngineMediator.getInstance().gameInvokeNativeApi(BEGIN, JSON.stringify(order), (text) => {
    QZLog.debug(LOG_TAG.BookPrint, `下载result----》〉》 ${text}`);
    const news = readAnswer<DownloadNews>(text)?.data;
    if (news?.type === 1) onProgress(news.progress ?? 0);
    if (news?.type === 2 && news.successList?.length) {
      report('下载成功');
      onDownLoadSuccess(savePath, ours(news.successList));
    }
    if (news?.type === 3) {
      report('下载失败');
      onDownLoadFailed(ours(news.failedList));
    }
  });
}

/** The files' own callbacks hear nothing of it. */
export const cancelAllDownload = () => tellHost('downloader.GameResDownloadHandler/cancelAllDownload');

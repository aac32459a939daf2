/*
 * Shows a knowledge point with its number of pages and opens a preview of its PDF. A tap passes
 * through checks in turn, first for an address and then, on Android, for the system's version,
 * before handleLoadingPDF opens the popup and gives it the configuration.
 */
import { type Label, ListItem } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import type { CfgBookPrint } from '../../data/config/configs.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { tumi } from '../../net/tumi.ts';
import type { PageBookPrint } from './PageBookPrint.ts';
import type { PageLoadingPDF } from './PageLoadingPDF.ts';

/**
 * Longer names are cut by bytes, not by characters, and get the "..." passed along with this
 * limit.
 */
const TITLE_BYTES = 20;
/** Android 7.0: the first whose viewer shows the sheets. */
const OLDEST_ANDROID = 24;

/** The practice sheets of a knowledge point. */
export class BookPrintListItemKnowledgePoint extends ListItem {
  lblTile!: Label;
  lblDesc!: Label;

  /** Counts the rows, from 1. */
  knowledgePointId = 0;
  cfg: CfgBookPrint | null = null;
  owner: PageBookPrint | null = null;

  updateData(row: number, cfg: CfgBookPrint, _chapterPlace: number, owner: PageBookPrint): void {
    this.knowledgePointId = row;
    this.cfg = cfg;
    this.owner = owner;
    this.lblTile.text = Utils.cutStrByByteNum(cfg.knowledgeName, TITLE_BYTES, '...');
    this.lblDesc.text = `共${cfg.pageCount}页练习`;
  }

  @hookCheckPoint
  async onTapPreview(): Promise<void> {
    // Held in a local constant, so that the sheets tapped are the ones opened even if updateData
    // gives the row others during the wait below.
    const { cfg } = this;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    // Tracked before the checks, so taps that lead to no preview count as well; the configuration
    // may still be null here.
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '打印列表页',
      $element_name: '预览按钮',
      lesson_key: cfg?.knowledgeName,
    });
    if (!cfg?.pdfUrl) {
      void ToastManager.Instance.showToast('找不到PDF地址');
      return;
    }
    // The device is asked only on Android; other platforms go straight on.
    if (platform.os === 'android' && !(await canPreview())) {
      PopupManager.Instance.openTipsPopup(null, '提示：该功能不支持安卓7.0以下的系统使用');
      return;
    }
    this.handleLoadingPDF(cfg);
  }

  handleLoadingPDF(cfg: CfgBookPrint): void {
    QZLog.debug(LOG_TAG.BookPrint, cfg.pdfUrl);
    // The data can be handed over only once the popup exists, hence the callback. No popup means
    // nothing is done, and a failed update is logged with its reason.
    PopupManager.Instance.Popup<PageLoadingPDF>(PopupResPath.PageLoadingPDF, 'PageLoadingPDF', (popup) => {
      popup
        ?.updateData(cfg)
        .catch((error) =>
          QZLog.error(
            LOG_TAG.BookPrint,
            'BookPrintListItemKnowledgePoint->handleLoadingPDF()',
            error,
            error?.reason,
          ),
        );
    });
  }
}

async function canPreview(): Promise<boolean> {
  const device = (await ApiServiceManager.getDeviceInfo()) as
    | { deviceSystemVersionCode?: number }
    | undefined;
  // An unknown version becomes NaN, which fails the comparison, so such a device is treated as too
  // old. Code 23 is refused, 24 is accepted.
  return Number(device?.deviceSystemVersionCode) >= OLDEST_ANDROID;
}

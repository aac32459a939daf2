import { Component } from '#engine';
import { storage } from '#engine/storage';
import { Const } from '../../app/Const.ts';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { EnumEventType, type LoadingProgress } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { App } from '../App.ts';
import { downloadPatch } from './downloadPatch.ts';
import { loadManifest, type Manifest } from './manifest.ts';
import { PatchStore } from './PatchStore.ts';

const ATTEMPTS = 3;
/** Folder of the patch for which the user was asked to restart. */
const ASKED_FOR = 'HotUpdateAskedFor';

const tell = (progress: LoadingProgress) => eventCenter.emit(EnumEventType.LOADING_EVENT, progress);

/** Replaces the game's scripts and assets by a newer patch, without a new version of the app. */
export class HotUpdate extends Component {
  private _updating = false;
  /** The patch's folder. */
  private _url = '';

  /**
   * Installs the patch if it is newer than what runs, and restarts the game. Resolves with false when the game goes on
   * as it is: nothing is newer, or the patch didn't arrive whole.
   */
  async setVersionAndCdn(cdn: string, version: string | number): Promise<boolean> {
    if (!(Number.parseInt(String(version), 10) > Const.PATCHING_VERSION)) return false;
    if (this._updating || !PatchStore.isAvailable()) return false;
    this._url = `${cdn}${version}/${platform.os === 'android' ? 'android' : 'ios'}/`;
    this._updating = true;
    try {
      return await this.checkUpdate();
    } catch (error) {
      console.error('the patch was not installed', error);
      return false;
    } finally {
      this._updating = false;
    }
  }

  async checkUpdate(): Promise<boolean> {
    const newest = await loadManifest(`${this._url}version.manifest`);
    if (!newest) return this.askForRestart('下载manifest失败 是否重试?');
    const installed = (await PatchStore.installedVersion()) ?? Const.PATCHING_VERSION;
    if (this.versionCompareHandle(newest.version, installed) <= 0) {
      console.log('the newest patch is installed already');
      return false;
    }
    tell({ text: '发现有版本更新' });
    return this.hotUpdate();
  }

  async hotUpdate(): Promise<boolean> {
    const manifest = await loadManifest(`${this._url}project.manifest`);
    if (!manifest) {
      tell({ text: '下载manifest失败' });
      return this.askForRestart('下载解析失败');
    }
    // Nothing here unpacks archives, and what lies in one couldn't be checked.
    if (Object.values(manifest.assets).some(({ compressed }) => compressed)) {
      return this.askForRestart('更新资源失败');
    }
    const store = await PatchStore.open(manifest.version);
    if (!(await this.download(manifest, store))) return false;
    tell({ text: '更新完成' });
    await store.install();
    tell({ text: '应用即将重启，请勿杀掉进程' });
    App.restartGame();
    return true;
  }

  /** A restart tries the patch once more. When it can't be used then either, the game goes on without it. */
  private async askForRestart(message: string): Promise<boolean> {
    if (storage.getItem(ASKED_FOR) === this._url) {
      console.warn(message);
      return false;
    }
    storage.setItem(ASKED_FOR, this._url);
    return this.showConfirm(message);
  }

  /** A message whose only way on is a restart. Resolves, with false, only where it can't be shown. */
  showConfirm(message: string): Promise<boolean> {
    return new Promise((resolve) => {
      PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
        if (!dialog) resolve(false);
        dialog
          ?.setIp(DialogIp.MungNormal)
          .setTitle('提示')
          .setMessage(message)
          .setPositiveButton('确定', () => {
            dialog.close();
            location.reload();
          });
      });
    });
  }

  private versionCompareHandle(a: string | number, b: string | number): number {
    return Number(a) - Number(b);
  }

  /** Later attempts fetch only what failed before. */
  private async download(manifest: Manifest, store: PatchStore): Promise<boolean> {
    for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
      const onProgress = (percent: number) => tell({ percent, text: '正在更新..' });
      const failed = await downloadPatch(this._url, manifest, store, onProgress);
      if (!failed.length) return true;
      tell({ text: '尝试重新下载' });
    }
    return false;
  }
}

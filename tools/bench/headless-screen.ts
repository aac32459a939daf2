import { assets, frame, type Prefab } from '#engine';
import { Stage } from '#engine/testing/stage';
import { Dialog } from '#script/app/popups/Dialog';
import { PopupManager } from '#script/app/popups/PopupManager';
import { PopupResPath } from '#script/data/paths';
import { defineResources } from '../../assets/resources/index.ts';

defineResources();
let prefab: Prefab | null = null;

/** A screen put up, played for a second and tapped: milliseconds. */
export async function playScreen(): Promise<number> {
  prefab ??= await assets.load('Prefabs/Popup/SettingPopup', 'prefab');
  const start = performance.now();
  const stage = new Stage();
  const screen = stage.show(prefab!.instantiate());
  await stage.advance(1);
  await stage.tap(screen);
  return performance.now() - start;
}

/** Frames from the request until the dialog stands, its prefab being loaded already. */
export async function openDialog(): Promise<number> {
  const stage = new Stage();
  const popups = PopupManager.Instance;
  await popups.LoadCache(PopupResPath.Dialog);
  const { count } = frame;
  popups.Popup(PopupResPath.Dialog, Dialog, (dialog) => dialog?.setMessage('小朋友'));
  await stage.until(() => stage.canvas.getComponentInChildren(Dialog));
  return frame.count - count;
}

import { assets } from '#engine';
import { assetsIn } from '#engine/jsx/Prefab';
import { PopupResPath } from '../../data/paths.ts';

const NEWS = ['Prefabs/Toast', 'Prefabs/LoadingView', PopupResPath.Dialog, PopupResPath.NetworkPopup];

/** What tells of a wait, or of a lost network, can't be fetched over it: it stays in memory for the whole run. False when it failed. */
export async function keepFailureNews(): Promise<boolean> {
  const prefabs = await Promise.all(NEWS.map((path) => assets.load(path, 'prefab')));
  for (const prefab of prefabs) {
    prefab?.addRef();
    for (const path of prefab ? assetsIn(prefab.element) : []) assets.get(path)?.addRef();
  }
  return prefabs.every(Boolean);
}

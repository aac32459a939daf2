import { director, Figure } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { persistently } from '#engine/assets/persistently';
import { startHostApp } from './hostApp.ts';
import { defineResources } from './resources/index.ts';
import { defineScenes } from './Scene/index.ts';
import { LoadingView } from './Script/app/popups/LoadingView.ts';
import './Script/app/views/EngineExtension.ts';

/** Starts the program behind the launch picture. */
export async function startGame(): Promise<void> {
  void fonts.loadAll();
  startHostApp();
  defineResources();
  defineScenes();
  if (import.meta.env.DEV) {
    void import('./Script/level/scene/levelFromAddress.ts').then((start) => start.startLevelFromAddress());
    void import('./Script/user/login/loginFromAddress.ts').then((open) => open.openLoginFromAddress());
  }
  await persistently(() => director.preloadScene('AppStart'));
  const bean = director.scene?.getComponentInChildren(Figure)?.current();
  await director.loadScene('AppStart');
  // The bean hops on where it was.
  if (bean) director.scene?.getComponentInChildren(LoadingView)?.setSpineTime(bean.time);
}

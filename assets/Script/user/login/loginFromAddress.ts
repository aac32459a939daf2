import { director } from '#engine';
import { SceneName } from '../../data/paths.ts';
import { LoginManager } from './LoginManager.ts';

/** For development: "?platform=preview&login" asks for a phone number of the test environment. */
export function openLoginFromAddress(): void {
  if (!new URLSearchParams(location.search).has('login')) return;
  const open = (scene: string) => {
    if (scene !== SceneName.MainScene) return;
    director.events.off('scene-launched', open);
    LoginManager.Instance.openPreviewLoginPage();
  };
  director.events.on('scene-launched', open);
}

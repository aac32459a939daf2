import { vi } from 'vitest';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../../resources/index.ts';
import type { PopupBaseView } from '../../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { PopupResPath } from '../../../data/paths.ts';
import { silence } from '../../../data/testing/silence.ts';
import { type HostCall, startHostStub } from '../../../net/testing/hostStub.ts';
import { UserCenter } from '../../UserCenter.ts';
import type { ParentVerifyScript } from '../ParentVerifyScript.ts';

/** So that they open at once. */
export async function loadPopups(...paths: string[]): Promise<void> {
  for (const kind of ['debug', 'log', 'info'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  defineResources();
  const { resLoader } = SceneManager.Instance;
  await Promise.all([PopupResPath.ParentVerification, ...paths].map((path) => resLoader.load(path)));
}

/** A parent at the device. What the game asks of the host is written down. */
export class Parent {
  readonly stage = new Stage();
  readonly calls: HostCall[];

  constructor(hostAnswers: Parameters<typeof startHostStub>[0] = {}) {
    silence();
    PopupManager.Instance.closeAllPopup();
    storage.clear();
    UserCenter.Instance.init();
    vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
    vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
    this.calls = startHostStub(hostAnswers);
  }

  logIn(): void {
    Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, ucId: 'child', userToken: 'secret' });
  }

  async open<T extends PopupBaseView>(path: string, name: string): Promise<T> {
    let popup: T | undefined;
    PopupManager.Instance.Popup<T>(path, name, (view) => {
      popup = view;
    });
    await this.stage.until(() => popup);
    await this.stage.advance(0.6);
    return popup!;
  }

  /** Types the right answer into the gate that is open, or another one. */
  async answerGate(isRight = true): Promise<void> {
    await this.stage.advance(0.6);
    const gate = this.stage
      .find('ParentVerification')
      .getComponent<ParentVerifyScript>('ParentVerifyScript')!;
    const answer = isRight ? gate.correctResult : 99;
    for (const digit of String(answer)) await this.stage.tap(`num${digit}_button`);
  }

  /** The host's operations asked for so far, without what it only writes down. */
  async asked(): Promise<string[]> {
    await this.stage.advance(0.6);
    return this.calls
      .map(({ method }) => method.split('/')[1]!)
      .filter((name) => !['trackEvent', 'logMessage', 'setUserTag'].includes(name));
  }
}

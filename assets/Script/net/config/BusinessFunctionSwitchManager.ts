import { Singleton } from '../../data/Singleton.ts';
import { loginLaunchType, setIgnoreSysProxyEnable } from '../api/device.ts';
import { ClientConfigUtils } from './ClientConfigUtils.ts';

export const BuinessFunctionEnum = {
  /** The host's traffic goes past the system's proxy. */
  IgnoreSysProxy: 'IgnoreSysProxy',
  /** The daily practice streak. */
  Flame: 'Flame',
} as const;

/** Functions of the game that can be switched off from afar. All are on until the platform has answered. */
export class BusinessFunctionSwitchManager extends Singleton {
  private static enabled: readonly string[] = [BuinessFunctionEnum.Flame, BuinessFunctionEnum.IgnoreSysProxy];
  /** The platform's answer, or what waits for it. */
  private answer: Promise<void> | undefined;

  static get Instance(): BusinessFunctionSwitchManager {
    return BusinessFunctionSwitchManager.GetInstance(BusinessFunctionSwitchManager);
  }

  /** Doesn't wait for the platform. */
  init(): void {
    console.log('BusinessFunctionSwitchManager init');
    loginLaunchType(true);
    this.answer = undefined;
    this.read().catch(() => {});
  }

  /** Once a run. Rejects without an answer: then all stays as it was, and can be asked for again. */
  read(): Promise<void> {
    this.answer ??= this.update().catch((error) => {
      this.answer = undefined;
      throw error;
    });
    return this.answer;
  }

  isBusinessFunctionEnable(name: string): boolean {
    return BusinessFunctionSwitchManager.enabled.includes(name);
  }

  private async update(): Promise<void> {
    const names = await ClientConfigUtils.readBusinessFunctions();
    if (!names) throw new Error('nobody knows which functions are on');
    BusinessFunctionSwitchManager.enabled = names;
    setIgnoreSysProxyEnable(this.isBusinessFunctionEnable(BuinessFunctionEnum.IgnoreSysProxy));
  }
}

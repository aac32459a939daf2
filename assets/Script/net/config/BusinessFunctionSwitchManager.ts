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

  static get Instance(): BusinessFunctionSwitchManager {
    return BusinessFunctionSwitchManager.GetInstance(BusinessFunctionSwitchManager);
  }

  /** Doesn't wait for the platform. */
  init(): void {
    console.log('BusinessFunctionSwitchManager init');
    loginLaunchType(true);
    void this.update();
  }

  isBusinessFunctionEnable(name: string): boolean {
    return BusinessFunctionSwitchManager.enabled.includes(name);
  }

  private async update(): Promise<void> {
    BusinessFunctionSwitchManager.enabled = await ClientConfigUtils.getBuinessFunctionSwitch();
    setIgnoreSysProxyEnable(this.isBusinessFunctionEnable(BuinessFunctionEnum.IgnoreSysProxy));
  }
}

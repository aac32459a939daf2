import { storage } from '#engine/storage';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Singleton } from '../../data/Singleton.ts';
import { askHostForText, HANDLERS } from '../host/askHost.ts';
import { environmentCodes, GlobalEnvironment, gateways } from './environments.ts';

const STORED = 'GlobalEnvironment';

/** Which server environment the game talks to. A switch takes effect with the next request. */
export class GlobalEnvironmentManager extends Singleton {
  private static readonly _initialEnvironment: string = GlobalEnvironment.RELEASE;

  private _currentEnvironment = GlobalEnvironmentManager._initialEnvironment;
  /** Environment by network code. */
  private readonly envArr = ['RELEASE', 'FAT', 'DEV', 'UAT'];

  static get Instance(): GlobalEnvironmentManager {
    return GlobalEnvironmentManager.GetInstance(GlobalEnvironmentManager);
  }

  /** Takes up the environment that was chosen on this device, and tells it to the host. */
  init(): void {
    this.switchGlobalEnvironment(storage.getItem(STORED) || this._currentEnvironment);
    console.log('当前环境:', this._currentEnvironment);
    console.log('当前urlHost', this.getCurrentUrlHost());
    eventCenter.on('switchEnvironment', this.switchGlobalEnvironment, this);
  }

  /** `writeToLocal` keeps the choice for later starts. */
  switchGlobalEnvironment(environment: string, writeToLocal = false): void {
    if (writeToLocal) storage.setItem(STORED, environment);
    this.setCurrentEnvironment(environment);
    this.setNativeLoggerEnvironment();
    this.switchNativeNetworkEnvironment();
  }

  /** Origin of the gateway, to which endpoint paths are appended; empty for an unknown environment. */
  getCurrentUrlHost(): string {
    const gateway = gateways.get(this._currentEnvironment);
    if (gateway === undefined) console.warn('unknown Enviroment:', this._currentEnvironment);
    return gateway ?? '';
  }

  getCurrentEnvironmentCode(): number {
    return environmentCodes.get(this._currentEnvironment)?.network ?? 3;
  }

  getCurrentEnvironmentLoggerCode(): number {
    return environmentCodes.get(this._currentEnvironment)?.logger ?? 3;
  }

  setNativeLoggerEnvironment(): void {
    const method = 'net.GameLoggerHandler/setNetworkType';
    console.log('设置原生端日志网络环境 ', HANDLERS + method);
    void askHostForText(method, { env: this.getCurrentEnvironmentLoggerCode() }).then((reply) =>
      console.log('设置原生端日志网络环境成功', reply),
    );
  }

  switchNativeNetworkEnvironment(): void {
    const environment = this.getCurrentEnvironmentCode();
    const name = this.envArr[environment];
    console.log('尝试切换到网络环境:', name);
    void askHostForText('net.CalculateGameHandler/switcherGlobalEnvironment', { environment }).then(() =>
      console.log('切换网络环境成功:', name),
    );
  }

  getCurrentEnvironment(): string {
    return this._currentEnvironment;
  }

  setCurrentEnvironment(environment: string): void {
    this._currentEnvironment = environment;
  }
}

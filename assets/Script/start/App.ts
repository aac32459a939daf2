import { Component, director } from '#engine';
import { isKeeping } from '#engine/assets/keptFiles';
import { ResourceManager } from '../app/assets/ResourceManager.ts';
import { playTime } from '../app/playTime.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { platform } from '../data/platform.ts';
import { followOtherPages } from '../data/storage/otherPages.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { deviceInfo } from '../net/host/deviceInfo.ts';
import { EngineBridge } from '../net/host/EngineBridge.ts';
import { EngineMediator } from '../net/host/EngineMediator.ts';
import { storePage } from '../net/host/storePage.ts';
import { CrashReporter } from '../net/reports/CrashReporter.ts';
import { Sensors } from '../net/reports/Sensors.ts';
import type { NetworkModuleBase } from '../net/transport/NetworkModuleBase.ts';
import { NetworkModuleFrontEnd } from '../net/transport/NetworkModuleFrontEnd.ts';
import { NetworkModuleNative } from '../net/transport/NetworkModuleNative.ts';
import { type Application, installApplication } from '../net/tumi.ts';
import { noticeNewDay } from '../user/home/returns.ts';
import { followUpgrades } from './followUpgrades.ts';
import { forgetGame, keepGameLater } from './keepGame.ts';
import { readDevice } from './readDevice.ts';

/** What a phone's back key is called as a key, and the one that stands for it on a keyboard. */
const BACK_KEYS = ['GoBack', 'BrowserBack', 'Escape'];
const MINUTE = 60;
/** Milliseconds between two calls to the host while the game is out of sight. */
const CALL_INTERVAL = 16;
/** Milliseconds within which a second press quits. */
const EXIT_WINDOW = 2000;

/** The application object, `tumi`: lives through all scenes and drives the calls to the host. */
export class App extends Component implements Application {
  /** Seconds that this run has lasted. */
  static runTime = 0;

  readonly deviceInfo = deviceInfo;
  ABTag = '';
  network!: NetworkModuleBase;
  sensors!: Sensors;
  crashReporter?: CrashReporter;

  private _lastClickBackTime = 0;
  private callsFromBehind = 0;

  /** Seconds played, for the play-time limit, whose screens set it back. */
  static get addictionTime(): number {
    return playTime.seconds;
  }

  static set addictionTime(seconds: number) {
    playTime.seconds = seconds;
  }

  /** The app's page in the store. */
  static get MarketUrl(): string {
    return storePage.url;
  }

  static set MarketUrl(url: string) {
    storePage.url = url;
  }

  /** Starts the scripts anew. The host remembers that it need not get ready again. */
  static restartGame(): void {
    const { host } = EngineBridge.getInstance();
    if (platform.kind === 'native' && host) host.restarting = true;
    location.reload();
  }

  static isHotRestart(): boolean {
    return platform.kind === 'native' && !!EngineBridge.getInstance().host?.restarting;
  }

  protected override onLoad(): void {
    installApplication(this);
    followOtherPages(() => location.reload());
    followUpgrades();
    if (isKeeping) keepGameLater();
    else forgetGame().catch(console.warn);
    director.keep(this.node);
    this.initNetwork();
    this.initSensors();
    director.events.on('key-down', this.onKeyDown, this);
    this.schedule(noticeNewDay, MINUTE);
    director.events.on('hide', this.callFromBehind, this);
    director.events.on('show', () => clearInterval(this.callsFromBehind), this);
  }

  protected override update(dt: number): void {
    App.runTime += dt;
    App.addictionTime += dt;
    EngineMediator.getInstance().check();
  }

  protected override onDestroy(): void {
    director.events.offOwner(this);
    clearInterval(this.callsFromBehind);
  }

  /** Out of sight there are no frames, but reports and requests go on. */
  private callFromBehind(): void {
    this.callsFromBehind = window.setInterval(() => EngineMediator.getInstance().check(), CALL_INTERVAL);
  }

  initNetwork(): void {
    this.network = platform.kind === 'native' ? new NetworkModuleNative() : new NetworkModuleFrontEnd();
  }

  initSensors(): void {
    this.sensors = new Sensors();
    this.sensors.init();
  }

  /** Only on demand, and only in the web build: the native app's host reports crashes itself. */
  initCrashReporter(): void {
    if (platform.kind !== 'web') return;
    this.crashReporter = new CrashReporter();
    this.crashReporter.init();
  }

  async initDeviceInfo(): Promise<void> {
    this.ABTag = await readDevice(this.deviceInfo);
  }

  onKeyDown(key: string): void {
    if (!BACK_KEYS.includes(key)) return;
    const now = Date.now();
    if (now - this._lastClickBackTime <= EXIT_WINDOW) {
      ApiServiceManager.exitApp();
      return;
    }
    this._lastClickBackTime = now;
    void ToastManager.Instance.showToast('再次点击退出口算APP');
  }
}

director.events.on('before-scene-launch', () => ResourceManager.Instance.clearCache());
Object.assign(globalThis, { App });

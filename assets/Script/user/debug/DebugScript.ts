import { assets, Component, type Node } from '#engine';
import { showStatistics } from '#engine/statistics';
import { storage } from '#engine/storage';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LevelType } from '../../data/levels.ts';
import { platform } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

const TAPS = 10;
/** Seconds between two taps that belong together. */
const TAP_WINDOW = 0.2;
const CONFIG_FILE = 'assets/config.json';

interface HomePage {
  startLevel(travelIdx: number, type: LevelType, order: number): void;
  updateMap(): void;
}

interface PackagedConfig {
  versionCode?: number;
  version?: string;
}

/** The hidden debug mode: ten quick taps on a node of the home page ask for it. */
export class DebugScript extends Component {
  /** Debug mode is on. */
  static isDebug = false;

  debugNode: Node | null = null;
  /** Where the developer panel goes; it loads when debug mode is on. */
  debugPanel: Node | null = null;

  isShowing = false;
  clickCount = 0;

  /** Belongs to no node. */
  static get Instance(): DebugScript {
    return Singleton.GetInstance(DebugScript);
  }

  /** "3-2" is the second practice level of travel 3; any other text the challenge of the travel that it begins with. */
  static parseLevel(text: string): { isPractice: boolean; travelId: number; order: number } {
    const parts = text.split('-').map((part) => Number.parseInt(part, 10));
    const isPractice = parts.length === 2;
    return { isPractice, travelId: parts[0]!, order: isPractice ? parts[1]! : 1 };
  }

  static JumpToLevel(text: string): void {
    const { isPractice, travelId, order } = DebugScript.parseLevel(text);
    const home = homePage();
    if (!home) return;
    home.startLevel(travelId, isPractice ? LevelType.Practice : LevelType.Challenge, order);
    toast(isPractice ? `进入练习关卡: ${travelId}-${order}` : `进入挑战关卡: ${travelId}`);
  }

  static async completeLevel(text: string, stars = 2): Promise<void> {
    const { isPractice, travelId, order } = DebugScript.parseLevel(text);
    if (!homePage()) return;
    const user = services.UserCenter;
    if (isPractice) await user.savePlayerPVEPracticeData(10, travelId, order, 0, 0);
    else await user.savePlayerPVEChallengeData(stars, travelId, 0, 0, 0);
    homePage()?.updateMap();
    toast(isPractice ? `完成练习关卡: ${travelId}-${order}` : `完成挑战关卡: ${travelId}`);
  }

  /** At every start, when debug mode is off. */
  init(): void {
    Object.defineProperty(globalThis, 'debugScript', { value: this, configurable: true });
    showStatistics(false);
  }

  protected override onLoad(): void {
    this.isShowing = true;
    this.debugNode?.on('touch-start', this.onTouchStart, this);
    void this.showPanel();
  }

  protected override onDestroy(): void {
    this.isShowing = false;
    this.debugNode?.off('touch-start', this.onTouchStart, this);
  }

  onTouchStart(): void {
    this.clickCount++;
    if (this.clickCount === TAPS) {
      storage.setItem('isDebug', 'true');
      void this.updateDebugState();
      this.clickCount = 0;
    }
    this.scheduleOnce(this.forgetTaps, TAP_WINDOW);
  }

  async updateDebugState(): Promise<void> {
    DebugScript.isDebug = await isPermitted();
    showStatistics(DebugScript.isDebug);
    console.log(DebugScript.isDebug ? 'Debug模式开启' : 'Debug模式关闭');
    eventCenter.emit(TumiCustomEvent.SwitchDebug, DebugScript.isDebug);
    if (this.isShowing) await this.showPanel();
  }

  /** Versions that the web build was packaged with. */
  async getConfigData(): Promise<PackagedConfig | undefined> {
    const text = await this.readTextFile(CONFIG_FILE);
    try {
      if (text) {
        console.log(text);
        return JSON.parse(text) as PackagedConfig;
      }
    } catch {
      // As good as none.
    }
    console.log(`${CONFIG_FILE} not found or empty`);
    return undefined;
  }

  async readTextFile(path: string): Promise<string | undefined> {
    try {
      const response = await fetch(path);
      return response.status === 200 ? await response.text() : undefined;
    } catch {
      return undefined;
    }
  }

  /** Silences the console's plain output, which stays reachable as `console.logBackup`. */
  disableLog(): void {
    if (DebugScript.isDebug) return;
    Object.assign(console, { logBackup: console.log, log: () => {} });
  }

  private async showPanel(): Promise<void> {
    const place = this.debugPanel;
    if (!place) return;
    place.active = DebugScript.isDebug;
    if (!DebugScript.isDebug || place.children.length) return;
    const prefab = await assets.load('Prefabs/DebugPanel', 'prefab');
    if (prefab && place.isValid && !place.children.length) place.addChild(prefab.instantiate());
  }

  private readonly forgetTaps = () => {
    this.clickCount = 0;
  };
}

/** A child may tap ten times too: the host decides, and where there is none only a development build says yes. */
async function isPermitted(): Promise<boolean> {
  return (platform.os === 'android' || platform.debugBuild) && ApiServiceManager.eggOpenCheck();
}

function homePage(): HomePage | undefined {
  return (globalThis as { pageHomeNew?: HomePage }).pageHomeNew;
}

function toast(text: string): void {
  void ToastManager.Instance.showToast(text);
}

Object.assign(globalThis, { DebugScript });

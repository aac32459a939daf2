import { isH5, isInTuMiApp } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { type GuideStep, GuideType } from './NewbieGuideConst.ts';
import { PlayerGuideDataManager } from './PlayerGuideDataManager.ts';

/** Guides by name; those that have played are true. */
export type GuideFlags = Partial<Record<GuideType, boolean>>;

/** Knows which guides the child has seen. */
export class NewbieGuideViewManager extends Singleton {
  static get Instance(): NewbieGuideViewManager {
    return NewbieGuideViewManager.GetInstance(NewbieGuideViewManager);
  }

  _newbieGuideInfo: GuideFlags = {};
  _currentGuideModel: GuideType = GuideType.NONE;
  _currentGuideInfo: readonly GuideStep[] = [];
  _currentGuideStep = -1;
  _currentStep: GuideStep | null = null;

  private hostFlags: GuideFlags = {};
  /** Saved in this run: an answer of the host that was on its way may not know of it. */
  private readonly saved: GuideFlags = {};

  constructor() {
    super();
    this.realTimeGuideInfo();
  }

  /** Reads the flags of whoever plays now; those that only the host keeps come later. */
  realTimeGuideInfo(): void {
    this.collect();
    void this.readHost();
  }

  /** The app around the web build keeps the flags too: they outlive the web view's own storage. */
  async readHost(): Promise<void> {
    if (!isH5 || !isInTuMiApp) return;
    const stored = await LocalDataManager.Instance.getNativeValue<GuideFlags>(PLAYERPVEDATA.GuideStep);
    this.hostFlags = { ...this.hostFlags, ...stored, ...this.saved };
    this.collect();
  }

  checkNewbieGuideIsFinish(guideMode: GuideType): boolean {
    this.realTimeGuideInfo();
    return this._newbieGuideInfo[guideMode] ?? false;
  }

  checkNewbieGuideIsRuning(): boolean {
    return (
      this.checkNewbieGuideIsFinish(GuideType.LEVEL_HAND) &&
      !this.checkNewbieGuideIsFinish(GuideType.LEVEL_STATUS)
    );
  }

  saveNewbieGuide(guideModel: GuideType, isOk = true): void {
    const own = { ...readOwn(), [guideModel]: isOk };
    LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.GuideStep, own);
    if (isH5 && isInTuMiApp) {
      this.saved[guideModel] = isOk;
      void this.saveInHost();
    }
    this.collect();
    PlayerGuideDataManager.Instance.ReportPlayerGuideData();
  }

  getCurrentGuideModel(): GuideType {
    return this._currentGuideModel;
  }

  closeNewbieGuide(): void {
    this._currentGuideModel = GuideType.NONE;
  }

  getNewbieGuidNextStep(nextStep: number): GuideStep | undefined {
    const step = this._currentGuideInfo[nextStep];
    this._currentGuideStep = nextStep;
    this._currentStep = step ?? null;
    return step;
  }

  getCurrentStep(): GuideStep | null {
    return this._currentStep;
  }

  private collect(): void {
    this._newbieGuideInfo = { ...readOwn(), ...this.hostFlags, ...this.saved };
  }

  /** Adds to what the host has, which may not have been read yet. */
  private async saveInHost(): Promise<void> {
    await this.readHost();
    const text = JSON.stringify(this.hostFlags);
    await LocalDataManager.Instance.setNativeValue(PLAYERPVEDATA.GuideStep, text);
  }
}

const readOwn = () => LocalDataManager.Instance.getObjectValue<GuideFlags>(PLAYERPVEDATA.GuideStep) ?? {};

services.NewbieGuideViewManager = NewbieGuideViewManager.Instance;

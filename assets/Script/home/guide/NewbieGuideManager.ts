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

  /** Saved in this run: an answer of the host that was on its way may not know of it. */
  private readonly saved: GuideFlags = {};

  constructor() {
    super();
    this.realTimeGuideInfo();
  }

  /** Reads the flags of whoever plays now; those that the host keeps come later. */
  realTimeGuideInfo(): void {
    if (isH5 && isInTuMiApp) void this.readHost();
    else
      this._newbieGuideInfo =
        LocalDataManager.Instance.getObjectValue<GuideFlags>(PLAYERPVEDATA.GuideStep) ?? {};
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
    if (isH5 && isInTuMiApp) {
      this.saved[guideModel] = isOk;
      this._newbieGuideInfo[guideModel] = isOk;
      void this.saveInHost();
    } else {
      this.realTimeGuideInfo();
      this._newbieGuideInfo[guideModel] = isOk;
      LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.GuideStep, this._newbieGuideInfo);
    }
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

  private async readHost(): Promise<void> {
    const stored = await LocalDataManager.Instance.getNativeValue<GuideFlags>(PLAYERPVEDATA.GuideStep);
    this._newbieGuideInfo = { ...stored, ...this.saved };
  }

  /** Adds to what the host has, which may not have been read yet. */
  private async saveInHost(): Promise<void> {
    await this.readHost();
    const text = JSON.stringify(this._newbieGuideInfo);
    await LocalDataManager.Instance.setNativeValue(PLAYERPVEDATA.GuideStep, text);
  }
}

services.NewbieGuideViewManager = NewbieGuideViewManager.Instance;

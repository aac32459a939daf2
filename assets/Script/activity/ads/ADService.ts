import type { Node } from '#engine';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { ADModel, ADModelEffect, VideoADModel } from './ADModel.ts';
import type { BaseADData } from './adEntry.ts';
import { followAd } from './followAd.ts';

export enum EADModeType {
  ADMODEL = 0,
  ADMODEL_EFFECT = 1,
  VideoADModel = 2,
}

interface Models {
  [EADModeType.ADMODEL]: ADModel;
  [EADModeType.ADMODEL_EFFECT]: ADModelEffect;
  [EADModeType.VideoADModel]: VideoADModel;
}

const CLASSES = {
  [EADModeType.ADMODEL]: ADModel,
  [EADModeType.ADMODEL_EFFECT]: ADModelEffect,
  [EADModeType.VideoADModel]: VideoADModel,
};

type Entries = BaseADData[] | null;

/** Reads what the operators have put up, and sees to taps on it: one at a time. */
export class ADService {
  static getInstance(): ADService {
    return Singleton.GetInstance(ADService);
  }

  lastHandleAD: ADModel | undefined;
  private clicks = 0;

  // Null when the platform doesn't answer.

  async getAdConfigInfo(configKey: string): Promise<ADModel | null> {
    return (await this.getADsConfigInfo(configKey))?.[0] ?? null;
  }

  async getADsConfigInfo(configKey: string): Promise<ADModel[] | null> {
    return this.parseADModelList(EADModeType.ADMODEL, await ask('getMultipleAdContent', configKey));
  }

  async getVideoADsConfigInfo(configKey: string): Promise<VideoADModel[] | null> {
    return this.parseADModelList(EADModeType.VideoADModel, await ask('getMultipleAdContent', configKey));
  }

  async getEffectADsConfigInfo(configKey: string): Promise<ADModelEffect[] | null> {
    return this.parseADModelList(
      EADModeType.ADMODEL_EFFECT,
      await ask('getAllConfigByAdLocation', configKey),
    );
  }

  /** Those that may be shown now; all videos. */
  parseADModelList<K extends EADModeType>(kind: K, entries: Entries): Models[K][] | null {
    if (!Array.isArray(entries)) return null;
    const models = entries
      .filter(({ configValue }) => configValue)
      .map((entry) => new CLASSES[kind](entry as BaseADData<object>));
    return models.filter((model) => !(model instanceof ADModel) || model.enable()) as Models[K][];
  }

  /** `complete` runs when the tap has led somewhere, or was given up on the way. */
  handleAdBussiness(parentNode: Node, adModel: ADModel, start?: () => void, complete?: () => void): void {
    if (this.lastHandleAD !== adModel) this.releaseAD();
    if (adModel.isLocked) return;
    adModel.isLocked = true;
    this.lastHandleAD = adModel;
    const click = ++this.clicks;
    const isWanted = () => click === this.clicks && adModel.isLocked;
    const release = () => {
      if (isWanted()) adModel.isLocked = false;
    };
    start?.();
    followAd({ ad: adModel, node: parentNode, isWanted, release, ...(complete && { complete }) }).catch(
      (error) => {
        release();
        UserCenter.UpLoadKeywordLog(error, 'handleAdBussiness');
      },
    );
  }

  /** The parent has gone elsewhere: what was tapped last opens nothing any more. */
  releaseAD(): void {
    if (this.lastHandleAD) this.lastHandleAD.isLocked = false;
  }
}

const ask = (request: 'getMultipleAdContent' | 'getAllConfigByAdLocation', configKey: string) =>
  new Promise<Entries>((resolve) =>
    CalculateBridge.Instance[request](configKey, (entries) => resolve(entries as Entries)),
  );

services.ADService = ADService.getInstance();

import { type Asset, assets } from '#engine';
import type { AssetKind } from '#engine/assets/index';
import { ResType } from './ResType.ts';

export type ResCallback<T extends Asset = Asset> = (error: Error | null, asset: T | null) => void;

/** Those that can be loaded by kind; sprite atlases and particles are none of this engine's assets. */
const kinds: Partial<Record<ResType, AssetKind>> = {
  [ResType.Texture2D]: 'texture',
  [ResType.SpriteFrame]: 'spriteFrame',
  [ResType.Prefab]: 'prefab',
  [ResType.Json]: 'json',
  [ResType.AudioClip]: 'audioClip',
};

/** The only place where the loaders meet the engine's assets. */
export class ResHelper {
  loadRes2(url: string, callback: ResCallback): void {
    this.answer(url, assets.load(url), callback);
  }

  loadRes(url: string, type: ResType, callback: ResCallback): void {
    const kind = kinds[type];
    if (kind) this.answer(url, assets.load(url, kind), callback);
    else callback(new Error(`assets of kind ${type} can't be loaded: "${url}"`), null);
  }

  /** Only what is in memory already. */
  getRes(url: string, type: ResType): Asset | null {
    const kind = kinds[type];
    if (kind) return assets.get(url, kind);
    console.error(` getRes error url is ${url} type is ${type}`);
    return null;
  }

  private answer(url: string, load: Promise<Asset | null>, callback: ResCallback): void {
    load.then(
      (asset) => callback(asset ? null : new Error(`"${url}" can't be loaded`), asset),
      (error) => callback(error, null),
    );
  }
}

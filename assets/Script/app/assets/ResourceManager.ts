import {
  type Asset,
  assets,
  ImageAsset,
  type Node,
  type Prefab,
  type Sprite,
  SpriteFrame,
  Texture2D,
} from '#engine';
import type { RemoteOptions } from '#engine/assets/index';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { ResMate } from './ResMate.ts';

type Made = Texture2D | SpriteFrame;
type MadeClass<T extends Made = Made> = new (name: string) => T;

/** Pictures and files by address, and the few packaged assets that nobody's loader holds. */
export class ResourceManager extends Singleton {
  static get Instance(): ResourceManager {
    return ResourceManager.GetInstance(ResourceManager);
  }

  /** The pieces of every formula by the name of their root node; filled once a run. */
  readonly formulaElements = new Map<string, Prefab>();

  private readonly _cache = new Map<MadeClass, Map<string, Made>>();
  /** Pictures on their way, by address: whoever else asks for one waits along. */
  private readonly arriving = new Map<string, Promise<Asset | null>>();
  /** The address that each sprite was last asked to show: list cells are used again while pictures are on their way. */
  private readonly wanted = new WeakMap<Sprite, string>();

  /** Keeps the assets as long as the node lives. */
  static keepAssets(node: Node | null | undefined, ...kept: unknown[]): void {
    if (node?.isValid) node.getOrAddComponent(ResMate).addAssets(...kept);
  }

  /** The picture at an address, also shown on the sprite unless that was asked for another one meanwhile. */
  async loadAndGetRemoteSpriteFrame(url: string, targetSprite?: Sprite | null): Promise<SpriteFrame | null> {
    if (targetSprite) this.wanted.set(targetSprite, url);
    if (!url) {
      const problem = 'ResourceManager->loadAndGetRemoteSpriteFrame() url is null!';
      QZLog.warn(LOG_TAG.ResourceManager, problem, url);
      return null;
    }
    const spriteFrame = this.getCache(SpriteFrame, url);
    const texture = this.getCache(Texture2D, url);
    if (!texture.image) {
      const arrival = this.arriving.get(url) ?? this.loadRemote(url).finally(() => this.arriving.delete(url));
      this.arriving.set(url, arrival);
      const image = await arrival;
      if (!(image instanceof ImageAsset)) {
        const problem = 'ResourceManager->loadAndGetRemoteSpriteFrame() response asset type is invalid!';
        QZLog.warn(LOG_TAG.ResourceManager, problem, url);
        return null;
      }
      texture.image ??= image;
    }
    spriteFrame.texture = texture;
    if (targetSprite?.isValid && targetSprite.node.isValid && this.wanted.get(targetSprite) === url) {
      targetSprite.spriteFrame = spriteFrame;
      ResourceManager.keepAssets(targetSprite.node, texture.image, texture, spriteFrame);
    }
    return spriteFrame;
  }

  /** The one texture or sprite frame of an address, still empty if it is new. */
  getCache<T extends Made>(cls: MadeClass<T>, url: string): T {
    const made = this._cache.get(cls) ?? new Map<string, Made>();
    this._cache.set(cls, made);
    const known = made.get(url);
    if (known?.isValid) return known as T;
    const asset = new cls(`${cls.name}_${url}`);
    made.set(url, asset);
    return asset;
  }

  /** Null, without a log line, where nothing can be fetched. */
  async loadRemote(url: string, options: RemoteOptions | null = null): Promise<Asset | null> {
    if (typeof url === 'string') return assets.loadRemote(url, options);
    QZLog.warn(LOG_TAG.ResourceManager, 'ResourceManager->loadRemote() url is invalid!', url);
    return null;
  }

  /** Brings a packaged asset into memory; whoever needs it to stay there keeps it. */
  async PreloadLoadCache<T extends Asset = Asset>(url: string): Promise<T | null> {
    if (typeof url !== 'string') {
      QZLog.warn(LOG_TAG.ResourceManager, 'ResourceManager->load() url is invalid!', url);
      return null;
    }
    const asset = await assets.load(url);
    if (!asset) services.UpLoadKeywordLog(new Error(`"${url}" can't be loaded`), 'load');
    return asset as T | null;
  }

  /** Must be through before the first formula is built. Rejects, and can be tried again, unless all pieces came. */
  async loadFormulaElements(path: string): Promise<true> {
    if (this.formulaElements.size) return true;
    const elements = await assets.loadDir(path, 'prefab');
    if (!elements.length || elements.length < assets.pathsIn(path, 'prefab').length) {
      const error = new Error(`not all prefabs of "${path}" could be loaded`);
      console.error(`加载FomulaElement错误: ${error}`);
      throw error;
    }
    for (const prefab of elements) this.formulaElements.set(rootNameOf(prefab), prefab.addRef());
    return true;
  }

  /** Forgets what the engine unloaded. */
  clearCache(): void {
    for (const made of this._cache.values()) {
      for (const [url, asset] of made) if (!asset.isValid) made.delete(url);
    }
  }
}

function rootNameOf({ element }: Prefab): string {
  return String(element.props.name ?? element.type);
}

services.loadAndGetRemoteSpriteFrame = (url) => ResourceManager.Instance.loadAndGetRemoteSpriteFrame(url);

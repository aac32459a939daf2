import type { Asset, AudioClip, JsonAsset, Prefab, SpriteFrame, Texture2D } from '#engine';

/** Kinds of assets. The numbers are part of the loaders' cache keys. */
export enum ResType {
  /** Whatever stands at the path. */
  None = 0,
  Texture2D = 1,
  SpriteFrame = 2,
  SpriteAtlas = 3,
  Prefab = 4,
  Json = 5,
  Scene = 6,
  Material = 7,
  AnimationClip = 8,
  Mesh = 9,
  Particle2D = 10,
  AudioClip = 11,
}

interface Assets {
  [ResType.Texture2D]: Texture2D;
  [ResType.SpriteFrame]: SpriteFrame;
  [ResType.Prefab]: Prefab;
  [ResType.Json]: JsonAsset;
  [ResType.AudioClip]: AudioClip;
}

export type AssetOf<T extends ResType> = T extends keyof Assets ? Assets[T] : Asset;

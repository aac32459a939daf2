export { Asset, AudioClip, ImageAsset, JsonAsset, TextAsset } from './Asset.ts';
export { type AssetKind, type AssetKinds, type AssetLoader, assets, type RemoteOptions } from './assets.ts';
export { fonts } from './fonts.ts';
export { type Insets, type Rect, SpriteFrame } from './SpriteFrame.ts';
export { Texture2D } from './Texture2D.ts';

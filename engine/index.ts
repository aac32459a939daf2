export {
  Asset,
  AudioClip,
  assets,
  ImageAsset,
  JsonAsset,
  SpriteFrame,
  TextAsset,
  Texture2D,
} from './assets/index.ts';
export { captureScreen } from './capture.ts';
export { Component } from './core/Component.ts';
export { DESIGN_HEIGHT, DESIGN_WIDTH, director } from './core/director.ts';
export { Emitter, type Listener } from './core/Emitter.ts';
export { type Ease, type EaseName, easing } from './core/easing.ts';
export { frame } from './core/frame.ts';
export { contains, intersects, type Point, type Rect, union } from './core/geometry.ts';
export { type ComponentType, type ConcreteComponent, Node } from './core/Node.ts';
export { stopTweens, stopTweensBelow, type Tween, tween } from './core/tween.ts';
export { after, wait } from './core/wait.ts';
export {
  defineFigures,
  Figure,
  FigureData,
  type Playing,
  type PlayOptions,
  playOnce,
  readFigure,
  Socket,
} from './figures/index.ts';
export { type Touch, type TouchEnding, touches } from './input/touch.ts';
export { build } from './jsx/build.ts';
export { copyNode } from './jsx/copy.ts';
export { type Children, type Element, ref } from './jsx/Element.ts';
export { definePrefabs, Prefab } from './jsx/Prefab.ts';
export type { NodeProps } from './jsx/types.ts';
export { escapeRichText } from './text/markup.ts';
export { Align } from './widgets/Align.ts';
export { BlockInput } from './widgets/BlockInput.ts';
export { Button, type ClickEvent, type Transition } from './widgets/Button.ts';
export { Cover } from './widgets/Cover.ts';
export { EditBox } from './widgets/EditBox.ts';
export { Graphics } from './widgets/Graphics.ts';
export { Handler, handler } from './widgets/Handler.ts';
export { Label } from './widgets/Label.ts';
export { Layout, type LayoutType, type Resize } from './widgets/Layout.ts';
export { ListItem } from './widgets/ListItem.ts';
export { Mask, type MaskShape } from './widgets/Mask.ts';
export { PageIndicator } from './widgets/PageIndicator.ts';
export { PageView } from './widgets/PageView.ts';
export { Painter } from './widgets/Painter.ts';
export { Particles, type Spray } from './widgets/Particles.ts';
export { ProgressBar, type ProgressMode } from './widgets/ProgressBar.ts';
export type { Picture } from './widgets/picture.ts';
export { RichText } from './widgets/RichText.ts';
export { ScrollView } from './widgets/ScrollView.ts';
export { Slider } from './widgets/Slider.ts';
export { type FillType, Sprite, type SpriteType } from './widgets/Sprite.ts';
export { Toggle } from './widgets/Toggle.ts';
export { ToggleGroup } from './widgets/ToggleGroup.ts';
export { VirtualList } from './widgets/VirtualList.ts';
export { WebView } from './widgets/WebView.ts';

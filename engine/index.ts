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
export { BlockInput } from './controls/BlockInput.ts';
export { Button, type ClickEvent, type Transition } from './controls/Button.ts';
export { EditBox } from './controls/EditBox.ts';
export { Handler, handler } from './controls/Handler.ts';
export { ProgressBar, type ProgressMode } from './controls/ProgressBar.ts';
export { Slider } from './controls/Slider.ts';
export { Toggle } from './controls/Toggle.ts';
export { ToggleGroup } from './controls/ToggleGroup.ts';
export { WebView } from './controls/WebView.ts';
export { Component } from './core/Component.ts';
export { DESIGN_HEIGHT, DESIGN_WIDTH, director } from './core/director.ts';
export { Emitter, type Listener } from './core/Emitter.ts';
export { type Ease, type EaseName, easing } from './core/easing.ts';
export { frame } from './core/frame.ts';
export { contains, intersects, type Point, type Rect, union } from './core/geometry.ts';
export { type ComponentType, type ConcreteComponent, Node } from './core/Node.ts';
export { setPace, standStill } from './core/pace.ts';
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
export { Arranger } from './lists/Arranger.ts';
export { Layout, type LayoutType, type Resize } from './lists/Layout.ts';
export { ListItem } from './lists/ListItem.ts';
export { PageIndicator } from './lists/PageIndicator.ts';
export { PageView } from './lists/PageView.ts';
export { ScrollView } from './lists/ScrollView.ts';
export { VirtualList } from './lists/VirtualList.ts';
export { escapeRichText } from './text/markup.ts';
export { Align } from './widgets/Align.ts';
export { Cover } from './widgets/Cover.ts';
export { Graphics } from './widgets/Graphics.ts';
export { Label } from './widgets/Label.ts';
export { Mask, type MaskShape } from './widgets/Mask.ts';
export { Painter } from './widgets/Painter.ts';
export { Particles, type Spray } from './widgets/Particles.ts';
export type { Picture } from './widgets/picture.ts';
export { RichText } from './widgets/RichText.ts';
export { type FillType, Sprite, type SpriteType } from './widgets/Sprite.ts';

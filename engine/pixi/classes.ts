import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import 'pixi.js/text';
import 'pixi.js/text-bitmap';
// Many operators forbid pages to make code from texts, as PixiJS otherwise does.
import 'pixi.js/unsafe-eval';

/** The PixiJS classes that nodes and widgets draw with. */
export {
  BitmapText,
  ColorMatrixFilter,
  Container,
  Graphics,
  ImageSource,
  NineSliceSprite,
  Rectangle,
  Sprite,
  Text,
  Texture,
  TilingSprite,
} from 'pixi.js';

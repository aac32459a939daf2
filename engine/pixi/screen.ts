import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import 'pixi.js/text';
import 'pixi.js/text-bitmap';
import {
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
  WebGLRenderer,
} from 'pixi.js';
import { display } from '../display.ts';

/** Draws the display objects of the running nodes on a canvas. */
export class Screen {
  readonly stage = new Container();

  private constructor(private readonly renderer: WebGLRenderer) {}

  static async open(canvas: HTMLCanvasElement): Promise<Screen> {
    display.pixi = {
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
    };
    display.canvas = canvas;
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      // Its present size: each new one costs a drawing buffer.
      width: canvas.width,
      height: canvas.height,
      antialias: true,
      backgroundAlpha: 0,
      powerPreference: 'high-performance',
      // Only what is imported above is needed; touches and keys are the engine's own.
      skipExtensionImports: true,
    });
    return new Screen(renderer);
  }

  /** Size of the canvas in page pixels, and how many device pixels each has. */
  resize(width: number, height: number, resolution: number): void {
    this.renderer.resize(width, height, resolution);
  }

  render(): void {
    this.renderer.render(this.stage);
  }
}

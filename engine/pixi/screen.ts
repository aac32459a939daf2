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
import type { Node } from '../core/Node.ts';
import { display } from '../display.ts';

/** Draws the display objects of the running nodes on a canvas. */
export class Screen {
  private readonly stage = new Container();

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
    // PixiJS draws all textures anew after a loss, but believes that some are still bound.
    canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
    return new Screen(renderer);
  }

  /** Shows this node and all below it. */
  show(root: Node): void {
    // Made anew, now that there is something to draw with.
    root._setRoot(false);
    root._setRoot(true);
    this.stage.addChild(root._display!);
  }

  /** Size of the canvas in page pixels, how many device pixels each has, and how many page pixels a design unit. */
  resize(width: number, height: number, resolution: number, scale: number): void {
    this.renderer.resize(width, height, resolution);
    this.stage.scale.set(scale);
    // The world's origin is the lower left corner.
    this.stage.y = height;
  }

  render(): void {
    this.renderer.render(this.stage);
  }
}

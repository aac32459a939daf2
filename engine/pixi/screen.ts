import { Container, WebGLRenderer } from 'pixi.js';
import type { Node } from '../core/Node.ts';
import { display } from '../display.ts';
import * as classes from './classes.ts';
import { Edges } from './Edges.ts';

/** Draws the display objects of the running nodes on a canvas. */
export class Screen {
  private readonly stage = new Container();

  /** Null where the browser draws in the older way, which would have to wait for them. */
  readonly edges: Edges | null;

  private constructor(private readonly renderer: WebGLRenderer) {
    const { gl } = renderer;
    this.edges = gl instanceof WebGL2RenderingContext ? new Edges(gl) : null;
  }

  static async open(canvas: HTMLCanvasElement): Promise<Screen> {
    display.pixi = classes;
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
      // Only what `classes.ts` imports is needed; touches and keys are the engine's own.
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

  /**
   * Size of the canvas in page pixels, how many device pixels each has, how many page pixels a design unit, and
   * how many units lie below the world's origin.
   */
  resize(width: number, height: number, resolution: number, scale: number, below = 0): void {
    this.renderer.resize(width, height, resolution);
    // The canvas has whole pixels, and the picture fills them to the last.
    const { screen } = this.renderer;
    this.stage.scale.set((scale * screen.width) / width, (scale * screen.height) / height);
    // The world's origin is the lower left corner.
    this.stage.y = screen.height - below * this.stage.scale.y;
  }

  render(): void {
    const outdated = display.outdated.splice(0);
    this.renderer.render(this.stage);
    for (const source of outdated) source.destroy();
  }
}

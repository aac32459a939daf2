import { Container, Sprite as PixiSprite, WebGLRenderer } from 'pixi.js';
import { assets, build, Component, director, type Element, frame, Label, Node } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { findPicture } from '#engine/assets/pictures';
import { Screen } from '#engine/pixi/screen';
import { textureOf } from '#engine/pixi/textures';
import { defineResources } from '../../assets/resources/index.ts';
import { median } from './tell.ts';

const MOVING = 500;
const ROUNDS = 40;
const FRAMES_A_ROUND = 60;
const SCALE = 1 / 16;
const PICTURE = 'Texture/ui/panel';

function time(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** Alternates the two, so that both meet the same machine. */
function compare(
  engine: () => void,
  bare: () => void,
  between = () => {},
  rounds = ROUNDS,
): { engine: number; bare: number; ratio: number } {
  const times = { engine: [] as number[], bare: [] as number[] };
  for (let i = 0; i < rounds + 5; i++) {
    const a = time(engine);
    const b = time(bare);
    between();
    if (i < 5) continue;
    times.engine.push(a);
    times.bare.push(b);
  }
  const result = { engine: median(times.engine), bare: median(times.bare) };
  return { ...result, ratio: result.engine / result.bare };
}

class Mover extends Component {
  phase = 0;
  protected override update(dt: number): void {
    this.phase += dt;
    this.node.setPosition(384 + Math.cos(this.phase) * 300, 700 + Math.sin(this.phase * 1.3) * 500);
    this.node.angle = this.phase * 90;
  }
}

/** Runs without uploads and drawing: where there is no graphics card, they would hide all else. */
function withoutDrawing<T>(run: () => T): T {
  const prototype = WebGL2RenderingContext.prototype;
  const { bufferSubData, drawElements } = prototype;
  Object.assign(prototype, { bufferSubData() {}, drawElements() {} });
  try {
    return run();
  } finally {
    Object.assign(prototype, { bufferSubData, drawElements });
  }
}

function movingNodes(screen: Screen, bareRenderer: WebGLRenderer) {
  const scene = new Node('Canvas');
  for (let i = 0; i < MOVING; i++) {
    scene.addChild(
      build({
        type: 'sprite',
        props: { picture: PICTURE, type: 'simple', width: 60, height: 60 },
        children: [{ type: Mover, props: { phase: i }, children: [] }],
      } as Element),
    );
  }
  director.launch('Bench', [scene]);
  const stage = new Container({ scale: SCALE });
  const texture = textureOf(findPicture(PICTURE)!);
  const bare = Array.from({ length: MOVING }, (_, phase) => {
    const sprite = stage.addChild(new PixiSprite({ texture, anchor: 0.5, scale: 0.3 }));
    return { sprite, phase };
  });
  return compare(
    () => {
      for (let i = 0; i < FRAMES_A_ROUND; i++) {
        frame.advance(1 / 60);
        screen.render();
      }
    },
    () => {
      for (let i = 0; i < FRAMES_A_ROUND; i++) {
        for (const item of bare) {
          item.phase += 1 / 60;
          item.sprite.position.set(384 + Math.cos(item.phase) * 300, 700 + Math.sin(item.phase * 1.3) * 500);
          item.sprite.rotation = (item.phase * Math.PI) / 2;
        }
        bareRenderer.render(stage);
      }
    },
  );
}

/** A popup of 60 nodes: rows of a cell with a picture on it. */
const rows: Element = {
  type: 'node',
  props: { name: 'Popup' },
  children: Array.from({ length: 19 }, (_, i) => ({
    type: 'node',
    props: { name: `Row${i}`, y: i * 40 },
    children: [1, 2].map((x) => ({
      type: 'sprite',
      props: { name: `Cell${x}`, picture: PICTURE, type: 'simple', x: x * 50, width: 60, height: 60 },
      children: [],
    })),
  })),
};

function buildingAndDestroying(screen: Screen, bareRenderer: WebGLRenderer) {
  const canvas = new Node('Canvas');
  director.launch('Bench', [canvas]);
  const texture = textureOf(findPicture(PICTURE)!);
  const stage = new Container();
  return compare(
    () => {
      for (let i = 0; i < 20; i++) {
        canvas.addChild(build(rows)).destroy();
        frame.flush();
      }
    },
    () => {
      for (let i = 0; i < 20; i++) {
        const root = stage.addChild(new Container({ label: 'Popup' }));
        for (let row = 0; row < 19; row++) {
          const line = root.addChild(new Container({ label: `Row${row}`, y: row * 40 }));
          for (const x of [1, 2]) {
            line.addChild(
              new PixiSprite({ texture, label: `Cell${x}`, x: x * 50, anchor: 0.5, width: 60, height: 60 }),
            );
          }
        }
        root.destroy({ children: true });
      }
    },
    () => {
      // Each has its changes taken in by a frame, as in play.
      screen.render();
      bareRenderer.render(stage);
    },
    200,
  );
}

/** Textures that live on the graphics card, counted where they are made and deleted. */
let textures = 0;
for (const [name, change] of [
  ['createTexture', 1],
  ['deleteTexture', -1],
] as const) {
  const own = WebGL2RenderingContext.prototype[name] as (...args: unknown[]) => unknown;
  Object.assign(WebGL2RenderingContext.prototype, {
    [name](this: WebGL2RenderingContext, ...args: unknown[]) {
      textures += change;
      return own.apply(this, args);
    },
  });
}

/** Opens and closes popups with texts of their own, a frame each; gives the textures that are left. */
async function popups(from: number, to: number): Promise<number> {
  const prefab = (await assets.load('Prefabs/Popup/Dialog', 'prefab'))!;
  const canvas = new Node('Canvas');
  director.launch('Bench', [canvas]);
  for (let i = from; i < to; i++) {
    const popup = canvas.addChild(prefab.instantiate());
    for (const label of popup.getComponentsInChildren(Label)) label.text = `第 ${i} 个 ${label.text}`;
    for (let frames = 0; frames < 2; frames++) {
      frame.advance(1 / 60);
      screen!.render();
    }
    popup.destroy();
    frame.advance(1 / 60);
    screen!.render();
    if (i % 50 === 0) await new Promise((resolve) => setTimeout(resolve));
  }
  return textures;
}

let screen: Screen | null = null;

async function run() {
  defineResources();
  const picture = await assets.load(PICTURE, 'spriteFrame');
  picture?.addRef();
  await fonts.loadAll();
  screen = await Screen.open(document.querySelector('canvas')!);
  screen.resize(48, 104, 1, SCALE);
  screen.show(director.world);
  const bare = new WebGLRenderer();
  await bare.init({ width: 48, height: 104, antialias: true, skipExtensionImports: true });
  return {
    moving: withoutDrawing(() => movingNodes(screen!, bare)),
    building: buildingAndDestroying(screen, bare),
  };
}

Object.assign(window, { result: run(), popups });

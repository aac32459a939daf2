import { assets } from '../assets/index.ts';
import { whileArriving } from '../assets/modules.ts';
import { attempt } from './attempt.ts';
import { Emitter } from './Emitter.ts';
import { frame } from './frame.ts';
import { Node } from './Node.ts';
import type { Margins } from './Place.ts';
import { stopAllTweens } from './tween.ts';

/** A scene's module: its nodes, and the assets it wants in memory before it is shown. */
export interface SceneSource {
  build(): Node[];
  needs: readonly string[];
}

type SceneLoader = () => Promise<SceneSource>;

/** Width that screens are designed for; the height follows the device. */
export const DESIGN_WIDTH = 768;
export const DESIGN_HEIGHT = 1663;

/**
 * Runs the scenes. Notices on `events`: "before-scene-launch" (name, scene node), "scene-launched" (name),
 * "resize", "hide" and "show" when the game gets out of sight and back, "key-down" (key).
 */
class Director {
  readonly events = new Emitter();
  /** Always running; holds the current scene, and above it the nodes kept across scenes. */
  readonly world = new Node('World');

  /** Of the area that notch, island and rounded corners leave free. */
  width = DESIGN_WIDTH;
  height = DESIGN_HEIGHT;
  /** How far the glass goes on beyond that area: pictures that end at its edge are drawn on. */
  beyond: Margins = { top: 0, bottom: 0 };

  private current: Node | null = null;
  /** What lies over the game, or has put it away. */
  private readonly covers = new Set<string>();
  private latest = 0;
  private readonly loaders = new Map<string, SceneLoader>();
  private readonly sources = new Map<string, Promise<SceneSource | null>>();
  /** Asked for in vain on the way to the next scene, which doesn't wait for them once more. */
  private readonly missing = new Set<string>();

  constructor() {
    this.world.setAnchor(0);
    this.world.setSize(this.width, this.height);
    this.world._setRoot(true);
  }

  /** The node that holds the running scene. */
  get scene(): Node | null {
    return this.current;
  }

  get sceneName(): string {
    return this.current?.name ?? '';
  }

  /** The root of the running scene's picture: as large as the visible area, its origin in the middle. */
  get canvas(): Node | null {
    return this.current?.getChildByName('Canvas') ?? null;
  }

  defineScene(name: string, loader: SceneLoader): void {
    this.loaders.set(name, loader);
    this.sources.delete(name);
  }

  /** Loads a scene's code and assets; false with a console line where that fails. */
  async preloadScene(name: string, onProgress?: (done: number, total: number) => void): Promise<boolean> {
    const source = await this.source(name);
    if (!source) return false;
    const total = source.needs.length + 1;
    let done = 1;
    const step = () => attempt(this, 'preloadScene', () => onProgress?.(done, total));
    step();
    await Promise.all(
      source.needs.map(async (path) => {
        const asset = assets.load(path);
        if (!this.missing.has(path) && !(await asset)) this.missing.add(path);
        done++;
        step();
      }),
    );
    return true;
  }

  /**
   * Shows the scene as soon as it is loaded. The latest request wins; one that was overtaken gives false, as does one
   * that fails: the present scene then stays.
   */
  async loadScene(name: string): Promise<boolean> {
    const request = ++this.latest;
    if (!(await this.preloadScene(name)) || request !== this.latest) return false;
    const source = (await this.source(name))!;
    let nodes: Node[];
    try {
      nodes = source.build();
    } catch (error) {
      console.error(`scene "${name}" can't be built`, error);
      return false;
    }
    this.launch(name, nodes, source.needs);
    return true;
  }

  /** Replaces the running scene at once. What the new one needs stays in memory as long as it runs. */
  launch(name: string, nodes: readonly Node[], needs: readonly string[] = []): void {
    this.latest++;
    this.missing.clear();
    const scene = new Node(name);
    scene.setAnchor(0);
    scene.setSize(this.width, this.height);
    scene.once('destroyed', assets.keep(needs));
    for (const node of nodes) scene.addChild(node);
    this.fitCanvas(scene);
    this.events.emit('before-scene-launch', name, scene);
    this.current?.destroy();
    frame.flush();
    this.current = scene;
    this.world.insertChild(scene, 0);
    assets.releaseUnused();
    this.events.emit('scene-launched', name);
  }

  /** Keeps a node, with what it runs, when the scene changes; it is drawn above the scene. */
  keep(node: Node): void {
    node.setParent(this.world, true);
  }

  resize(width: number, height: number, beyond: Margins = { top: 0, bottom: 0 }): void {
    const { top, bottom } = this.beyond;
    const isSame = width === this.width && height === this.height;
    if (isSame && beyond.top === top && beyond.bottom === bottom) return;
    this.beyond = beyond;
    this.width = width;
    this.height = height;
    this.world.setSize(width, height);
    if (this.current) {
      this.current.setSize(width, height);
      this.fitCanvas(this.current);
    }
    this.events.emit('resize');
  }

  /** Out of sight nothing goes on or is drawn until each reason is gone; requests are answered all the same. */
  hide(reason: string): void {
    const isFirst = !this.covers.size;
    this.covers.add(reason);
    frame.isHeld = true;
    if (isFirst) this.events.emit('hide');
  }

  show(reason: string): void {
    if (!this.covers.delete(reason) || this.covers.size) return;
    frame.isHeld = false;
    this.events.emit('show');
  }

  /** Ends everything: for tests, which share one director. */
  reset(): void {
    this.latest++;
    for (const reason of this.covers) this.show(reason);
    stopAllTweens();
    // What keeps a second tap away for a while is over as well.
    frame.time += 60;
    this.world.destroyAllChildren();
    frame.flush();
    this.current = null;
  }

  private source(name: string): Promise<SceneSource | null> {
    const known = this.sources.get(name);
    if (known) return known;
    const loader = this.loaders.get(name);
    if (!loader) {
      console.error(`no scene "${name}"`);
      return Promise.resolve(null);
    }
    const source = whileArriving(loader).catch((error) => {
      console.error(`scene "${name}" can't be loaded`, error);
      this.sources.delete(name);
      return null;
    });
    this.sources.set(name, source);
    return source;
  }

  private fitCanvas(scene: Node): void {
    const canvas = scene.getChildByName('Canvas');
    canvas?.setPosition(this.width / 2, this.height / 2).setSize(this.width, this.height);
  }
}

export const director = new Director();

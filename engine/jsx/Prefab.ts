import { Asset, assets } from '../assets/index.ts';
import { codeLoader, type Modules } from '../assets/modules.ts';
import type { Node } from '../core/Node.ts';
import { build } from './build.ts';
import type { Element } from './Element.ts';

/**
 * A screen, popup, cell or card, from which any number of copies is made. While somebody keeps it, all pictures and
 * figures that it names are in memory: no copy comes in pieces.
 */
export class Prefab extends Asset {
  private names: ReadonlySet<string> | null = null;
  private release = () => {};

  constructor(
    name: string,
    readonly element: Element,
  ) {
    super(name);
  }

  override addRef(): this {
    if (this.refCount === 0) {
      this.names ??= assetsIn(this.element);
      this.release = assets.keep(this.names);
    }
    return super.addRef();
  }

  override decRef(): this {
    if (this.refCount === 1) this.release();
    return super.decRef();
  }

  /** A new copy. It holds the prefab's assets as long as it lives. */
  instantiate(): Node {
    const node = build(this.element);
    this.addRef();
    node.once('destroyed', () => this.decRef());
    return node;
  }
}

declare module '../assets/assets.ts' {
  interface AssetKinds {
    prefab: Prefab;
  }
}

/** Makes prefabs loadable by path, from modules whose default export is an element. */
export function definePrefabs(modules: Modules, folder: string): void {
  assets.registerLoader(
    'prefab',
    codeLoader(modules, folder, async (path, element: Element) => {
      await Promise.all([...assetsIn(element)].map((needed) => assets.load(needed)));
      return new Prefab(path, element);
    }),
  );
}

/** Pictures and figures that an element names, so that nothing pops in after the screen stands. */
export function assetsIn(element: Element, found = new Set<string>()): Set<string> {
  for (const value of Object.values(element.props)) addAssets(value, found);
  for (const child of element.children) assetsIn(child, found);
  return found;
}

/** Also of lists and records, such as the kinds of animals that a view chooses from. */
function addAssets(value: unknown, found: Set<string>): void {
  if (typeof value === 'string') {
    if (/^(Texture|Figures)\//.test(value)) found.add(value);
  } else if (value instanceof Prefab) assetsIn(value.element, found);
  else if (Array.isArray(value) || (value && Object.getPrototypeOf(value) === Object.prototype))
    for (const item of Object.values(value)) addAssets(item, found);
}

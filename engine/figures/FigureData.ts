import { Asset, assets } from '../assets/index.ts';
import { codeLoader, type Modules } from '../assets/modules.ts';
import { findPicture, type PicturePath } from '../assets/pictures.ts';
import type { Animation, Part, Plan } from './format.ts';
import { Rig } from './Rig.ts';

/** A figure as any number of players show it. While one keeps it, all its pictures are in memory. */
export class FigureData extends Asset {
  readonly animations: ReadonlyMap<string, Animation>;
  /** Every picture that a part, a skin or an animation shows. */
  readonly pictures: readonly PicturePath[];

  constructor(
    name: string,
    readonly plan: Plan,
  ) {
    super(name);
    this.animations = new Map(Object.entries(plan.animations));
    this.pictures = [...new Set(picturesIn(plan))];
  }

  override addRef(): this {
    if (this.refCount === 0) for (const path of this.pictures) findPicture(path)?.addRef();
    return super.addRef();
  }

  override decRef(): this {
    if (this.refCount === 1) for (const path of this.pictures) findPicture(path)?.decRef();
    return super.decRef();
  }

  /** Its plan is code, which stays in memory anyway. */
  protected override unload(): void {}
}

function* picturesIn({ parts, skins = {}, animations }: Plan): Generator<PicturePath> {
  for (const part of Object.values<Part>(parts)) if (part.picture) yield part.picture;
  for (const skin of Object.values(skins))
    for (const look of Object.values(skin)) if (look?.picture) yield look.picture;
  for (const { moves } of Object.values(animations))
    for (const [, motions] of moves) for (const motion of motions) yield* motion.pictures ?? [];
}

declare module '../assets/assets.ts' {
  interface AssetKinds {
    figure: FigureData;
  }
}

/** Makes figures loadable by path, from modules whose default export is a `figure`. */
export function defineFigures(modules: Modules, folder: string): void {
  assets.registerLoader(
    'figure',
    codeLoader(modules, folder, async (path, plan: Plan) => {
      // Fails here, once, where a part hangs on nothing.
      new Rig(plan);
      const data = new FigureData(path, plan);
      await Promise.all(data.pictures.map((picture) => assets.load(picture, 'spriteFrame')));
      return data;
    }),
  );
}

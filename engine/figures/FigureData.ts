import { Asset, assets, type SpriteFrame } from '../assets/index.ts';
import { codeLoader, type Modules } from '../assets/modules.ts';
import { findPicture, type PicturePath } from '../assets/pictures.ts';
import { type Rect, transformRect, union } from '../core/geometry.ts';
import type { Animation, Part, Plan } from './format.ts';
import { type Limb, Rig } from './Rig.ts';

/** Milliseconds after which a figure begins even though pictures are missing; they appear when they come. */
const PATIENCE = 5000;

/** A figure as any number of players show it. While one keeps it, all its pictures are in memory. */
export class FigureData extends Asset {
  readonly animations: ReadonlyMap<string, Animation>;
  /** Every picture that a part, a skin or an animation shows. */
  readonly pictures: readonly PicturePath[];

  private readonly frames = new Map<string, SpriteFrame>();
  private forget: (() => void)[] = [];
  private outline: Rect | null = null;

  constructor(
    name: string,
    readonly plan: Plan,
    find: (path: PicturePath) => SpriteFrame | undefined = findPicture,
  ) {
    super(name);
    this.animations = new Map(Object.entries(plan.animations));
    this.pictures = [...new Set(picturesIn(plan))];
    for (const path of this.pictures) {
      const frame = find(path);
      if (frame) this.frames.set(path, frame);
    }
  }

  /** The box around all parts at rest, measured from the figure's origin. */
  get box(): Rect {
    if (!this.outline) {
      const rig = new Rig(this.plan);
      rig.pose([]);
      const boxes = rig.limbs.flatMap((limb) => this.boxOf(limb) ?? []);
      this.outline = boxes.length ? boxes.reduce(union) : { x: 0, y: 0, width: 0, height: 0 };
    }
    return this.outline;
  }

  picture(path: string): SpriteFrame | undefined {
    return this.frames.get(path);
  }

  override addRef(): this {
    if (this.refCount === 0) {
      const sheets = new Set([...this.frames.values()].flatMap((frame) => frame.addRef().texture ?? []));
      this.forget = [...sheets].map((sheet) => sheet.onChange(() => this.changed()));
    }
    return super.addRef();
  }

  override decRef(): this {
    if (this.refCount === 1) {
      for (const forget of this.forget.splice(0)) forget();
      for (const frame of this.frames.values()) frame.decRef();
    }
    return super.decRef();
  }

  /** Its plan stays in memory anyway. */
  protected override unload(): void {}

  private boxOf({ pose, part, matrix, opacity }: Limb): Rect | null {
    const frame = opacity > 0 && this.picture(pose.picture);
    if (!frame) return null;
    const { width, height } = frame;
    const { anchorX = 0.5, anchorY = 0.5 } = part;
    return transformRect(matrix, { x: -anchorX * width, y: -anchorY * height, width, height });
  }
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
      const pictures = data.pictures.map((picture) => assets.load(picture, 'spriteFrame'));
      await Promise.race([Promise.all(pictures), new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
      return data;
    }),
  );
}

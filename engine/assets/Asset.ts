import { Emitter } from '../core/Emitter.ts';

/** Assets whose last keeper gave them back; one that nobody ever kept stays loaded. */
const released = new Set<Asset>();

/**
 * Anything loaded, with a count of its keepers. Whoever shows or plays an asset keeps it with `addRef` and gives
 * it back with `decRef`; it is unloaded at a later scene change, and only while nobody keeps it.
 */
export class Asset {
  /** Path in the resources bundle, or the address it was loaded from. */
  name: string;
  /** False once the asset was unloaded. */
  isValid = true;

  private keepers = 0;
  private readonly notices = new Emitter();

  constructor(name = '') {
    this.name = name;
  }

  get refCount(): number {
    return this.keepers;
  }

  /** Whether its content is in memory right now. */
  get isLoaded(): boolean {
    return this.isValid;
  }

  addRef(): this {
    this.keepers += 1;
    released.delete(this);
    return this;
  }

  decRef(): this {
    if (this.keepers === 0) {
      console.error(`"${this.name}" was given back more often than taken`);
      return this;
    }
    this.keepers -= 1;
    if (this.keepers === 0 && this.isValid) released.add(this);
    return this;
  }

  /** Calls `fn` whenever the content changes, such as when a picture arrives, and when it is unloaded. */
  onChange(fn: () => void): () => void {
    this.notices.on('change', fn);
    return () => this.notices.off('change', fn);
  }

  destroy(): void {
    if (!this.isValid) return;
    this.isValid = false;
    released.delete(this);
    this.changed();
  }

  /** Frees memory after the last keeper left. Assets that can come back by themselves stay valid. */
  protected unload(): void {
    this.destroy();
  }

  protected changed(): void {
    this.notices.emit('change');
  }

  /** @internal */
  static _unloadReleased(): void {
    // Unloading one may release what it kept itself; a set hands those over in the same loop.
    for (const asset of released) {
      released.delete(asset);
      asset.unload();
    }
  }
}

/** A packaged or remote table; treat `json` as read-only, it is shared. */
export class JsonAsset extends Asset {
  constructor(
    name: string,
    readonly json: unknown,
  ) {
    super(name);
  }
}

export class TextAsset extends Asset {
  constructor(
    name: string,
    readonly text: string,
  ) {
    super(name);
  }
}

/** A sound; the sound player knows what belongs to a path. Its name is the last part of the path. */
export class AudioClip extends Asset {
  constructor(
    /** In the resources bundle, or the address it was loaded from. */
    readonly path: string,
    /** The encoded sound, when it was loaded from an address. */
    readonly bytes: ArrayBuffer | null = null,
  ) {
    super(path.slice(path.lastIndexOf('/') + 1));
  }
}

/** A decoded picture. */
export class ImageAsset extends Asset {
  constructor(
    name: string,
    readonly source: ImageBitmap | HTMLImageElement | HTMLCanvasElement,
  ) {
    super(name);
  }

  get width(): number {
    return this.source.width;
  }

  get height(): number {
    return this.source.height;
  }

  override destroy(): void {
    if (this.isValid && 'close' in this.source) this.source.close();
    super.destroy();
  }
}

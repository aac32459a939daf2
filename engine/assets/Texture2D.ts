import { Asset, type ImageAsset } from './Asset.ts';

/** Pixels on the graphics card. It may be empty first and take its image later. */
export class Texture2D extends Asset {
  private picture: ImageAsset | null = null;

  constructor(
    name = '',
    private readonly size = { width: 0, height: 0 },
  ) {
    super(name);
  }

  get width(): number {
    return this.image?.width ?? this.size.width;
  }

  get height(): number {
    return this.image?.height ?? this.size.height;
  }

  /** None before the image arrived and after it was unloaded. */
  get image(): ImageAsset | null {
    return this.picture?.isValid ? this.picture : null;
  }

  set image(image: ImageAsset | null) {
    if (image === this.picture) return;
    image?.addRef();
    this.picture?.decRef();
    this.picture = image;
    this.changed();
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.picture?.decRef();
    this.picture = null;
    super.destroy();
  }
}

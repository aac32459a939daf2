import { Asset, Component } from '#engine';

/** Keeps assets, such as pictures made at run time, for as long as its node lives. */
export class ResMate extends Component {
  private readonly _assets: Asset[] = [];

  /** Skips what is no asset, was unloaded or is kept already. */
  addAssets(...assets: unknown[]): void {
    // A node that never came on screen has no `onDestroy`, yet what it keeps must be given back.
    if (!this._assets.length) this.node.once('destroyed', this.letGo, this);
    for (const asset of assets) {
      if (!(asset instanceof Asset) || !asset.isValid || this._assets.includes(asset)) continue;
      this._assets.push(asset.addRef());
    }
  }

  private letGo(): void {
    for (const asset of this._assets.splice(0)) if (asset.isValid) asset.decRef();
  }
}

import { platform } from '../data/platform.ts';
import { services } from '../data/services.ts';

let nativeBuild = 0;

export class Const {
  /** Number of the scripts and assets that this build carries; a higher one on the patch server is fetched. */
  static readonly PATCHING_VERSION = 1589;

  /** The native build number, asked of the host until it gives one. */
  static get BUILD_VERSION(): number {
    if (platform.kind !== 'native') return 1;
    if (platform.os === 'android' && nativeBuild <= 0) nativeBuild = services.nativeVersionCode();
    return nativeBuild;
  }
}

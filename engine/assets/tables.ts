import { JsonAsset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';

const ROOT = '/assets/resources/';
const files = import.meta.glob<unknown>(['/assets/resources/Bin/**/*.json', '/assets/resources/*.json'], {
  import: 'default',
});
const fileOf = (path: string) => `${ROOT}${path}.json`;

/** The packaged tables: those below "Bin", and the root's own. */
export const tableLoader: AssetLoader<JsonAsset> = {
  has: (path) => Object.hasOwn(files, fileOf(path)),
  load: async (path) => new JsonAsset(path, await files[fileOf(path)]!()),
  paths: () => Object.keys(files).map((file) => file.slice(ROOT.length, -'.json'.length)),
};

import { tables } from 'virtual:tables';
import { JsonAsset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';

/** The packaged tables. */
export const tableLoader: AssetLoader<JsonAsset> = {
  has: (path) => Object.hasOwn(tables, path),
  load: async (path) => new JsonAsset(path, (await tables[path]!()).default),
  paths: () => Object.keys(tables),
};

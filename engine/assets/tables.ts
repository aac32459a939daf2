import { tables } from 'virtual:tables';
import { JsonAsset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';
import { fetchCode } from './modules.ts';

/** The packaged tables. */
export const tableLoader: AssetLoader<JsonAsset> = {
  has: (path) => Object.hasOwn(tables, path),
  load: async (path) => new JsonAsset(path, (await fetchCode(tables[path]!)).default),
  paths: () => Object.keys(tables),
};

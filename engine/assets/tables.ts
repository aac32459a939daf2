/*
 * Offers the packaged tables as JSON assets, importing one when it is asked for and holding it in
 * `arriving` meanwhile.
 */
import { tables } from 'virtual:tables';
import { JsonAsset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';
import { whileArriving } from './modules.ts';

/** The packaged tables. */
export const tableLoader: AssetLoader<JsonAsset> = {
  has: (path) => Object.hasOwn(tables, path),
  // A path that `has` refuses makes this reject.
  load: async (path) => new JsonAsset(path, (await whileArriving(tables[path]!)).default),
  paths: () => Object.keys(tables),
};

import type { Asset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';

/** Source files by name, as `import.meta.glob` gives them: what loads each, or what is there already. */
export type Modules = Record<string, unknown>;

export const loadModule = async <T>(module: unknown): Promise<T> =>
  typeof module === 'function' ? module() : (module as T);

/** Code and pictures on their way: a phone has them by then, and a test's clock waits for them. */
export const arriving = new Set<Promise<unknown>>();

export function whileArriving<T>(load: () => Promise<T>): Promise<T> {
  const code = load();
  const arrived = () => arriving.delete(code);
  arriving.add(code);
  code.then(arrived, arrived);
  return code;
}

/** Loads assets that are written as code: each the default export of a file, by its path below `folder`. */
export function codeLoader<T extends Asset, Content>(
  modules: Modules,
  folder: string,
  make: (path: string, content: Content) => Promise<T>,
): AssetLoader<T> {
  const byPath = new Map(
    Object.entries(modules).map(([file, module]) => [
      file.replace(folder, '').replace(/\.tsx?$/, ''),
      module,
    ]),
  );
  return {
    has: (path) => byPath.has(path),
    paths: () => byPath.keys(),
    load: async (path) => {
      const module = await whileArriving(() => loadModule<{ default: Content }>(byPath.get(path)));
      return make(path, module.default);
    },
  };
}

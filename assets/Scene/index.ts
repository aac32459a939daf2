import { director, type Element } from '#engine';
import { loadModule } from '#engine/assets/modules';
import { sceneOf } from './sceneOf.ts';

/** Those of every start come with the program. */
const modules = {
  ...import.meta.glob('./*.tsx'),
  ...import.meta.glob('./{AppStart,LoginScene,NewMainScene}.tsx', { eager: true }),
};

/** Makes the scenes of this folder loadable by their names. */
export function defineScenes(): void {
  for (const [file, module] of Object.entries(modules)) {
    const name = file.slice('./'.length, -'.tsx'.length);
    director.defineScene(name, async () => sceneOf((await loadModule<{ default: Element }>(module)).default));
  }
}

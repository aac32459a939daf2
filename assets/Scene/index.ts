import { director, type Element } from '#engine';
import { sceneOf } from './sceneOf.ts';

const modules = import.meta.glob<{ default: Element }>('./*.tsx');

/** Makes the scenes of this folder loadable by their names. */
export function defineScenes(): void {
  for (const [file, load] of Object.entries(modules)) {
    const name = file.slice('./'.length, -'.tsx'.length);
    director.defineScene(name, async () => sceneOf((await load()).default));
  }
}

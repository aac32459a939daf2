/*
 * Renders each recipe it receives and answers under the same id, moving the buffers instead of
 * copying them.
 */
import type { Recipe } from './recipe.ts';
import { render } from './render.ts';

self.onmessage = ({ data }: MessageEvent<{ id: number; recipe: Recipe }>) => {
  const samples = render(data.recipe);
  self.postMessage({ id: data.id, samples }, { transfer: samples.map((channel) => channel.buffer) });
};

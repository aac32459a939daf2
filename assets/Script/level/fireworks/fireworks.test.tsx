/*
 * Plays celebrations on a simulated stage and looks at the firework nodes on the canvas while its
 * time is moved on by hand. The prefabs are loaded once beforehand, and rockets are recognised by
 * their node names.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { assets, director, type Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { Run } from '../../question/frame/Run.ts';
import { celebrateWithFireworks } from './celebrateWithFireworks.ts';

const kinds = [1, 2, 3].map((kind) => `FireworkKind${kind}`);

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  defineResources();
  await Promise.all(kinds.map((kind) => assets.load(`Prefabs/Firework/${kind}`)));
});
afterEach(() => vi.restoreAllMocks());

const flying = () => director.canvas!.children.filter((node) => kinds.includes(node.name));

it.each([
  [0, []],
  [2, [1]],
  [3, [2]],
  [5, [3]],
])('a combo of %i fires these kinds', async (combo, expected) => {
  // At 0.2 seconds a rocket is still in its half-second flight; after 3 more it must have removed
  // itself.
  const stage = new Stage();
  void celebrateWithFireworks(new Run(stage.canvas), { x: 100, y: 300 }, combo);
  await stage.advance(0.2);
  expect(flying().map((node) => node.name)).toEqual(expected.map((kind) => `FireworkKind${kind}`));
  await stage.advance(3);
  expect(flying()).toEqual([]);
});

it('a long combo adds fireworks to the left and to the right by turns', async () => {
  const stage = new Stage();
  void celebrateWithFireworks(new Run(stage.canvas), { x: 100, y: 300 }, 10);
  const seen = new Set<Node>();
  const places: number[] = [];
  await stage.until(() => {
    for (const node of flying()) seen.add(node);
    // A combo of 10 fires one in the middle and 10 - 5 = 5 more. The set also remembers rockets
    // already gone.
    return seen.size === 6;
  });
  await stage.advance(0.6);
  for (const node of [...seen].slice(1)) places.push(Math.sign(node.x));
  // The first side is random; after that only the other side is left to choose.
  const first = places[0]!;
  expect(places).toEqual([first, -first, first, -first, first]);
});

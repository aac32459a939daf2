import { Prefab } from '#engine';

/**
 * Kinds of things that questions set out in rows, drawn a little smaller than their place so that they stand apart.
 * The first three are named in questions: jellyfish, shells, fish.
 */
export const littlePictures = (
  ['jellyfish', 'shell', 'fish', 'chick', 'ladybird', 'frog', 'butterfly', 'penguin'] as const
).map(
  (name) =>
    new Prefab(
      name,
      <sprite name={name} picture={`Texture/animals/${name}`} width={60} height={60} scale={0.86} />,
    ),
);

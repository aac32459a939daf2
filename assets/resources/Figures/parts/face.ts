import type { Look, Part } from '#engine/figures/art';
import places from '../../Texture/mascot/parts.json' with { type: 'json' };

/** Height of the middle of the mascot's face above its feet. */
const MIDDLE = 100;

const at = (name: 'eye' | 'cheek' | 'mouth', side: 1 | -1 = 1) => ({
  in: 'face' as const,
  picture: `Texture/mascot/${name}` as const,
  x: places[name].x * side,
  y: places[name].y - MIDDLE,
});

/**
 * The mascot's face for others too, so that all are of one family: they hang on a part "face" of any place and size,
 * and do what `blink` and `wear` of the mascot tell them.
 */
export const faceParts = {
  cheekLeft: at('cheek'),
  cheekRight: at('cheek', -1),
  mouth: at('mouth'),
  eyeLeft: at('eye'),
  eyeRight: at('eye', -1),
} as const satisfies Record<string, Part<string>>;

type Feature = keyof typeof faceParts;

/** For figures that have a face in some skins only. */
export const bareFace = Object.fromEntries(
  Object.entries(faceParts).map(([name, { picture: _, ...part }]) => [name, part]),
) as Record<Feature, Omit<(typeof faceParts)[Feature], 'picture'>>;

export const faceLook = Object.fromEntries(
  Object.entries(faceParts).map(([name, { picture }]) => [name, { picture }]),
) as Record<Feature, Look>;

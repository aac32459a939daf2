import type { PicturePath } from '#engine/assets/pictures';

/** What there is to count in a battle's question, by the character that stands for it. */
export const battleThings = {
  '⭐': 'Texture/nature/star',
  '⚽': 'Texture/football/ball',
  '⛄': 'Texture/nature/snowman',
  '⛵': 'Texture/vehicles/sailboat',
} as const satisfies Record<string, PicturePath>;

export const isBattleThing = (text: string): text is keyof typeof battleThings => text in battleThings;

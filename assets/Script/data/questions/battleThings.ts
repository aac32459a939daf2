import type { PicturePath } from '#engine/assets/pictures';

/** In these folders things fill their pictures. */
type Thing = Extract<PicturePath, `Texture/${'nature' | 'toys' | 'vehicles'}/${string}`>;

/** What there is to count in a battle's question, by the character that stands for it. */
export const battleThings = {
  '⭐': 'Texture/nature/star',
  '⚽': 'Texture/toys/football',
  '⛄': 'Texture/nature/snowman',
  '⛵': 'Texture/vehicles/sailboat',
} as const satisfies Record<string, Thing>;

export const isBattleThing = (text: string): text is keyof typeof battleThings => text in battleThings;

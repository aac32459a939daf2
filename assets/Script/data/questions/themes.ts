import type { Theme } from './QuestionType.ts';

/** The picture behind a themed level. */
export const themeBackgrounds: Readonly<Record<Theme, string>> = {
  fireworks: 'Texture/backdrop/sky-dusk',
  visitor: 'Texture/backdrop/sky-dusk',
  restaurant: 'Texture/backdrop/sky',
  farm: 'Texture/backdrop/sky',
  garden: 'Texture/backdrop/sky',
  tree: 'Texture/backdrop/sky',
  circuit: 'Texture/backdrop/sky',
  meadow: 'Texture/backdrop/sky',
  burrows: 'Texture/backdrop/sky',
  abacus: 'Texture/backdrop/sky',
};

/** Here the hills stay; other scenes have no room for them. */
export const themesWithHills: ReadonlySet<Theme> = new Set<Theme>(['fireworks', 'visitor']);

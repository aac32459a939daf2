import { defineFigures, definePrefabs } from '#engine';

/** Makes everything in this folder loadable by its path. */
export function defineResources(): void {
  defineFigures(import.meta.glob(['./Figures/**/*.ts', '!./Figures/parts/**', '!./**/*.test.ts']), './');
  definePrefabs(
    import.meta.glob(['./{Prefabs,NewbieGuide}/**/*.tsx', '!./Prefabs/pieces/**', '!./**/*.test.tsx']),
    './',
  );
}

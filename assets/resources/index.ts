import { defineFigures, definePrefabs } from '#engine';

/** Makes everything in this folder loadable by its path. What every start shows comes with the program. */
export function defineResources(): void {
  defineFigures(
    {
      ...import.meta.glob(['./Figures/**/*.ts', '!./Figures/parts/**', '!./**/*.test.ts']),
      ...import.meta.glob('./Figures/{finger,levelPlate,mascot,travelCursor,treasureBox}.ts', {
        eager: true,
      }),
    },
    './',
  );
  definePrefabs(
    {
      ...import.meta.glob(['./{Prefabs,NewbieGuide}/**/*.tsx', '!./Prefabs/pieces/**', '!./**/*.test.tsx']),
      ...import.meta.glob('./Prefabs/{PageHome,TopicViews/FormulaElement}/**/*.tsx', { eager: true }),
      ...import.meta.glob('./Prefabs/{CloudLoading,LoadingView,Toast,TravelCursor}.tsx', { eager: true }),
      ...import.meta.glob('./Prefabs/{Page/PageHomeNew,Popup/Dialog,Popup/NetworkPopup}.tsx', {
        eager: true,
      }),
    },
    './',
  );
}

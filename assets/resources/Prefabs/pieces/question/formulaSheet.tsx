import { Align, Prefab, ref } from '#engine';
import { FormulaSheet } from '#script/question/frame/cells/FormulaSheet';
import { GROUND } from '../scenes/scene.tsx';
import { BlankCell, INK } from './cells.tsx';

/** What a sheet lays into its row. */
export const sheetCells = {
  row: ref('Row'),
  pbNumber: new Prefab('Number', <label size={92} color={INK.given} />),
  pbSign: new Prefab('Sign', <label size={84} color={INK.sign} />),
  pbAnswerbox: new Prefab('Answer', <BlankCell width={136} />),
};

/** What a scene asks, below the bean. `gap` lies between its parts. */
export function Sheet({ height, gap = 10 }: { height: number; gap?: number }) {
  return (
    <sprite name="Sheet" picture="Texture/ui/panel" width={716} height={height}>
      <FormulaSheet {...sheetCells} />
      <Align centerX={0} top={GROUND + 20} />
      <layout name="Row" type="row" resize="container" spacingX={gap} y={6} />
    </sprite>
  );
}

import { Align, Prefab, ref } from '#engine';
import { FormulaSheet } from '#script/question/frame/cells/FormulaSheet';
import { BlankCell, INK } from './cells.tsx';
import { GROUND } from './scene.tsx';

const number = new Prefab('Number', <label size={92} color={INK.given} />);
const sign = new Prefab('Sign', <label size={84} color={INK.sign} />);
const answer = new Prefab('Answer', <BlankCell width={136} />);

/** What a scene asks, below the bean. `gap` lies between its parts. */
export function Sheet({ height, gap = 10 }: { height: number; gap?: number }) {
  return (
    <sprite name="Sheet" picture="Texture/ui/panel" width={716} height={height}>
      <FormulaSheet row={ref('Row')} pbNumber={number} pbSign={sign} pbAnswerbox={answer} />
      <Align centerX={0} top={GROUND + 20} />
      <layout name="Row" type="row" resize="container" spacingX={gap} y={6} />
    </sprite>
  );
}

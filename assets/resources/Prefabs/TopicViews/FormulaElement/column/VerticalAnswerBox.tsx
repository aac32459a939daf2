import { BlankCell } from '../../../pieces/cells.tsx';
import { PLACE } from '../../../pieces/formula.tsx';

export default <BlankCell name="VerticalAnswerBox" {...PLACE} />;

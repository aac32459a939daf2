import { BlankCell } from '../../../pieces/cells.tsx';
import { SMALL_PLACE } from '../../../pieces/formula.tsx';

export default <BlankCell name="DivisionVerticalAnswerBox" {...SMALL_PLACE} />;

import { BlankCell } from '../../../pieces/question/cells.tsx';
import { SMALL_PLACE } from '../../../pieces/question/formula.tsx';

export default <BlankCell name="DivisionVerticalAnswerBox" {...SMALL_PLACE} />;

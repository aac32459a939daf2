import { BlankCell } from '../../../pieces/question/cells.tsx';
import { PLACE } from '../../../pieces/question/formula.tsx';

export default <BlankCell name="VerticalAnswerBox" {...PLACE} />;

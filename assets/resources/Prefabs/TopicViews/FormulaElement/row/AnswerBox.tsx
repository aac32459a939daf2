import { BlankCell } from '../../../pieces/question/cells.tsx';
import { ROW } from '../../../pieces/question/formula.tsx';

export default <BlankCell name="AnswerBox" height={ROW} />;

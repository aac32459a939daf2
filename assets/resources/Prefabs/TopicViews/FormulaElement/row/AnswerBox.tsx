import { BlankCell } from '../../../pieces/cells.tsx';
import { ROW } from '../../../pieces/formula.tsx';

export default <BlankCell name="AnswerBox" height={ROW} />;

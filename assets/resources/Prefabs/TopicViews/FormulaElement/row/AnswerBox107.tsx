import { BlankCell } from '../../../pieces/question/cells.tsx';

export default <BlankCell name="AnswerBox107" />;

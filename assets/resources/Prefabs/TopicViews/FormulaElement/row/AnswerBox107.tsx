import { BlankCell } from '../../../pieces/cells.tsx';

export default <BlankCell name="AnswerBox107" />;

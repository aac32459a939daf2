import { DivisionLine } from '../../../pieces/question/formula.tsx';

export default <DivisionLine name="DivisionVerticalDivisionLine2" />;

import { DivisionLine } from '../../../pieces/formula.tsx';

export default <DivisionLine name="DivisionVerticalDivisionLine" />;

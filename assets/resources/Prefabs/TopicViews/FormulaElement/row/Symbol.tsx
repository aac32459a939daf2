import { INK } from '../../../pieces/question/cells.tsx';
import { TextElement } from '../../../pieces/question/formula.tsx';

export default <TextElement name="Symbol" color={INK.sign} y={6} />;

import { INK } from '../../../pieces/cells.tsx';
import { TextElement } from '../../../pieces/formula.tsx';

export default <TextElement name="Symbol" color={INK.sign} y={6} />;

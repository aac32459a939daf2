import { INK } from '../../../pieces/question/cells.tsx';
import { PlaceElement } from '../../../pieces/question/formula.tsx';

export default <PlaceElement name="VerticalSymbol" size={104} color={INK.sign} y={10} />;

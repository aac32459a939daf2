import { INK } from '../../../pieces/cells.tsx';
import { PlaceElement } from '../../../pieces/formula.tsx';

export default <PlaceElement name="VerticalSymbol" size={104} color={INK.sign} y={10} />;

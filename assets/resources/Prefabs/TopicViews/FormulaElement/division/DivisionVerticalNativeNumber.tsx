import { PlaceElement, SMALL_PLACE } from '../../../pieces/formula.tsx';

export default <PlaceElement name="DivisionVerticalNativeNumber" size={78} {...SMALL_PLACE} />;

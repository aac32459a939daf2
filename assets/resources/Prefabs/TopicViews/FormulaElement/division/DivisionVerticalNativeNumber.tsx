import { PlaceElement, SMALL_PLACE } from '../../../pieces/question/formula.tsx';

export default <PlaceElement name="DivisionVerticalNativeNumber" size={78} {...SMALL_PLACE} />;

import { PlaceRow, SMALL_PLACE } from '../../../pieces/question/formula.tsx';

export default <PlaceRow name="DivisionVerticalSimpleLine" height={SMALL_PLACE.height} />;

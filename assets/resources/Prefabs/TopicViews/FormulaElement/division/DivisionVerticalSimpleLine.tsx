import { PlaceRow, SMALL_PLACE } from '../../../pieces/formula.tsx';

export default <PlaceRow name="DivisionVerticalSimpleLine" height={SMALL_PLACE.height} />;

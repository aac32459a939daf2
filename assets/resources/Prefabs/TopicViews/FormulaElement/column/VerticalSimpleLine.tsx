import { PLACE, PlaceRow } from '../../../pieces/formula.tsx';

export default <PlaceRow name="VerticalSimpleLine" height={PLACE.height} />;

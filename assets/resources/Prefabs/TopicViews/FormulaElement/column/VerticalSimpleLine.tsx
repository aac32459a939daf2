import { PLACE, PlaceRow } from '../../../pieces/question/formula.tsx';

export default <PlaceRow name="VerticalSimpleLine" height={PLACE.height} />;

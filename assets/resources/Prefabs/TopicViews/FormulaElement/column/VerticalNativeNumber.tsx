import { PlaceElement } from '../../../pieces/formula.tsx';

export default <PlaceElement name="VerticalNativeNumber" size={104} />;

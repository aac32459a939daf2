import { PlaceElement } from '../../../pieces/question/formula.tsx';

export default <PlaceElement name="VerticalNativeNumber" size={104} />;

import { TextElement } from '../../../pieces/formula.tsx';

export default <TextElement name="NativeNumber" />;

import { TextElement } from '../../../pieces/question/formula.tsx';

export default <TextElement name="NativeNumber" />;

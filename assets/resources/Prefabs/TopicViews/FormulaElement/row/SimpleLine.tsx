import { ROW } from '../../../pieces/question/formula.tsx';

export default <layout name="SimpleLine" type="row" resize="container" spacingX={8} height={ROW} useScale />;

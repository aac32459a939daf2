import { Type_30 } from '#script/question/views/basic/arrays/Type_30';
import { Equations, rowAndPictures } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_30" hasPictures>
    <Type_30 {...rowAndPictures} />
  </Equations>
);

import { Type_32 } from '#script/question/views/basic/arrays/Type_32';
import { Equations, rowAndPictures } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_32" hasPictures>
    <Type_32 {...rowAndPictures} />
  </Equations>
);

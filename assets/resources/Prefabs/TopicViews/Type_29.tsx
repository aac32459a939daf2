import { Type_29 } from '#script/question/views/basic/arrays/Type_29';
import { Equations, rowAndPictures } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_29" hasPictures>
    <Type_29 {...rowAndPictures} />
  </Equations>
);

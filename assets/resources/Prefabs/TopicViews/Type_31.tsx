import { Type_31 } from '#script/question/views/basic/arrays/Type_31';
import { Equations, rowAndPictures } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_31" hasPictures>
    <Type_31 {...rowAndPictures} />
  </Equations>
);

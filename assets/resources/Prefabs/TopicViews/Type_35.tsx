import { Type_35 } from '#script/question/views/basic/arrays/Type_35';
import { Equations, oneRow } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_35">
    <Type_35 {...oneRow} />
  </Equations>
);

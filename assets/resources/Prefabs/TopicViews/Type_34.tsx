import { Type_34 } from '#script/question/views/basic/arrays/Type_34';
import { Equations, oneRow } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_34">
    <Type_34 {...oneRow} />
  </Equations>
);

import { Type_38 } from '#script/question/views/basic/arrays/Type_38';
import { Equations, twoRows } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_38" rows={['currentTopic', 'currentTopic_perform']}>
    <Type_38 {...twoRows} />
  </Equations>
);

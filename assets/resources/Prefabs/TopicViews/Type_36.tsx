import { Type_36 } from '#script/question/views/basic/arrays/Type_36';
import { Equations, twoRows } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_36" rows={['currentTopic', 'currentTopic_perform']}>
    <Type_36 {...twoRows} />
  </Equations>
);

import { Type_37 } from '#script/question/views/basic/arrays/Type_37';
import { Equations, twoRows } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_37" rows={['currentTopic', 'currentTopic_perform']}>
    <Type_37 {...twoRows} />
  </Equations>
);

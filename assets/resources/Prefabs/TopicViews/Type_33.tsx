import { Type_33 } from '#script/question/views/basic/arrays/Type_33';
import { rowCells } from '../pieces/level/frame.tsx';
import { Equations, pictureArea, rowIn } from '../pieces/question/equations.tsx';

export default (
  <Equations name="Type_33" hasPictures rows={['currentTopic_top', 'currentTopic_bottom']}>
    <Type_33
      currentTopicTop_node={rowIn('currentTopic_top')}
      currentTopicBottom_node={rowIn('currentTopic_bottom')}
      performView_node={pictureArea}
      {...rowCells}
    />
  </Equations>
);

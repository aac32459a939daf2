import { Type_33 } from '#script/question/views/basic/arrays/Type_33';
import { Equations, pictureArea, rowIn } from '../pieces/equations.tsx';
import { rowCells } from '../pieces/frame.tsx';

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

import { TopicViewPictureResolveNumResolve } from '#script/question/views/basic/circles/TopicViewPictureResolveNumResolve';
import { Question } from '../pieces/level/frame.tsx';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/question/circles.tsx';

export default (
  <Question name="TopicView_pictureMerge_numResolve" height={620}>
    <TopicViewPictureResolveNumResolve {...picturesAndCircles} rows={[2, 2, 1]} />
    <PicturesAndCircles picturesMerge={true} numbersMerge={false} />
  </Question>
);

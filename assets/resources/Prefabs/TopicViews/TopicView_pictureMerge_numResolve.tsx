import { TopicViewPictureResolveNumResolve } from '#script/question/views/basic/circles/TopicViewPictureResolveNumResolve';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/circles.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_pictureMerge_numResolve" height={620}>
    <TopicViewPictureResolveNumResolve {...picturesAndCircles} rows={[2, 2, 1]} />
    <PicturesAndCircles picturesMerge={true} numbersMerge={false} />
  </Question>
);

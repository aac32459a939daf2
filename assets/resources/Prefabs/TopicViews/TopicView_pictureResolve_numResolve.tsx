import { TopicViewPictureResolveNumResolve } from '#script/question/views/basic/circles/TopicViewPictureResolveNumResolve';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/circles.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_pictureResolve_numResolve" height={620}>
    <TopicViewPictureResolveNumResolve {...picturesAndCircles} rows={[1, 2, 2]} />
    <PicturesAndCircles picturesMerge={false} numbersMerge={false} />
  </Question>
);

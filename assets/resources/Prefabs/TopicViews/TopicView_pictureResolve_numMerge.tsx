import { TopicViewPictureResolveNumMerge } from '#script/question/views/basic/circles/TopicViewPictureResolveNumMerge';
import { Question } from '../pieces/level/frame.tsx';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/question/circles.tsx';

export default (
  <Question name="TopicView_pictureResolve_numMerge" height={620}>
    <TopicViewPictureResolveNumMerge {...picturesAndCircles} rows={[1, 2, 2]} />
    <PicturesAndCircles picturesMerge={false} numbersMerge={true} />
  </Question>
);

import { TopicViewPictureResolveNumMerge } from '#script/question/views/basic/circles/TopicViewPictureResolveNumMerge';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/circles.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_pictureResolve_numMerge" height={620}>
    <TopicViewPictureResolveNumMerge {...picturesAndCircles} rows={[1, 2, 2]} />
    <PicturesAndCircles picturesMerge={false} numbersMerge={true} />
  </Question>
);

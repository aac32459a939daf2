import { TopicViewPictureResolveNumMerge } from '#script/question/views/basic/circles/TopicViewPictureResolveNumMerge';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/circles.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_pictureMerge_numMerge" height={620}>
    <TopicViewPictureResolveNumMerge {...picturesAndCircles} rows={[2, 2, 1]} />
    <PicturesAndCircles picturesMerge={true} numbersMerge={true} />
  </Question>
);

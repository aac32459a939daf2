import { TopicViewPictureResolveNumMerge } from '#script/question/views/basic/circles/TopicViewPictureResolveNumMerge';
import { Question } from '../pieces/level/frame.tsx';
import { PicturesAndCircles, picturesAndCircles } from '../pieces/question/circles.tsx';

export default (
  <Question name="TopicView_pictureMerge_numMerge" height={620}>
    <TopicViewPictureResolveNumMerge {...picturesAndCircles} rows={[2, 2, 1]} />
    <PicturesAndCircles picturesMerge={true} numbersMerge={true} />
  </Question>
);

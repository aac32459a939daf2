import { PosterBlock, RankList } from '../../../assets/resources/Prefabs/pieces/birdRescue/rescue.tsx';
import { low, over, tablet } from '../over.tsx';

const rows = [
  { place: 1, user: '3******8', score: '556' },
  { place: 2, user: '7******2', score: '548' },
  { place: 3, user: '5******1', score: '541' },
  { place: 4, user: '2******6', score: '530', own: true },
  { place: 5, user: '9******4', score: '522' },
];

export default over(
  <>
    <PosterBlock fee dates="活动时间：2026.05.01—2026.05.31" y={316} />
    <RankList rows={rows} height={low ? 506 : 640} y={low ? -364 : -431} />
  </>,
  { fit: 0.735, y: tablet ? -38 : low ? -56 : 20 },
);

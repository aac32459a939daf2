import {
  BottomList,
  RankItem,
  RankList,
  ScoreBlock,
} from '../../../assets/resources/Prefabs/pieces/birdRescue/rescue.tsx';
import { low, over, tablet } from '../over.tsx';

const rows = [
  { place: 3, user: '5******1', score: '541' },
  { place: 4, user: '2******6', score: '530' },
  { place: 5, user: '9******4', score: '522' },
  { place: 6, user: '4******7', score: '517' },
];

/** The child's row on its way up. */
export default over(
  <>
    <ScoreBlock score="535" birds="得救小鸟:   28只" time="使用时间:   105秒" y={390} />
    <RankList rows={rows} height={low ? 506 : 640} y={low ? -103 : -170}>
      <RankItem place={9} user="1******3" score="535" own y={low ? 4 : 70} scale={1.04} />
    </RankList>
    <BottomList y={low ? -440 : -590} />
  </>,
  { fit: 0.74, y: tablet ? -84 : low ? -130 : -50 },
);

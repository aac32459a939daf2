import { BadgeDetail } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { over } from '../over.tsx';

export default over(
  <BadgeDetail
    won
    picture="13"
    order="2"
    title="口算之星 2"
    description="第60次口算册正确率达到95%"
    date="获得时间: 2026-05-18"
  />,
  { y: 30 },
);

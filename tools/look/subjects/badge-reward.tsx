import { BadgeReward } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { over } from '../over.tsx';

export default over(
  <BadgeReward
    picture="1"
    order="1"
    title="雏鹰展翅 1"
    description="首次口算册正确率达到95%"
    coins="1200"
    award="+50"
  />,
);

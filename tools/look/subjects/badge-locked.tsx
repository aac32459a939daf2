import { BadgeDetail } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { over } from '../over.tsx';

export default over(<BadgeDetail won={false} go picture="1-5" description="王者对战段位达到巧思钻石 5" />, {
  y: 60,
});

import { Grade } from '#script/data/grades';
import { Hearth, StreakTitle, Week } from '../../../assets/resources/Prefabs/pieces/achievements/streak.tsx';
import { homeMap } from '../map.tsx';
import { over } from '../over.tsx';

export default over(
  <>
    <StreakTitle days="4天" y={470} />
    <Hearth animation="fire_normal" y={-90} />
    <Week days={['burning', 'out', 'burning', 'burning', 'burning']} y={-330} />
  </>,
  { below: homeMap(Grade.PrimarySchool1, 6), fit: 0.8, y: 30 },
);

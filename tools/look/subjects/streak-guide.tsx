import { Grade } from '#script/data/grades';
import { Hearth, StreakTitle, Week } from '../../../assets/resources/Prefabs/pieces/achievements/streak.tsx';
import { homeMap } from '../map.tsx';
import { over } from '../over.tsx';

/** The first time, the bean tells what the flame is. */
export default over(
  <>
    <StreakTitle days="0天" y={470} />
    <Hearth animation="extinct_normal" y={-90} />
    <Week days={['out', 'out', 'out']} y={-330} />
    <figure
      name="guideSke"
      source="Figures/flameGuide"
      animation="no_record"
      x={-114}
      y={-650}
      scale={0.84}
    />
  </>,
  { below: homeMap(Grade.PrimarySchool1, 6), fit: 0.8, y: 30 },
);

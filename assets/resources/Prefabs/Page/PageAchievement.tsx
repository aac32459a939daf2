import { Button, handler, ref } from '#engine';
import { PadChange, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { PageAchievement } from '#script/rewards/PageAchievement';
import { Meadow } from '../pieces/achievements/meadow.tsx';

const STEP = 372;
const DOORS = [
  ['Video', 'Figures/achievementVideo', 'onVideoTap'],
  ['Cup', 'Figures/achievementCups', 'onCUPTap'],
  ['Achievement', 'Figures/achievementBook', 'onAchievementTap'],
] as const;

export default (
  <node name="PageAchievement">
    <PageAchievement />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.69} />
    <Meadow onBack={handler('/', PageAchievement, 'onTapClose')}>
      <node name="fit" y={-80}>
        <PadChange values={{ y: -58 }} />
        <sprite name="Title" picture="Texture/achievements/title" y={630} />
        {DOORS.map(([name, source, onTap], i) => (
          <figure name={name} source={source} animation="loop" y={(1 - i) * STEP - 34}>
            <Button handlers={[handler('/', PageAchievement, onTap)]} />
          </figure>
        ))}
      </node>
    </Meadow>
  </node>
);

import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { ResultGround } from '../../../assets/resources/Prefabs/pieces/level/result.tsx';
import { tablet, trees } from '../over.tsx';

const STEP = 372;

export default (
  <node name="PageAchievement">
    <Align left={0} right={0} top={0} bottom={0} />
    <ResultGround>{trees}</ResultGround>
    <node name="fit" scale={tablet ? 0.69 : 1} y={tablet ? -58 : -80}>
      <sprite name="Title" picture="Texture/achievements/title" y={630} />
      <figure name="Video" source="Figures/achievementVideo" animation="loop" y={STEP - 34} />
      <figure name="Cup" source="Figures/achievementCups" animation="loop" y={-34} />
      <figure name="Achievement" source="Figures/achievementBook" animation="loop" y={-STEP - 34} />
    </node>
    <node width={96} height={96}>
      <Align left={28} top={tablet ? 28 : 72} />
      <TileButton name="BackBtn" sign="back" />
    </node>
  </node>
);

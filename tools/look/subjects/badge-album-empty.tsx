import { Align } from '#engine';
import { Album, EmptyPage } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { ResultGround } from '../../../assets/resources/Prefabs/pieces/level/result.tsx';
import { tablet, trees } from '../over.tsx';

export default (
  <node name="PageAchievementBook">
    <Align left={0} right={0} top={0} bottom={0} />
    <ResultGround>{trees}</ResultGround>
    <node scale={tablet ? 0.65 : 1} y={tablet ? -40 : -85}>
      <Album tab={2} pages={0}>
        <EmptyPage />
      </Album>
    </node>
  </node>
);

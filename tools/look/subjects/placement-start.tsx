import { Align } from '#engine';
import {
  Asking,
  ChoiceTray,
  PlacementBar,
  PlacementLand,
  STAND,
  StartChoice,
} from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

export default (
  <node name="ChooseStartPoint">
    <Align left={0} right={0} top={0} bottom={0} />
    <PlacementLand horizon={STAND + 120} />
    <Asking animation="listen" text={'我们从哪里\n开始练习呢？'} />
    <ChoiceTray confirm>
      <StartChoice name="ButtonRatingTest" kind="suits" text={'从适合我的\n开始'} advised chosen y={-214} />
      <StartChoice name="ButtonSkip" kind="basic" text={'从最基础的\n开始'} y={-574} />
    </ChoiceTray>
    <PlacementBar progress={1} canReturn />
  </node>
);

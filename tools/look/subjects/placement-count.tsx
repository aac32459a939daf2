import { Align } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import {
  Asking,
  ChoiceTray,
  PlacementBar,
  PlacementLand,
  STAND,
} from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

/** Children of the same grade, those in front last. */
const CROWD = [
  [-190, -150, 1.4],
  [190, -150, 1.4],
  [-66, -138, 1.5],
  [66, -138, 1.5],
  [-272, -262, 1.65],
  [272, -262, 1.65],
  [-142, -276, 1.85],
  [142, -276, 1.85],
  [0, -284, 2.05],
] as const;

export default (
  <node name="Encourage">
    <Align left={0} right={0} top={0} bottom={0} />
    <PlacementLand horizon={STAND + 120} />
    <Asking animation="mark" text={'嗯嗯，\n我记住啦！'} />
    <ChoiceTray>
      {CROWD.map(([x, y, scale]) => (
        <sprite
          picture={'Texture/heads/grade-1' as PicturePath}
          x={x * (tablet ? 1.5 : 1)}
          y={y}
          scale={scale * (tablet ? 1.14 : 1)}
        />
      ))}
      <label text="已经有" size={54} y={-506} />
      <label name="Amount" text="430,000+" size={150} color="#ff8a1e" y={-628} />
      <richtext text="的<color=#ff8a1e>一年级</color>小朋友在这里学习口算！" size={48} y={-776} />
    </ChoiceTray>
    <PlacementBar progress={0.5} canReturn />
  </node>
);

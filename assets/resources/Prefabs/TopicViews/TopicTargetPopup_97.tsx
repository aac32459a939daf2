import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { INK } from '../pieces/question/cells.tsx';

/** The goal of a level with fireworks, which light the evening sky behind it. */
export default (
  <node name="TopicTargetPopup_97">
    <PadFitNodes fitSelf fitScale={0.8} />
    <figure source="Figures/fireworkStars" animation="play" scale={0.8} x={-170} y={330} />
    <figure source="Figures/fireworkFlower" animation="play" scale={0.9} x={190} y={400} />
    <sprite name="Sprite" picture="Texture/intro/says" width={650} height={240} />
    <label name="Label" size={54} wrap={560} width={560} height={200} shrink color={INK.given} y={8} />
  </node>
);

import { Align, Cover, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { BackButton } from '../activity.tsx';

/** The bear was found and can be stroked. */
export default (
  <node name="BearFound">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite name="sprBg" picture="Texture/forest/clearing">
      <Cover />
    </sprite>
    <PadFitNodes padFitNode={[ref('Place')]} fitScale={0.82} />
    <node name="Place" y={-310}>
      <figure name="spBearInteract" source="Figures/bearFriend" animation="loop" scale={1.5} />
      <figure name="spFinger" source="Figures/finger" animation="click" x={30} y={560} />
    </node>
    <BackButton />
  </node>
);

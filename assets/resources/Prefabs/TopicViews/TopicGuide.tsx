import { Figure, Mask, ref } from '#engine';
import { TopicGuide } from '#script/question/frame/guide/TopicGuide';

/** Shows a child what to press: light around it, the rest of the screen a little darker, and a finger that taps. */
export default (
  <node name="TopicGuide">
    <TopicGuide mask={ref('Mask')} fingerSpine={ref('Finger', Figure)} />
    <node name="Mask">
      <Mask shape="rounded" radius={34} inverted />
      <sprite picture="Texture/ui/shade" width={1600} height={3400} opacity={85} />
    </node>
    <figure name="Finger" source="Figures/finger" animation="click" />
  </node>
);

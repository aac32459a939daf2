import { Align } from '#engine';

/** The main scene, as long as it has no tabs: the child has arrived. */
export default (
  <node name="Canvas">
    <sprite name="Background" picture="Texture/backdrop/sky">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite name="Ground" picture="Texture/backdrop/ground">
      <Align bottom={0} centerX={0} />
    </sprite>
  </node>
);

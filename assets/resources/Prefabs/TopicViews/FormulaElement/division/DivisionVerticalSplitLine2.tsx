import { Align } from '#engine';

export default (
  <sprite
    name="DivisionVerticalSplitLine2"
    picture="Texture/art/rule-soft"
    width={192}
    height={7}
    anchorX={1}
  >
    <Align right={0} />
  </sprite>
);

import { Align, Layout } from '#engine';

/** A short text below the middle of the screen, where it hides little; its box fits itself around it. */
export default (
  <node name="Toast">
    <Align relative centerX={0} centerY={-0.25} />
    <sprite name="Content" picture="Texture/ui/toast">
      <Layout
        type="grid"
        perLine={1}
        resize="container"
        paddingLeft={50}
        paddingRight={50}
        paddingTop={26}
        paddingBottom={26}
      />
      <label name="Label" size={40} color="#ffffff" />
    </sprite>
  </node>
);

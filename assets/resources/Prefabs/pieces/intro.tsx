import { Align } from '#engine';
import { height, INK, tablet, WIDTH } from './kit.tsx';

/** The bean comes before a level and says its goal; the scene waits behind a light veil. */
export function Goal({ text, animation = 'play' }: { text: string; animation?: string }) {
  const scale = tablet ? 0.8 : 1;
  return (
    <node name="TopicTargetPopup">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/intro/veil" type="simple" width={WIDTH} height={height} />
      <node name="fit" scale={scale} y={tablet ? 0 : 20}>
        <sprite picture="Texture/ui/burst" scale={2.5} y={-90} />
        <sprite name="Sprite" picture="Texture/intro/says" width={650} height={240} y={268}>
          <sprite picture="Texture/intro/tail" x={40} y={-136} />
          <label name="Label" text={text} size={54} wrap={560} color={INK.given} y={8} />
        </sprite>
        <sprite picture="Texture/intro/grass" y={-318} />
        <figure name="target" source="Figures/introBean" animation={animation} scale={1.66} y={-312} />
      </node>
    </node>
  );
}

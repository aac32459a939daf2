import { Align, Button, Layout, Mask } from '#engine';

const square = { width: 90, height: 90 };

function Key({ text }: { text: string }) {
  return (
    <sprite name={`Key${text}`} picture="Texture/ui/button-cream" width={200} height={120}>
      <Button pressed="Texture/ui/button-cream-pressed" disabled="Texture/ui/button-grey" />
      <label text={text} size={70} y={5} />
    </sprite>
  );
}

export default (
  <node name="Buttons">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/ui/panel" width={700} height={470} y={250}>
      <layout type="grid" perLine={3} spacingX={16} spacingY={16} resize="container">
        {['1', '2', '3', '4', '5', '6', '7', '8', '9'].map((text) => (
          <Key text={text} />
        ))}
      </layout>
    </sprite>
    <sprite name="Off" picture="Texture/ui/button-green" width={240} height={116} x={-200} y={-80}>
      <Button disabled="Texture/ui/button-grey" interactable={false} />
      <label text="关" size={46} color="#ffffff" y={5} />
    </sprite>
    <sprite name="Shrinks" picture="Texture/ui/button-orange" width={240} height={116} x={100} y={-80}>
      <Button />
      <label text="缩小" size={46} color="#ffffff" y={5} />
    </sprite>
    <node y={-240}>
      <Layout type="row" spacingX={40} resize="container" />
      {(['rect', 'rounded', 'ellipse'] as const).map((shape) => (
        <mask shape={shape} radius={24} width={120} height={90}>
          <sprite picture="Texture/ui/button-blue" type="simple" width={180} height={180} />
        </mask>
      ))}
      <node width={120} height={90}>
        <Mask picture="Texture/ui/button-red" />
        <sprite picture="Texture/ui/button-blue" type="simple" width={180} height={180} />
      </node>
    </node>
    <mask name="Hole" inverted shape="rounded" radius={30} width={200} height={100} y={-420}>
      <sprite picture="Texture/ui/button-grey" type="simple" width={500} height={200} opacity={200} />
    </mask>
    <sprite picture="Texture/ui/button-red" {...square}>
      <Align right={10} bottom={10} />
    </sprite>
    <sprite picture="Texture/ui/button-red" {...square}>
      <Align left={10} top={10} />
    </sprite>
  </node>
);

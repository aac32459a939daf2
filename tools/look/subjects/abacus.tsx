import { Ask, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const beads = (count: number, colour: 'red' | 'blue', x: number) =>
  Array.from({ length: count }, (_, i) => (
    <sprite picture={`Texture/art/bead-${colour}`} x={x} y={-280 + 82 + 23 + i * 46} />
  ));

export default (
  <Screen title="计数器上是几？" done={7} all={10} content={560} tray="digits">
    <node x={-96}>
      <sprite picture="Texture/art/frame" />
      {beads(1, 'red', -99)}
      {beads(6, 'blue', 99)}
      <label text="十位" size={40} x={-99} y={-232} color="#7a4718" />
      <label text="个位" size={40} x={99} y={-232} color="#7a4718" />
    </node>
    <Ask kind="a-wide" state="next" x={224} />
  </Screen>
);

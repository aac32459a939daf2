import { Component } from '#engine';
import { type BurstKind, burst } from '#script/app/widgets/burst';

class Celebration extends Component {
  kind: BurstKind = 'stars';

  protected override onLoad(): void {
    this.schedule(() => void burst(this.node, this.kind), 0.45);
  }
}

const KINDS: BurstKind[] = ['stars', 'confetti', 'leaves', 'water'];

export default (
  <node>
    <sprite picture="Texture/ui/panel" width={768} height={1663} color="#8fc7e8" />
    {KINDS.map((kind, i) => (
      <node x={i % 2 ? 190 : -190} y={i < 2 ? 250 : -150}>
        <Celebration kind={kind} />
        <label text={kind} y={-60} />
      </node>
    ))}
  </node>
);

import type { NodeProps, Point } from '#engine';
import { RODS } from '../../assets/resources/Prefabs/pieces/question/countingFrame.tsx';

/** Things that belong together lie in it. */
export function Bowl(place: NodeProps) {
  return <sprite picture="Texture/art/bowl" {...place} />;
}

/** Places for so many things around a point, in rows of the same length. */
export function places(count: number, perRow: number, middle: Point, apart: Point): Point[] {
  const rows = Math.ceil(count / perRow);
  return Array.from({ length: count }, (_, i) => ({
    x: middle.x + ((i % perRow) - (perRow - 1) / 2) * apart.x,
    y: middle.y + ((rows - 1) / 2 - Math.floor(i / perRow)) * apart.y,
  }));
}

/** A counting frame for hundreds too: two frames that share a rod, cut so that no seam shows. */
export function ThreeRods(place: NodeProps) {
  const frame = { picture: 'Texture/art/frame', fillType: 'horizontal' } as const;
  return (
    <node width={628} height={560} {...place}>
      <sprite {...frame} x={RODS.apart / 2} />
      <sprite {...frame} x={-RODS.apart / 2} fillRange={0.6} />
      {['百位', '十位', '个位'].map((name, i) => (
        <label text={name} size={42} x={(i - 1) * RODS.apart} y={-232} color="#7a4718" />
      ))}
    </node>
  );
}

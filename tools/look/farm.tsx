import { Align, type NodeProps } from '#engine';
import { Actor, HORIZON, INK, tablet } from './scene.tsx';

type Kind = 'bc' | 'hlb' | 'zlb';

export function Meadow() {
  return (
    <>
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/farm-land/meadow">
        <Align top={HORIZON - (tablet ? 100 : 76)} />
      </sprite>
      <sprite picture="Texture/land-farm/landmark-1" x={tablet ? -296 : -196} scale={tablet ? 0.5 : 0.86}>
        <Align top={tablet ? HORIZON - 76 : HORIZON - 54} />
      </sprite>
    </>
  );
}

const STEP = 128;
/** Of the harvester, per second: the screen and its own length in four. */
const SPEED = (768 + 630) / 4;

/** A field asks for as many as it has places; five in a row. */
export function Field({
  count,
  kind,
  glow,
  cutter,
  ...place
}: NodeProps & {
  count: number;
  kind?: Kind;
  glow?: boolean;
  /** Where the harvester's reel has come to, from the field's middle. */
  cutter?: number;
}) {
  const across = Math.min(5, count);
  const rows = Math.ceil(count / 5);
  const width = across * STEP + 44;
  const deep = rows * 108 + 54;
  return (
    <node name="Field" {...place}>
      <sprite picture="Texture/farm/bed" width={width} height={deep} />
      {glow && <sprite picture="Texture/farm/bed-glow" width={width + 20} height={deep + 20} />}
      {Array.from({ length: count }, (_, i) => {
        const x = ((i % 5) - (across - 1) / 2) * STEP;
        const since = cutter === undefined ? -1 : (x + STEP / 2 - cutter) / SPEED;
        return (
          <Actor
            source="plot"
            skin={kind ?? 'default'}
            animation={since > 0 ? 'end' : kind ? 'right_normal' : 'normal'}
            at={since > 0 ? Math.min(since, 1.2) : (i * 0.63) % 2.4}
            still={since > 0}
            x={x}
            y={((rows - 1) / 2 - Math.floor(i / 5)) * 108 - 4}
          />
        );
      })}
      {cutter !== undefined && (
        <Actor source="harvester" skin={kind} animation="end" at={0.9} still x={cutter} y={-deep / 2 + 16} />
      )}
    </node>
  );
}

export function SeedBag({
  count,
  kind,
  held,
  ...place
}: NodeProps & { count: number; kind: Kind; held?: boolean }) {
  return (
    <Actor
      source="seed-bag"
      skin={kind}
      animation={held ? 'select' : 'loop'}
      at={count * 0.4}
      part="number"
      {...place}
    >
      <node>
        <label text={String(count)} size={76} color={INK.given} />
      </node>
    </Actor>
  );
}

import type { NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { INK } from './scene.tsx';

/** Rows of three, the lowest full: things lie on the ground. */
function Heap({
  count,
  picture,
  width,
  height = width,
  step = width,
  across = 3,
}: {
  count: number;
  picture: PicturePath;
  width: number;
  height?: number;
  step?: number;
  across?: number;
}) {
  const columns = count === 4 ? 2 : Math.min(across, count);
  return (
    <node>
      {Array.from({ length: count }, (_, i) => {
        const row = Math.floor(i / columns);
        const inRow = Math.min(columns, count - row * columns);
        return (
          <sprite
            picture={picture}
            width={width}
            height={height}
            x={((i % columns) - (inRow - 1) / 2) * step}
            y={row * (height + 1)}
          />
        );
      })}
    </node>
  );
}

/** A jar with so many pictures, or with a numeral. */
export function Jar({
  count,
  picture,
  empty,
  seeds,
  ...place
}: NodeProps & { count: number; picture?: PicturePath; empty?: boolean; seeds?: boolean }) {
  return (
    <node name="Jar" {...place}>
      <sprite picture="Texture/jars/jar-back" />
      {picture && !empty && (
        <node y={seeds ? -92 : count > 6 ? -90 : -84}>
          {seeds ? (
            <Heap count={count} picture={picture} width={38} height={44} step={50} />
          ) : (
            <Heap count={count} picture={picture} width={count > 6 ? 50 : 64} step={count > 6 ? 54 : 58} />
          )}
        </node>
      )}
      {!picture && (
        <sprite picture="Texture/jars/jar-label" y={-34}>
          <label text={String(count)} size={92} color={INK.given} y={2} />
        </sprite>
      )}
      <sprite picture="Texture/jars/jar-front" />
    </node>
  );
}

/** A drawer with its dots on the front. */
export function Drawer({
  dots,
  picture,
  count = 0,
  result,
  glow,
  width,
  ...place
}: NodeProps & {
  dots: number;
  picture?: PicturePath;
  count?: number;
  result?: 'right' | 'wrong';
  glow?: boolean;
  width: number;
}) {
  const rows = Math.ceil(dots / 5);
  const across = Math.min(5, dots);
  const step = Math.min(rows > 1 ? 36 : 44, (width - 40) / across);
  const size = Math.min(78, (width - 34) / Math.min(5, Math.max(1, count)));
  return (
    <node name="Drawer" {...place}>
      {glow && <sprite picture="Texture/jars/drawer-glow" width={width + 20} height={216} />}
      <sprite picture="Texture/jars/drawer" width={width} height={196} />
      <sprite
        picture="Texture/jars/drawer-label"
        width={across * step + 22}
        height={rows > 1 ? 62 : 54}
        y={-60}
      />
      {Array.from({ length: dots }, (_, i) => {
        const row = Math.floor(i / 5);
        const inRow = Math.min(5, dots - row * 5);
        return (
          <sprite
            picture={`Texture/jars/dot-${result ?? 'normal'}` as PicturePath}
            scale={(step / 44) * (rows > 1 ? 0.9 : 1)}
            x={((i % 5) - (inRow - 1) / 2) * step}
            y={-58 + ((rows - 1) / 2 - row) * 27}
          />
        );
      })}
      {picture && (
        <node y={33}>
          {Array.from({ length: count }, (_, i) => (
            <sprite picture={picture} width={size} height={size} x={(i - (count - 1) / 2) * (size + 4)} />
          ))}
        </node>
      )}
      {result && (
        <sprite picture={`Texture/art/badge-${result}` as PicturePath} x={width / 2 - 8} y={92} scale={1.2} />
      )}
    </node>
  );
}

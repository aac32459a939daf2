import { Align, type Children, director } from '#engine';
import { Shade } from '../../assets/resources/Prefabs/pieces/panels.tsx';

export const tablet = director.height / 768 <= 1.6;
/** Tablets, and phones that are not long. */
export const low = director.height < 1500;

/** Over a darkened screen; smaller on a tablet. */
export function over(
  children: Children,
  { below, fit = 0.85, y = 0 }: { below?: Children; fit?: number; y?: number } = {},
) {
  return (
    <node name="Look">
      <Align left={0} right={0} top={0} bottom={0} />
      {below ?? (
        <sprite picture="Texture/backdrop/sky" type="simple">
          <Align left={0} right={0} top={0} bottom={0} />
        </sprite>
      )}
      <Shade opacity={255} />
      <node name="fit" scale={tablet ? fit : 1} y={y}>
        {children}
      </node>
    </node>
  );
}

/** Fills the sides that a tablet leaves free on a meadow. */
export const trees = tablet
  ? ([-318, 322] as const).map((x, i) => (
      <node width={260} height={260} x={x}>
        <Align bottom={i ? 196 : 176} />
        <sprite picture="Texture/scenery/tree" width={250} height={250} />
      </node>
    ))
  : [];

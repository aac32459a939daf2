import { Figure, ref } from '#engine';

/** By these names `Weather` finds them on its node. */
export const thunder = [ref('ThunderTop', Figure), ref('ThunderBottom', Figure)];

/** A bolt that strikes the node's origin. */
export function Thunder() {
  return (
    <>
      <figure name="ThunderBottom" source="Figures/thunderFlash" />
      <figure name="ThunderTop" source="Figures/thunder" />
    </>
  );
}

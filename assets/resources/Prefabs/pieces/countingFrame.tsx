import type { Children, NodeProps } from '#engine';

/** Distance of the rods, and the height of the lowest bead's middle. */
export const RODS = { apart: 198, floor: -175 };

/** A rod for the tens and one for the ones. */
export function CountingFrame({ children, ...place }: NodeProps & { children?: Children }) {
  return (
    <sprite name="CountingFrame" picture="Texture/art/frame" {...place}>
      <label text="十位" size={40} x={-RODS.apart / 2} y={-232} color="#7a4718" />
      <label text="个位" size={40} x={RODS.apart / 2} y={-232} color="#7a4718" />
      {children}
    </sprite>
  );
}

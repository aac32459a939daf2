import { type Children, type NodeProps, ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';

/** Distance of the rods, and the height of the lowest bead's middle. */
export const RODS = { apart: 198, floor: -175 };
/** Where the lowest bead begins. */
const FOOT = RODS.floor - 23;
/** In a wide frame, with beads beside each rod. */
const WIDE = { tens: -222, ones: 90, beside: 132 };

/** A rod for the tens and one for the ones. */
export function CountingFrame({
  isWide = false,
  children,
  ...place
}: NodeProps & { isWide?: boolean; children?: Children }) {
  const { tens, ones } = isWide ? WIDE : { tens: -RODS.apart / 2, ones: RODS.apart / 2 };
  return (
    <sprite name="CountingFrame" picture={`Texture/art/frame${isWide ? '-wide' : ''}`} {...place}>
      <label text="十位" size={40} x={tens} y={-232} color="#7a4718" />
      <label text="个位" size={40} x={ones} y={-232} color="#7a4718" />
      {children}
    </sprite>
  );
}

/** A counting frame whose beads follow a number. */
export function AbacusFrame(place: NodeProps) {
  return (
    <CountingFrame name="Abacus" {...place}>
      <Abacus onesNode={ref('ones')} tensNode={ref('tens')} />
      <Rod name="tens" x={-RODS.apart / 2} />
      <Rod name="ones" x={RODS.apart / 2} />
    </CountingFrame>
  );
}

/** The same with room for what is put on or taken off. */
export function OperandFrame(place: NodeProps) {
  return (
    <CountingFrame name="Abacus" isWide {...place}>
      <Abacus
        onesNode={ref('ones_container/ones')}
        tensNode={ref('tens_container/tens')}
        onesOperandNode={ref('ones_container/ones_operand')}
        tensOperandNode={ref('tens_container/tens_operand')}
        onesArrow={ref('ones_container/ones_arrow')}
        tensArrow={ref('tens_container/tens_arrow')}
      />
      {(['tens', 'ones'] as const).map((rod) => (
        <node name={`${rod}_container`} x={WIDE[rod]}>
          <Rod name={rod} />
          <Rod name={`${rod}_operand`} x={WIDE.beside} top={34} />
          {/* Turned so that it points at the rod, and upside down away from it. */}
          <node name={`${rod}_arrow`} x={WIDE.beside} angle={90}>
            <sprite picture="Texture/art/arrow" angle={-90} />
          </node>
        </node>
      ))}
    </CountingFrame>
  );
}

/** Beads lie on each other from the frame's foot up; `top` stays free above them. */
function Rod({ top = 0, ...place }: NodeProps & { top?: number }) {
  return (
    <layout
      type="column"
      resize="container"
      bottomToTop
      paddingTop={top}
      width={124}
      anchorY={0}
      y={FOOT}
      {...place}
    />
  );
}

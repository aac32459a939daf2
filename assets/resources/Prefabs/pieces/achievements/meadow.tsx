import { Align, type Children, type Handler } from '#engine';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { TileButton } from '../buttons.tsx';
import { ResultGround } from '../level/result.tsx';

/** A whole page on a meadow, with the way back; trees fill the sides of a tablet. */
export function Meadow({ onBack, children }: { onBack: Handler; children: Children }) {
  return (
    <fragment>
      <Align left={0} right={0} top={0} bottom={0} />
      <ResultGround>
        {([-318, 322] as const).map((x, i) => (
          <node width={260} height={260} x={x} opacity={0}>
            <Align bottom={i ? 196 : 176} />
            <PadChange values={{ opacity: 255 }} />
            <sprite picture="Texture/scenery/tree" width={250} height={250} />
          </node>
        ))}
      </ResultGround>
      {children}
      <BackButton onBack={onBack} />
    </fragment>
  );
}

export function BackButton({ onBack }: { onBack: Handler }) {
  return (
    <node width={96} height={96}>
      <Align left={28} top={72} />
      <PadAlign edges={{ top: 28 }} />
      <TileButton name="BackBtn" sign="back" handlers={[onBack]} />
    </node>
  );
}

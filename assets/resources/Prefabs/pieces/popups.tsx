import { Align, type Children, type NodeProps, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';

/** Makes a popup fill the screen. Its children, in "fit/Body", pop in and are smaller on a tablet. */
export function PopupBody({
  fitScale = 0.85,
  children,
  ...place
}: NodeProps & { fitScale?: number; children: Children }) {
  return (
    <fragment>
      <Align left={0} right={0} top={0} bottom={0} />
      <PadFitNodes padFitNode={[ref('fit')]} fitScale={fitScale} />
      <node name="fit" {...place}>
        <node name="Body">{children}</node>
      </node>
    </fragment>
  );
}

import { Align, Button, type Children, type Handler, type NodeProps, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { Shade } from './panels.tsx';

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

/** Fills a darkened screen; its children stand in "fit". `onTap` hears of taps beside what they hold. */
export function Showcase({
  fitScale = 0.85,
  onTap,
  children,
  ...place
}: NodeProps & { fitScale?: number; onTap?: Handler; children: Children }) {
  return (
    <fragment>
      <Align left={0} right={0} top={0} bottom={0} />
      <PadFitNodes padFitNode={[ref('fit')]} fitScale={fitScale} />
      <Shade picture="Texture/ui/night" opacity={255} />
      {onTap && (
        <node name="Ground">
          <Align left={0} right={0} top={0} bottom={0} />
          <Button transition="none" handlers={[onTap]} />
        </node>
      )}
      <node name="fit" {...place}>
        {children}
      </node>
    </fragment>
  );
}

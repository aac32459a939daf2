import type { Children, Handler, NodeProps } from '#engine';
import { TileButton } from '../buttons.tsx';

/** Width of the golden frame on every side. */
const FRAME = 26;

/** An advertisement in its frame, with the way out at its corner. */
export function OfferFrame({
  width = 620,
  height = 820,
  onClose,
  children,
  ...place
}: NodeProps & { onClose: Handler; children?: Children }) {
  const [w, h] = [width as number, height as number];
  return (
    <node name="Body" {...place}>
      <mask name="Mask" shape="rounded" radius={34} width={w} height={h}>
        {children}
      </mask>
      <sprite
        name="Frame"
        picture="Texture/achievements/ad-frame"
        width={w + 2 * FRAME}
        height={h + 2 * FRAME + 10}
        y={-5}
      />
      <TileButton name="close_btn" sign="close" x={w / 2 - 60} y={h / 2 - 60} handlers={[onClose]} />
    </node>
  );
}

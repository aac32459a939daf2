import { type NodeProps, ProgressBar, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

/** The bar lies this far inside its track. */
const RIM = 8;

interface LoadingBarProps extends NodeProps {
  width: number;
  /** Pictures of the track and of the bar. */
  track?: PicturePath;
  fill?: PicturePath;
}

/** How far a load is, with the percentage on the bar. */
export function LoadingBar({
  width,
  track = 'Texture/ui/bar-track',
  fill = 'Texture/ui/bar-orange',
  ...place
}: LoadingBarProps) {
  return (
    <sprite name="progress" picture={track} width={width} height={56} {...place}>
      <sprite name="bar" picture={fill} anchorX={0} x={RIM - width / 2} width={width - 2 * RIM} height={40} />
      <ProgressBar bar={ref('bar', Sprite)} />
      <label name="percent" size={30} />
    </sprite>
  );
}

import { type NodeProps, ProgressBar, ref, Sprite } from '#engine';

/** The bar lies this far inside its track. */
const RIM = 8;

/** How far a load is, with the percentage on the bar. */
export function LoadingBar({ width, ...place }: NodeProps & { width: number }) {
  return (
    <sprite name="progress" picture="Texture/ui/bar-track" width={width} height={56} {...place}>
      <sprite
        name="bar"
        picture="Texture/ui/bar-orange"
        anchorX={0}
        x={RIM - width / 2}
        width={width - 2 * RIM}
        height={40}
      />
      <ProgressBar bar={ref('bar', Sprite)} />
      <label name="percent" size={30} />
    </sprite>
  );
}

import { Align, Button, type Children, type Handler, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

export type Verdict = 'right' | 'wrong' | 'unsure';

/** Tick, cross or question mark on the photograph; the screen gives it its size. */
export const VerdictSign = ({ verdict }: { verdict: Verdict }) => (
  <node name={`Symbol-${verdict}`}>
    <sprite name="Sprite" picture={`Texture/scan/${verdict}` as PicturePath} />
  </node>
);

/** Around an exercise. */
export const ExerciseFrame = () => (
  <node name="Frame">
    <sprite name="Sprite" picture="Texture/scan/frame" />
  </node>
);

/** How many exercises got a sign. */
export function Count({ verdict, ...place }: NodeProps & { verdict: Verdict }) {
  return (
    <node width={200} height={84} {...place}>
      <sprite picture={`Texture/scan/${verdict}` as PicturePath} x={-52} scale={0.9} />
      <label name="Count" text="0题" size={46} anchorX={0} x={-12} />
    </node>
  );
}

/** Comes up from below over the photograph. What stands in "fit" shrinks with it on low screens. */
export function Drawer({ children, ...place }: NodeProps & { children: Children }) {
  return (
    <sprite picture="Texture/ui/tray-tabs" width={768} blocksTouch {...place}>
      <Align bottom={0} />
      <node name="fit">{children}</node>
    </sprite>
  );
}

export function Star({ onTap, ...place }: NodeProps & { onTap: Handler }) {
  return (
    <sprite picture="Texture/scan/star" {...place}>
      <Button handlers={[onTap]} />
    </sprite>
  );
}

import { Align, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { GreenButton, TileButton } from '../buttons.tsx';
import { tablet } from '../level/kit.tsx';

/** So large is a mark on the screen, whatever the photograph's size. */
export const MARK = 35;

export type Verdict = 'right' | 'wrong' | 'unsure';

export function VerdictSign({
  verdict,
  size = MARK,
  ...place
}: NodeProps & { verdict: Verdict; size?: number }) {
  return (
    <node {...place}>
      <sprite name="Sprite" picture={`Texture/scan/${verdict}` as PicturePath} width={size} height={size} />
    </node>
  );
}

/** Around an exercise; with an explanation behind it, a tap opens it. */
export function ExerciseFrame({ width, height, ...place }: NodeProps) {
  return (
    <node {...place}>
      <sprite name="Sprite" picture="Texture/scan/frame" width={width} height={height} />
    </node>
  );
}

function Count({ verdict, count, ...place }: NodeProps & { verdict: Verdict; count: number }) {
  return (
    <node width={200} height={84} {...place}>
      <sprite picture={`Texture/scan/${verdict}` as PicturePath} x={-52} scale={0.9} />
      <label name="Count" text={`${count}题`} size={46} anchorX={0} x={-12} />
    </node>
  );
}

/** What was found, and the way to the next page. */
export function PhotoBars({ counts, hint }: { counts: Record<Verdict, number>; hint: string }) {
  return (
    <>
      <node name="sprite_top" width={768} height={100}>
        <Align top={tablet ? 20 : 44} centerX={0} />
        <TileButton name="BackBtn" sign="back" x={-314} />
        <sprite name="Tips" picture="Texture/ui/toast" width={606} height={72} x={48}>
          <label text={hint} size={27} color="#ffffff" />
        </sprite>
      </node>
      <sprite name="sprite_bottom" picture="Texture/ui/tray-tabs" width={768} height={tablet ? 216 : 276}>
        <Align bottom={0} />
        <node name="result" y={tablet ? 60 : 70}>
          <Count verdict="right" count={counts.right} x={-220} />
          <Count verdict="wrong" count={counts.wrong} />
          <Count verdict="unsure" count={counts.unsure} x={220} />
        </node>
        <GreenButton
          name="btn_again"
          text="再拍一张"
          size={46}
          width={400}
          height={tablet ? 92 : 116}
          y={tablet ? -42 : -46}
        />
      </sprite>
    </>
  );
}

/** Comes up from below over the photograph. */
export function Drawer({ name, tall, children }: { name: string; tall: number; children: Children }) {
  return (
    <sprite name={name} picture="Texture/ui/tray-tabs" width={768} height={tall} blocksTouch>
      <Align bottom={0} />
      {children}
    </sprite>
  );
}

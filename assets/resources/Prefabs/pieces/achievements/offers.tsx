import type { Children, NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TileButton } from '../buttons.tsx';
import { Panel } from '../panels.tsx';

/** Width of the golden frame on every side. */
const FRAME = 26;

/** An advertisement in its frame, with the way out at its corner. */
export function OfferFrame({
  width = 620,
  height = 820,
  children,
  ...place
}: NodeProps & { children?: Children }) {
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
      <TileButton name="close_btn" sign="close" x={w / 2 + 6} y={h / 2 + 10} />
    </node>
  );
}

/** Asks parents to aim their telephone at a code; `children` stand in place of its picture. */
export function CodePopup({ code, children }: { code?: PicturePath; children?: Children }) {
  return (
    <node name="Body">
      <sprite name="ip" picture="Texture/dialog/mung-normal" scale={1.15} y={520} />
      <Panel width={680} height={850} />
      <label text={'关注公众号，随时掌握孩子\n学习反馈与进度哦'} size={44} lineHeight={60} y={306} />
      <sprite picture="Texture/ui/field-sunk" width={612} height={86} y={182}>
        <label
          text="打开微信 ｜ 扫一扫｜ 扫描下方二维码"
          size={34}
          width={580}
          height={60}
          shrink
          color="#8a6a45"
        />
      </sprite>
      <sprite name="CodeFrame" picture="Texture/achievements/code-frame" width={460} height={460} y={-126}>
        <sprite name="QR_sprite" picture={code ?? ''} width={380} height={380}>
          {children}
        </sprite>
      </sprite>
      <TileButton name="btn_close" sign="close" x={310} y={412} />
    </node>
  );
}

/** A wide offer among others: its picture is cut to the round corners. */
export function OfferSlot({
  width = 696,
  height = 232,
  unread = false,
  children,
  ...place
}: NodeProps & { unread?: boolean; children?: Children }) {
  return (
    <sprite
      name="Slot"
      picture="Texture/ui/row"
      width={(width as number) + 12}
      height={(height as number) + 16}
      {...place}
    >
      <mask shape="rounded" radius={24} width={width as number} height={height as number} y={3}>
        {children}
      </mask>
      {unread && (
        <sprite
          name="Unread"
          picture="Texture/ui/badge-dot"
          x={(width as number) / 2 - 6}
          y={(height as number) / 2 - 2}
        />
      )}
    </sprite>
  );
}

import { Align, BlockInput, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { FadesIn } from '#script/app/widgets/FadesIn';

/** For what lies along the screen's lower edge without being aligned to it: it goes on to the edge of the glass. */
export const TO_THE_GLASS = { top: 0, bottom: 120 };

interface PanelProps extends NodeProps {
  children?: Children;
}

/** Darkens everything below it and keeps touches from it. */
export function Shade({
  name = 'Shade',
  opacity = 150,
  picture = 'Texture/ui/shade',
}: {
  name?: string;
  opacity?: number;
  /** The night is for what stands there without a panel. */
  picture?: 'Texture/ui/shade' | 'Texture/ui/night';
}) {
  return (
    <sprite name={name} picture={picture} opacity={opacity}>
      <Align left={0} right={0} top={0} bottom={0} />
      <BlockInput />
      <FadesIn />
    </sprite>
  );
}

/** The cream plate that popups and questions stand on. */
export function Panel({ children, ...place }: PanelProps) {
  return (
    <sprite name="Panel" picture="Texture/ui/panel" width={620} height={430} {...place}>
      {children}
    </sprite>
  );
}

/** The white plate of rows and small fields. */
export function Row({ children, ...place }: PanelProps) {
  return (
    <sprite name="Row" picture="Texture/ui/row" width={600} height={110} {...place}>
      {children}
    </sprite>
  );
}

/** Who speaks on a panel: stands on its upper edge. */
export function Speaker({ picture }: { picture: PicturePath }) {
  return (
    <sprite name="ip" picture={picture} scale={1.2}>
      <Align top={-222} />
    </sprite>
  );
}

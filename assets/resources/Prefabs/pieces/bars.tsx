import { Align, BlockInput, Button, type Children, type NodeProps, ProgressBar, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { TileButton } from './buttons.tsx';
import { Gleaming } from './gleaming.tsx';

const TRACK = 476;
/** The bar lies this far inside its track. */
const RIM = 8;

/** Back, how far the level is, and how many questions it has. */
export function TopBar({
  progress = 0,
  count = '',
  top = 52,
}: {
  progress?: number;
  count?: string;
  top?: number;
}) {
  const length = TRACK - 2 * RIM;
  return (
    <node name="TopBar" width={768} height={96}>
      <Align top={top} centerX={0} />
      <TileButton name="Btn_Back" sign="back" x={-314} />
      <node name="Progress" x={-232}>
        <sprite name="Track" picture="Texture/ui/bar-track" width={TRACK} height={56} anchorX={0} />
        <sprite name="Bar" picture="Texture/ui/bar-orange" width={length} height={40} anchorX={0} x={RIM} />
        <sprite
          name="Mark"
          picture="Texture/scenery/sunflower"
          width={76}
          height={76}
          x={RIM + length * progress}
          y={6}
        />
        <ProgressBar bar={ref('Bar', Sprite)} progress={progress} />
      </node>
      <label name="Count" text={count} size={44} color="#3c7f9c" outlineWidth={7} x={312} />
    </node>
  );
}

/** Height of the tabs on the main screen, below which its pages don't go. */
export const TABS = { phone: 170, tablet: 118 };
export const ON_TABLET = TABS.tablet / TABS.phone;

interface Tab {
  name: string;
  text: string;
  picture: PicturePath;
  /** It is of gold. */
  gleams?: boolean;
}

/** The pages of the main screen. `children` belong to the bar, whose tabs stand in "Functions". */
export function TabBar({ name, tabs, children }: { name: string; tabs: readonly Tab[]; children: Children }) {
  const width = 768 / tabs.length;
  return (
    <sprite name={name} picture="Texture/ui/tray-tabs" width={768} height={TABS.phone}>
      <Align bottom={0} left={0} right={0} />
      <PadChange values={{ height: TABS.tablet }} />
      <BlockInput />
      {children}
      <node name="Functions">
        {tabs.map((tab, index) => (
          <node name={tab.name} width={width} height={TABS.phone} x={(index + 0.5) * width - 384}>
            <PadChange values={{ scale: ON_TABLET }} />
            <Button />
            {tab.gleams ? (
              <Gleaming name="Icon" picture={tab.picture} y={22} scale={0.95} />
            ) : (
              <sprite name="Icon" picture={tab.picture} y={22} scale={0.95} />
            )}
            <label name="Label" text={tab.text} size={32} color="#9b8672" y={-48} />
          </node>
        ))}
      </node>
    </sprite>
  );
}

/** A white field with a picture and a number, such as the child's gold. */
export function Counter({
  picture,
  text,
  name = 'Counter',
  children,
  ...place
}: NodeProps & { picture: PicturePath; text: string; children?: Children }) {
  return (
    <sprite name={name} picture="Texture/ui/pill" width={220} height={84} {...place}>
      <layout type="row" resize="container" spacingX={10}>
        <sprite name="Icon" picture={picture} width={64} height={64} />
        <label name="Label" text={text} size={42} />
      </layout>
      {children}
    </sprite>
  );
}

import { Align, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TileButton } from './buttons.tsx';
import { height, INK, Land, tablet } from './kit.tsx';

const PANEL = { width: 704, height: 900 };
const ABOVE = 330;

interface RowProps extends NodeProps {
  icon: PicturePath;
  caption: string;
  value: string;
  of?: string;
  stamp?: string;
}

export function ResultRow({ icon, caption, value, of = '', stamp, ...place }: RowProps) {
  return (
    <sprite name="Row" picture="Texture/art/strip-white" width={624} height={108} {...place}>
      <sprite picture={icon} width={72} height={72} x={-252} />
      <label text={caption} size={42} color="#8a6a45" align="left" anchorX={0} x={-198} />
      <label text={value} size={68} color={INK.given} anchorX={1} x={(stamp ? 136 : 276) - (of ? 68 : 0)} />
      {of !== '' && <label text={of} size={42} color="#a5865f" anchorX={1} x={stamp ? 140 : 280} y={-8} />}
      {stamp !== undefined && (
        <sprite picture="Texture/art/stamp" width={132} height={68} x={226} angle={5}>
          <label text={stamp} size={40} color="#ffffff" y={2} />
        </sprite>
      )}
    </sprite>
  );
}

const CONFETTI = [
  [-330, 660, 'a', 20],
  [-250, 740, 'b', -30],
  [-150, 690, 'c', 50],
  [150, 720, 'a', -15],
  [260, 690, 'd', 35],
  [338, 742, 'b', 60],
  [-345, 500, 'd', 10],
  [-215, 560, 'a', 70],
  [225, 540, 'c', -40],
  [340, 560, 'a', 25],
  [300, 440, 'b', -60],
  [-305, 400, 'c', -20],
  [-90, 770, 'd', -10],
  [70, 790, 'b', 30],
] as const;

const FLOWERS: readonly [PicturePath, number, number, number][] = [
  ['Texture/scenery/sunflower', -318, 52, 104],
  ['Texture/scenery/tulip', -234, 30, 72],
  ['Texture/scenery/tulip', 196, 40, 76],
  ['Texture/scenery/mushroom', 262, 26, 66],
  ['Texture/scenery/sunflower', 334, 66, 92],
  ['Texture/scenery/blossom', -130, 60, 50],
  ['Texture/scenery/blossom', 90, 26, 46],
];

interface ResultProps {
  title: string;
  mascot: 'happy' | 'kind';
  merry?: boolean;
  /** Stands behind the sheet in place of the picture of the mascot. */
  dancer?: Children;
  children: Children;
  buttons: Children;
}

export function Result({ title, mascot, merry = false, dancer, children, buttons }: ResultProps) {
  const whole = PANEL.height + ABOVE + 60;
  const scale = Math.min(1, (height - 40) / whole);
  const middle = -ABOVE / 2 + 4;
  return (
    <node name="Result">
      <Align left={0} right={0} top={0} bottom={0} />
      <Land ground={150} />
      {FLOWERS.map(([picture, x, y, size]) => (
        <node width={size} height={size} x={x}>
          <Align bottom={y} />
          <sprite picture={picture} width={size} height={size} />
        </node>
      ))}
      <node scale={scale}>
        {!merry && (
          <sprite picture="Texture/scenery/cloud-1" x={250} y={middle + PANEL.height / 2 + 190} scale={1.2} />
        )}
        {!merry && (
          <sprite
            picture="Texture/scenery/cloud-2"
            x={-262}
            y={middle + PANEL.height / 2 + 130}
            scale={1.2}
          />
        )}
        {merry && (
          <sprite picture="Texture/ui/burst" scale={3.2} y={middle + PANEL.height / 2 + 130} opacity={230} />
        )}
        {merry &&
          CONFETTI.map(([x, y, kind, angle]) => (
            <sprite picture={`Texture/art/confetti-${kind}`} x={x} y={y} angle={angle} />
          ))}
        {dancer ? (
          <node y={middle + PANEL.height / 2 - 40}>{dancer}</node>
        ) : (
          <sprite
            picture={mascot === 'happy' ? 'Texture/dialog/mung-happy' : 'Texture/dialog/mung-normal'}
            scale={1.42}
            y={middle + PANEL.height / 2 + 140}
          />
        )}
        <sprite picture="Texture/ui/panel" width={PANEL.width} height={PANEL.height} y={middle} />
        <sprite
          picture={merry ? 'Texture/art/ribbon' : 'Texture/art/ribbon-blue'}
          width={548}
          height={104}
          y={middle + PANEL.height / 2 - 4}
        >
          <label text={title} size={44} width={510} height={60} shrink color="#ffffff" y={9} />
        </sprite>
        <node y={middle}>{children}</node>
        <node y={middle - PANEL.height / 2 + 104}>{buttons}</node>
      </node>
      <node width={96} height={96}>
        <Align left={22} top={tablet ? 18 : 48} />
        <TileButton name="BackBtn" sign="back" />
      </node>
    </node>
  );
}

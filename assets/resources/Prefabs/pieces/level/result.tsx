import { Align, type Children, Label, type NodeProps, ref } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { ResultRow } from '#script/level/result/ResultRow';

const BROWN = '#5b3a1e';

/** One figure of a result, on a strip, with a stamp for a word of praise. */
export function Row({ icon, ...place }: NodeProps & { icon: PicturePath }) {
  return (
    <sprite name="Row" picture="Texture/art/strip-white" width={624} height={108} {...place}>
      <ResultRow
        caption={ref('Des', Label)}
        value={ref('Content', Label)}
        badge={ref('Flg')}
        badgeText={ref('Flg/Label', Label)}
      />
      <sprite picture={icon} width={72} height={72} x={-262} />
      <label name="Des" size={38} color="#8a6a45" align="left" anchorX={0} x={-214} />
      <label name="Content" size={58} color={BROWN} anchorX={1} x={128} />
      <sprite name="Flg" picture="Texture/art/stamp" width={156} height={72} x={218} angle={5}>
        <label name="Label" size={36} width={140} height={60} shrink color="#ffffff" y={2} />
      </sprite>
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

/** Rays and confetti around the middle of the sheet's upper edge. */
export function Party({ y }: { y: number }) {
  return (
    <node name="Party">
      <sprite picture="Texture/ui/burst" scale={3.2} y={y} opacity={230} />
      {CONFETTI.map(([x, up, kind, angle]) => (
        <sprite picture={`Texture/art/confetti-${kind}`} x={x} y={up} angle={angle} />
      ))}
    </node>
  );
}

const FLOWERS: readonly [PicturePath, number, number, number][] = [
  ['Texture/scenery/sunflower', -318, 52, 104],
  ['Texture/scenery/tulip', -234, 30, 72],
  ['Texture/scenery/tulip', 196, 40, 76],
  ['Texture/scenery/mushroom', 262, 26, 66],
  ['Texture/scenery/sunflower', 334, 66, 92],
  ['Texture/scenery/blossom', -130, 60, 50],
  ['Texture/scenery/blossom', 90, 26, 46],
];

/** Along a page's lower edge. */
export const Flowers = () => (
  <node name="Flowers">
    <Align left={0} right={0} top={0} bottom={0} />
    {FLOWERS.map(([picture, x, y, size]) => (
      <node width={size} height={size} x={x}>
        <Align bottom={y} />
        <sprite picture={picture} width={size} height={size} />
      </node>
    ))}
  </node>
);

/** The meadow behind a result. */
export function ResultGround({ children }: { children?: Children }) {
  return (
    <node name="Bg">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/backdrop/sky" type="simple" blocksTouch>
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <node width={768} height={300}>
        <Align bottom={150} />
        <sprite picture="Texture/scenery/hills-far" y={60} />
        <sprite picture="Texture/scenery/hills-near" y={-30} />
      </node>
      <sprite picture="Texture/backdrop/ground" type="simple" width={768} height={190}>
        <Align bottom={0} />
      </sprite>
      <Flowers />
      {children}
    </node>
  );
}

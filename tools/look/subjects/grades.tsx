import { Align, Component, director, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';

/** The whole way is seen on every screen. */
class GateFit extends Component {
  protected override onLoad(): void {
    this.node.scale = Math.min(1, director.height / 1600);
  }
}

const at = (name: string) => `Texture/grade-gate/${name}` as PicturePath;

function Place({
  land,
  text,
  checked = false,
  ...place
}: NodeProps & { land: string; text: string; checked?: boolean }) {
  return (
    <node {...place}>
      {checked && <sprite picture={'Texture/ui/burst' as PicturePath} scale={1.5} y={-10} />}
      <sprite picture={at(`place-${land}`)} scale={checked ? 1.04 : 0.94} />
      <sprite
        picture={(checked ? 'Texture/ui/button-orange' : 'Texture/ui/button-cream') as PicturePath}
        width={216}
        height={92}
        y={-152}
      >
        <label
          text={text}
          size={48}
          y={5}
          color={checked ? '#ffffff' : '#5b3a1e'}
          outlineWidth={checked ? 3 : 0}
          outlineColor="#d9701a"
        />
      </sprite>
    </node>
  );
}

const PLACES = [
  { land: 'farm', text: '幼儿园', x: -146, y: -560 },
  { land: 'sea', text: '一年级', x: 146, y: -196, checked: true },
  { land: 'peaks', text: '二年级', x: -146, y: 176 },
  { land: 'stars', text: '三年级', x: 146, y: 540 },
];

/** From an isle's side up to the foot of the next. */
const DOTS = [
  [236, -48],
  [292, -34],
  [340, -2],
  [366, 46],
  [364, 98],
] as const;

function Way() {
  return (
    <>
      {PLACES.slice(0, 3).map((from) => {
        const side = from.x < 0 ? 1 : -1;
        return DOTS.map(([x, y], i) => (
          <sprite
            picture={'Texture/grade-air/dot' as PicturePath}
            x={from.x + side * x}
            y={from.y + y}
            scale={1 - i * 0.05}
          />
        ));
      })}
    </>
  );
}

const cloud = (name: string, x: number, y: number, scale: number, flip = 1, opacity = 255) => (
  <sprite
    picture={`Texture/clouds/${name}` as PicturePath}
    x={x}
    y={y}
    scaleX={scale * flip}
    scaleY={scale}
    opacity={opacity}
  />
);

export default (
  <node name="GradeGate">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture={'Texture/grade-air/bg_grade_gate' as PicturePath}>
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite picture={'Texture/grade-air/stars' as PicturePath}>
      <Align top={0} centerX={0} />
    </sprite>
    <node name="container">
      <GateFit />
      <Way />
      <sprite picture={'Texture/land-stars/planet' as PicturePath} x={-236} y={500} scale={0.9} />
      {cloud('bank-2', 330, 330, 0.5, -1, 190)}
      {cloud('bank-1', -330, -140, 0.56, 1, 220)}
      {cloud('bank-2', 360, -470, 0.6, -1, 235)}
      {[...PLACES].reverse().map((place) => (
        <Place {...place} />
      ))}
      <figure source="Figures/mascot" animation="idle" x={22} y={-306} scale={0.62} />
      {cloud('bank-1', -360, -830, 0.8)}
      {cloud('bank-2', 60, -880, 0.86, -1)}
      {cloud('bank-1', 400, -840, 0.8, -1)}
    </node>
    <node width={100} height={100}>
      <Align left={20} top={44} />
      <TileButton name="btn_back" sign="back" scale={1.14} />
    </node>
  </node>
);

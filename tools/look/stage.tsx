import { Align, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TopBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';
import { height, INK, Keypad, TRAY, tablet, WIDTH } from '../../assets/resources/Prefabs/pieces/kit.tsx';

export { height, tablet, WIDTH };

const BAR_TOP = tablet ? 18 : 48;
/** Of the free room between what the mascot says and the tray. */
const CEILING = height / 2 - (tablet ? 232 : 322);

interface StageProps {
  title: string;
  done: number;
  all: number;
  /** Height of the tray at the bottom. */
  tray?: number;
  /** Digits to type instead of a tray. */
  keypad?: boolean;
  /** How high the ground of the actors lies in the free room, 0 to 1. */
  ground: number;
  /** Land, 768 wide; `line` is where on it the actors stand, from its top. */
  land: PicturePath;
  line: number;
  /** Colour family of what continues the land below. */
  below?: PicturePath;
  animation?: string;
  children: Children;
  /** Counted from the middle of the screen. */
  above?: Children;
  /** What lies in the tray, counted from its middle. */
  cards?: Children;
}

/** A question that is played in a landscape instead of on a sheet. */
export function Stage({
  title,
  done,
  all,
  keypad = false,
  tray = keypad ? TRAY.digits : 0,
  ground,
  land,
  line,
  below = 'Texture/backdrop/ground',
  animation = 'idle',
  children,
  above,
  cards,
}: StageProps) {
  const floor = -height / 2 + tray;
  const y = floor + (CEILING - floor) * ground;
  return (
    <node name="Stage">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/scenery/cloud-1" x={250} y={CEILING - 60} scale={0.9} />
      <sprite picture="Texture/scenery/cloud-2" x={-90} y={CEILING - 130} scale={0.8} />
      <sprite picture={below} type="simple" width={WIDTH} height={y + height / 2} anchorY={1} y={y} />
      <sprite picture={land} anchorY={1} y={y + line} />
      <node name="Actors" y={y}>
        {children}
      </node>
      {above}
      <TopBar progress={done / all} count={`${done}/${all}`} top={BAR_TOP} />
      <Says title={title} animation={animation} />
      {keypad && <Keypad kind="digits" />}
      {tray > 0 && !keypad && (
        <sprite name="Tray" picture="Texture/ui/tray-keys" width={WIDTH} height={tray}>
          <Align bottom={0} />
          {cards}
        </sprite>
      )}
    </node>
  );
}

/** The mascot on its cloud, and the task. */
function Says({ title, animation }: { title: string; animation: string }) {
  const scale = tablet ? 0.42 : 0.6;
  const y = height / 2 - (tablet ? 224 : 312);
  return (
    <>
      <sprite picture="Texture/scenery/cloud-2" x={-276} y={y - 4} scale={tablet ? 0.9 : 1.25} />
      <figure
        source="Figures/mascot"
        skin="floating"
        animation={animation}
        x={-276}
        y={y + 4}
        scale={scale}
      />
      <sprite
        name="Talk"
        picture="Texture/art/bubble"
        width={tablet ? 574 : 520}
        height={tablet ? 72 : 122}
        x={tablet ? 65 : 92}
        y={y + (tablet ? 60 : 92)}
      >
        <label
          text={tablet ? title.replace('\n', '') : title}
          size={tablet ? 34 : 42}
          wrap={tablet ? 480 : 420}
          align="left"
          x={tablet ? -20 : -18}
          color={INK.given}
        />
        <sprite picture="Texture/art/speaker" x={tablet ? 246 : 212} scale={tablet ? 0.8 : 1} />
      </sprite>
    </>
  );
}

/** A card that can be dragged or tapped. */
export function Card({
  text = '',
  size = 72,
  width = 122,
  tall = 136,
  color = INK.given,
  children,
  ...place
}: NodeProps & {
  text?: string;
  size?: number;
  width?: number;
  tall?: number;
  color?: string;
  children?: Children;
}) {
  return (
    <sprite name="Card" picture="Texture/art/card" width={width} height={tall} {...place}>
      <label text={text} size={size} color={color} y={5} />
      {children}
    </sprite>
  );
}

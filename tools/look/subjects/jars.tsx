import { Align } from '#engine';
import { OrangeButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Drawer, Jar } from '../jars.tsx';
import { HORIZON, height, Stage, tablet } from '../scene.tsx';

const TRAY = tablet ? 268 : 344;
const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const size = tablet ? 0.78 : 1;
/** Low screens show the drawers side by side. */
const PLACES: [number, number][] = tablet
  ? [
      [-226, -34],
      [0, -34],
      [226, -34],
    ]
  : [
      [0, 176],
      [0, -30],
      [0, -236],
    ];
const high = tablet ? 330 : 742;
const middle = bottom + room * 0.5 - (tablet ? 20 : 24);
const wide = tablet ? 208 : 616;

function Kitchen() {
  return (
    <>
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/farm-land/meadow">
        <Align top={HORIZON - (tablet ? 100 : 76)} />
      </sprite>
    </>
  );
}

const scale = tablet ? 1 : Math.min(1.06, (room - 30) / high);

export default (
  <Stage title={'哪个瓶子放进\n哪个抽屉？'} done={2} all={5} tray={TRAY} land={<Kitchen />}>
    <node y={middle} scale={scale}>
      <sprite picture="Texture/jars/freezer" width={704} height={high} />
      <sprite picture="Texture/jars/freezer-snow" y={high / 2 - 4} />
      <sprite picture="Texture/jars/freezer-lamp" y={high / 2 - 58} scale={tablet ? 0.7 : 0.8} />
      <OrangeButton
        name="Clear"
        width={tablet ? 84 : 104}
        height={tablet ? 62 : 78}
        x={tablet ? 290 : 272}
        y={high / 2 - (tablet ? 58 : 56)}
      >
        <sprite picture="Texture/ui/sign-erase" y={4} scale={tablet ? 0.66 : 0.8} />
      </OrangeButton>
      <Drawer
        dots={3}
        width={wide}
        x={PLACES[0]![0]}
        y={PLACES[0]![1]}
        picture="Texture/fruit/strawberry"
        count={3}
      />
      <Drawer dots={5} width={wide} x={PLACES[1]![0]} y={PLACES[1]![1]} glow />
      <Drawer dots={4} width={wide} x={PLACES[2]![0]} y={PLACES[2]![1]} />
    </node>
    <Jar count={4} picture="Texture/fruit/pear" x={-240} y={-height / 2 + TRAY / 2} scale={size} />
    <Jar count={3} picture="Texture/fruit/strawberry" empty x={0} y={-height / 2 + TRAY / 2} scale={size} />
    <Jar
      count={5}
      picture="Texture/fruit/orange"
      x={PLACES[1]![0] * scale + (tablet ? 0 : 200)}
      y={middle + PLACES[1]![1] * scale + (tablet ? 44 : 24)}
      scale={0.62 * size}
    />
  </Stage>
);

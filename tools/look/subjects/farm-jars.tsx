import { Field, Meadow } from '../farm.tsx';
import { Jar } from '../jars.tsx';
import { Actor, HORIZON, height, Stage, tablet } from '../scene.tsx';

const TRAY = tablet ? 262 : 330;
const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const size = tablet ? 0.78 : 1;
const at = (part: number) => bottom + room * part;

export default (
  <Stage title={'有几块地，\n就送几个种子！'} done={0} all={5} tray={TRAY} land={<Meadow />}>
    <Actor
      source="scarecrow"
      animation="wrong"
      at={0.6}
      still
      x={tablet ? 270 : 250}
      y={at(tablet ? 0.56 : 0.68)}
      scale={tablet ? 0.58 : 0.82}
    />
    <Field count={4} x={tablet ? -60 : -70} y={at(tablet ? 0.54 : 0.53)} scale={size} />
    <Field count={3} x={tablet ? -60 : -70} y={at(tablet ? 0.16 : 0.2)} scale={size} />
    <Jar count={3} picture="Texture/farm/seed-hlb" seeds x={-150} y={bottom - TRAY / 2} scale={size} />
    <Jar count={4} picture="Texture/farm/seed-zlb" seeds x={150} y={bottom - TRAY / 2} scale={size} />
  </Stage>
);

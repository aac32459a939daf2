import { Field, Meadow, SeedBag } from '../farm.tsx';
import { Actor, HORIZON, height, Stage, tablet } from '../scene.tsx';

const TRAY = tablet ? 190 : 286;
const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const size = tablet ? 0.78 : 1;
const at = (part: number) => bottom + room * part;

export default (
  <Stage title={'有几块地，\n就送几号种子！'} done={1} all={5} tray={TRAY} land={<Meadow />}>
    <Actor
      source="scarecrow"
      animation="idle"
      x={tablet ? 270 : 250}
      y={at(tablet ? 0.63 : 0.715)}
      scale={tablet ? 0.58 : 0.82}
    />
    <Field count={3} kind="zlb" x={tablet ? -40 : -110} y={at(tablet ? 0.64 : 0.59)} scale={size} />
    <Field count={5} glow y={at(tablet ? 0.37 : 0.355)} scale={size} />
    <Field count={2} x={tablet ? -40 : -110} y={at(tablet ? 0.12 : 0.125)} scale={size} />
    <SeedBag
      count={2}
      kind="bc"
      x={-190}
      y={bottom - TRAY / 2 - (tablet ? -2 : 4)}
      scale={tablet ? 0.76 : 1}
    />
    <SeedBag
      count={5}
      kind="hlb"
      held
      x={tablet ? 232 : 262}
      y={at(tablet ? 0.215 : 0.235)}
      scale={0.9 * size}
    />
  </Stage>
);

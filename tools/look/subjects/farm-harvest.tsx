import { Field, Meadow } from '../farm.tsx';
import { Actor, HORIZON, height, Stage, tablet } from '../scene.tsx';

const top = height / 2 - HORIZON;
const bottom = -height / 2;
const room = top - bottom;
const size = tablet ? 0.78 : 1;
const at = (part: number) => bottom + room * part;

export default (
  <Stage title={'大丰收啦！'} done={2} all={5} tray={0} mood="joy" land={<Meadow />}>
    <Actor
      source="scarecrow"
      animation="right"
      at={0.5}
      still
      x={tablet ? 270 : 250}
      y={at(tablet ? 0.66 : 0.74)}
      scale={tablet ? 0.58 : 0.82}
    />
    <Field
      count={3}
      kind="zlb"
      cutter={-70}
      x={tablet ? -40 : -110}
      y={at(tablet ? 0.62 : 0.62)}
      scale={size}
    />
    <Field count={5} kind="hlb" cutter={-150} y={at(tablet ? 0.16 : 0.26)} scale={size} />
  </Stage>
);

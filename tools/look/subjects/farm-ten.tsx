import { Field, Meadow, SeedBag } from '../farm.tsx';
import { Actor, HORIZON, height, Stage, tablet } from '../scene.tsx';

const TRAY = tablet ? 236 : 338;
const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const at = (part: number) => bottom + room * part;

export default (
  <Stage title={'有几块地，\n就送几号种子！'} done={4} all={5} tray={TRAY} land={<Meadow />}>
    <Actor
      source="scarecrow"
      animation="idle"
      x={tablet ? 270 : 250}
      y={at(tablet ? 0.6 : 0.66)}
      scale={tablet ? 0.58 : 0.82}
    />
    <Field count={8} y={at(tablet ? 0.3 : 0.34)} scale={tablet ? 0.86 : 1} />
    {Array.from({ length: 10 }, (_, i) => (
      <SeedBag
        count={i + 1}
        kind="bc"
        x={((i % 5) - 2) * 146}
        y={bottom - TRAY / 2 + (0.5 - Math.floor(i / 5)) * (tablet ? 106 : 154) - 8}
        scale={tablet ? 0.46 : 0.64}
      />
    ))}
  </Stage>
);

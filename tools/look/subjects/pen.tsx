import { Board, Card, Cards, DEEP, Pasture, Pen, scatter, TRAY } from '../pen.tsx';
import { HORIZON, height, Stage, tablet } from '../scene.tsx';

const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const at = (part: number) => bottom + room * part;

const animals = scatter('pig', 7, 5, tablet ? 440 : DEEP);

export default (
  <Stage title={'数一数，\n来了几只？'} done={0} all={5} tray={TRAY} land={<Pasture />}>
    {tablet ? (
      <>
        <Pen animals={animals} x={-122} y={at(0.47)} scale={0.72} />
        <Board kind="pig" animation="select" x={262} y={at(0.5)} scale={0.72} />
      </>
    ) : (
      <>
        <Pen animals={animals} deep={DEEP} y={at(0.645)} />
        <Board kind="pig" animation="select" y={at(0.165)} scale={1.1} />
      </>
    )}
    <Cards held={7} />
    <Card
      text="7"
      width={tablet ? 126 : 136}
      height={tablet ? 84 : 136}
      x={tablet ? 300 : 262}
      y={at(tablet ? 0.18 : 0.08)}
    />
  </Stage>
);

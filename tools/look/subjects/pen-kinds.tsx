import { Board, Cards, DEEP, Pasture, Pen, type Stand, TRAY } from '../pen.tsx';
import { HORIZON, height, Stage, tablet } from '../scene.tsx';

const top = height / 2 - HORIZON;
const bottom = -height / 2 + TRAY;
const room = top - bottom;
const at = (part: number) => bottom + room * part;

/** Mixed kinds stand on fixed points. */
const POINTS: [number, number][] = [
  [-252, 70],
  [-92, 92],
  [84, 66],
  [248, 88],
  [-170, -64],
  [2, -52],
  [176, -70],
  [-258, -190],
  [-88, -196],
  [92, -186],
  [262, -198],
];
const KINDS = ['chick', 'cow', 'chick', 'chick', 'cow', 'chick', 'cow', 'chick'] as const;
const animals: Stand[] = KINDS.map((kind, i) => {
  const [x, y] = POINTS[(i * 4) % POINTS.length]!;
  return { kind, at: [x, tablet ? 0.78 * y + 10 : y], size: tablet ? 0.72 : 0.84 };
});

export default (
  <Stage title={'数一数，\n每种动物有几只？'} done={3} all={5} tray={TRAY} land={<Pasture />}>
    {tablet ? (
      <>
        <Pen animals={animals} x={-122} y={at(0.47)} scale={0.72} />
        <Board kind="cow" text="3" animation="right" x={262} y={at(0.66)} scale={0.72} />
        <Board kind="chick" animation="select" x={262} y={at(0.34)} scale={0.72} />
      </>
    ) : (
      <>
        <Pen animals={animals} deep={DEEP} y={at(0.645)} />
        <Board kind="cow" text="3" animation="right" x={-184} y={at(0.165)} />
        <Board kind="chick" animation="select" x={184} y={at(0.165)} />
      </>
    )}
    <Cards />
  </Stage>
);

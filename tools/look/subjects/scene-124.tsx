import { GreenButton, OrangeButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Draw } from '../../../assets/resources/Prefabs/pieces/kit.tsx';
import { height, Stage, tablet } from '../stage.tsx';

const scale = tablet ? 0.68 : Math.min(1, (height - 322) / 1341);
const WHOLE = { width: 690, height: 250 };
const PART = { width: 270, height: 540 };
const SIDE = 196;

const inRows = (i: number) => ({ x: ((i % 5) - 2) * 130, y: (0.5 - Math.floor(i / 5)) * 112 - 36 });
const inColumns = (i: number) => ({ x: i < 5 ? -60 : 60, y: (2 - (i % 5)) * 100 - 34 });

/** Seven dogs: three wagons stand here, how many are missing there? */
export default (
  <Stage
    title={'7可以分成\n3和几？'}
    done={4}
    all={5}
    ground={0.93}
    land="Texture/scene-farm/land"
    line={tablet ? 330 : 300}
  >
    <node y={tablet ? 40 : 56 * scale} scale={scale}>
      <Draw
        lines={[
          {
            at: [
              [-40, -250],
              [-60, -330],
              [-SIDE, -300],
              [-SIDE, -390],
            ],
            kind: 'curve',
            color: '#ffffff',
            width: 30,
          },
          {
            at: [
              [40, -250],
              [60, -330],
              [SIDE, -300],
              [SIDE, -390],
            ],
            kind: 'curve',
            color: '#ffffff',
            width: 30,
          },
          {
            at: [
              [-40, -250],
              [-60, -330],
              [-SIDE, -300],
              [-SIDE, -390],
            ],
            kind: 'curve',
            color: '#ffb937',
            width: 14,
          },
          {
            at: [
              [40, -250],
              [60, -330],
              [SIDE, -300],
              [SIDE, -390],
            ],
            kind: 'curve',
            color: '#ffb937',
            width: 14,
          },
        ]}
      />
      <sprite picture="Texture/herd/plot" {...WHOLE} y={-140}>
        {Array.from({ length: 7 }, (_, i) => (
          <figure source="Figures/npc_dog" animation="loop" {...inRows(i)} />
        ))}
      </sprite>
      <sprite picture="Texture/herd/plot" {...PART} x={-SIDE} y={-630}>
        {Array.from({ length: 3 }, (_, i) => (
          <figure source="Figures/npc_dolly" animation="loop" {...inColumns(i)} />
        ))}
      </sprite>
      <sprite picture="Texture/herd/plot-next" {...PART} x={SIDE} y={-630}>
        <label text="?" size={150} color="#5fb9e3" />
      </sprite>
    </node>
    <node y={tablet ? -660 : -1090 * scale} scale={tablet ? 0.86 : 1}>
      <OrangeButton name="BtnClear" text="清空" x={-262} y={0} width={186} height={112} />
      <figure source="Figures/npc_answer" animation="loop" y={-44} scale={1.25} />
      <GreenButton name="BtnOk" text="确定" x={262} y={0} width={186} height={112} />
    </node>
  </Stage>
);

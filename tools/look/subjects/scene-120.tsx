import { Ask } from '../../../assets/resources/Prefabs/pieces/kit.tsx';
import { height, Stage, tablet } from '../stage.tsx';

const STEP = 66.2;
const at = (number: number) => (number - 15) * STEP;
/** So that the mascot has room behind a ball on 10, and the goal on 20. */
const scale = tablet ? 0.8 : 0.92;
const ROW = ['11', '', '13', '', '15'];

/** What is missing? */
const row = (
  <node y={tablet ? 212 : height / 2 - 446} scale={tablet ? 0.66 : 1}>
    <sprite picture="Texture/ui/panel" width={716} height={188} y={-6} />
    {ROW.map((text, i) =>
      text ? (
        <label text={text} size={96} color="#5b3a1e" x={(i - 2) * 136} />
      ) : (
        <Ask kind="a" state={i === 1 ? 'next' : 'wait'} x={(i - 2) * 136} />
      ),
    )}
  </node>
);

/** The ball lies on the first number, the goal stands on the last one. */
export default (
  <Stage
    title={'填上少了的数，\n把球踢进球门！'}
    done={1}
    all={5}
    keypad
    ground={tablet ? 0.2 : 0.22}
    land="Texture/scene-stadium/land"
    line={tablet ? 500 : 520}
    above={row}
  >
    <node scale={scale}>
      <sprite picture="Texture/football/line" y={-44} />
      {Array.from({ length: 11 }, (_, i) => (
        <label text={`${i + 10}`} size={36} color="#5b3a1e" x={at(i + 10)} y={-54} />
      ))}
      <figure source="Figures/npc_goal_hou" animation="loop" x={at(15)} y={6} />
      <figure source="Figures/npc_mascot" animation="loop" x={at(11) - 50} y={6} />
      <figure source="Figures/npc_ball" animation="loop" x={at(11)} y={4} />
      <figure source="Figures/npc_goal_qian" animation="loop" x={at(15)} y={6} />
    </node>
  </Stage>
);

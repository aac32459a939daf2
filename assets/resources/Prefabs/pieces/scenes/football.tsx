import { type Children, Figure, Prefab, ref } from '#engine';
import { FormulaSheet } from '#script/question/frame/cells/FormulaSheet';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { INK } from '../question/cells.tsx';
import { Sheet } from '../question/formulaSheet.tsx';
import { keyboardPfb } from '../question/keypad.tsx';
import { GROUND, Scene, Sky } from './scene.tsx';

const STEP = 66.2;
const NUMBERS = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20];
const ROW = 188;

export const pitchParts = {
  contentNode: ref('Content'),
  keyboardPfb,
  stage: ref('Content/Pitch', SceneFit),
  sheet: ref('Content/Sheet', FormulaSheet),
  pbFootball: new Prefab('Football', <figure name="Football" source="Figures/npc_ball" />),
  footballContainer: ref('Content/Pitch/Line/Balls'),
  spCharacter: ref('Content/Pitch/Line/Kicker', Figure),
  spGoalFront: ref('Content/Pitch/Line/GoalFront', Figure),
  spGoalBack: ref('Content/Pitch/Line/GoalBack', Figure),
};

/** The stadium with its number line. Everything on the line counts from the place of 10. */
export function Pitch({
  name,
  view,
  gap,
  behind,
  before,
}: {
  name: string;
  view: Children;
  /** Between the parts of what is asked. */
  gap: number;
  /** On the line behind the ball, and in front of the goal. */
  behind: Children;
  before?: Children;
}) {
  return (
    <Scene
      name={name}
      view={view}
      land={
        <>
          <Sky />
          <sprite name="Stadium" picture="Texture/scene-stadium/land" anchorY={1} />
        </>
      }
    >
      <node name="Pitch">
        <SceneFit
          top={GROUND + ROW + 40}
          above={230}
          below={120}
          width={888}
          largest={1.27}
          spare={0.75}
          land={ref('/Land/Stadium')}
          line={510}
        />
        <sprite picture="Texture/football/line" y={-52} />
        <node name="Line" x={-5 * STEP} y={6}>
          {NUMBERS.map((number, i) => (
            <label text={`${number}`} size={57} scaleX={0.86} color={INK.given} x={i * STEP} y={-63} />
          ))}
          <figure name="GoalBack" source="Figures/npc_goal_hou" />
          {behind}
          <figure name="Kicker" source="Figures/npc_mascot" x={-50} />
          <node name="Balls" />
          <figure name="GoalFront" source="Figures/npc_goal_qian" />
          {before}
        </node>
      </node>
      <Sheet height={ROW} gap={gap} />
    </Scene>
  );
}

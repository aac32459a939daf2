import { Figure, Prefab, ref } from '#engine';
import { FormulaSheet } from '#script/question/frame/cells/FormulaSheet';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { Abacus122 } from '#script/question/views/lands/abacus/Abacus122';
import { Bead122 } from '#script/question/views/lands/abacus/Bead122';
import { TopicView122 } from '#script/question/views/lands/abacus/TopicView122';
import { CountingFrame, RODS } from '../../pieces/question/countingFrame.tsx';
import { Sheet } from '../../pieces/question/formulaSheet.tsx';
import { keyboardPfb } from '../../pieces/question/keypad.tsx';
import { GROUND, Hills, Scene } from '../../pieces/scenes/scene.tsx';

const SHEET = 152;

const bead = new Prefab(
  'Bead122',
  <figure name="Bead122" source="Figures/npc_count">
    <Bead122 spine={ref('', Figure)} />
  </figure>,
);

export default (
  <Scene
    name="TopicView_122"
    view={
      <TopicView122
        hasHill
        contentNode={ref('Content')}
        keyboardPfb={keyboardPfb}
        stage={ref('Content/Stage', SceneFit)}
        abacus={ref('Content/Stage/Abacus', Abacus122)}
        sheet={ref('Content/Sheet', FormulaSheet)}
        resultSpine={ref('Content/Stage/Result', Figure)}
      />
    }
    land={<Hills />}
  >
    <node name="Stage">
      <SceneFit top={GROUND + SHEET + 24} above={290} below={290} width={520} largest={1.2} />
      <CountingFrame name="Abacus">
        <Abacus122 beadPfb={bead} onesContainer={ref('Ones')} tensContainer={ref('Tens')} />
        <node name="Tens" x={-RODS.apart / 2} y={RODS.floor} />
        <node name="Ones" x={RODS.apart / 2} y={RODS.floor} />
      </CountingFrame>
      <figure name="Result" source="Figures/effects_win" active={false} />
    </node>
    <Sheet height={SHEET} />
  </Scene>
);

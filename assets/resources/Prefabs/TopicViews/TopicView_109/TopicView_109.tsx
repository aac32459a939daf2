import { Figure, ref } from '#engine';
import { FormulaSheet } from '#script/question/frame/cells/FormulaSheet';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { TopicView109 } from '#script/question/views/lands/circuit/TopicView109';
import { sheetCells } from '../../pieces/question/formulaSheet.tsx';
import { keyboardPfb } from '../../pieces/question/keypad.tsx';
import { GROUND, Hills, Scene } from '../../pieces/scenes/scene.tsx';

/** Height of the wires, and where the sheet with both results ends. */
const WIRE = 150;
const TOP = -96;

export default (
  <Scene
    name="TopicView_109"
    view={
      <TopicView109
        hasHill
        contentNode={ref('Content')}
        keyboardPfb={keyboardPfb}
        stage={ref('Content/Board', SceneFit)}
        firstSheet={ref('Content/Board/First', FormulaSheet)}
        secondSheet={ref('Content/Board/Second', FormulaSheet)}
        circuits={[ref('Content/Board/Wire', Figure), ref('Content/Board/Lamp', Figure)]}
      />
    }
    land={<Hills />}
  >
    <node name="Board">
      <SceneFit top={GROUND + 20} above={290} below={290} width={740} largest={1.1} />
      <figure name="Wire" source="Figures/npc_wire" y={TOP - 10} />
      <figure name="Lamp" source="Figures/npc_circuit" y={TOP - 10} />
      <sprite name="First" picture="Texture/ui/panel" width={430} height={150} x={-130} y={TOP + WIRE + 56}>
        <FormulaSheet {...sheetCells} />
        <layout name="Row" type="row" resize="container" spacingX={10} y={6} />
      </sprite>
      <sprite name="Second" picture="Texture/ui/panel" width={716} height={176} y={TOP - 88}>
        <FormulaSheet {...sheetCells} />
        <layout name="Row" type="row" resize="container" spacingX={14} y={6} />
      </sprite>
    </node>
  </Scene>
);

import { Figure, ref } from '#engine';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { Land118 } from '#script/question/views/lands/gophers/Land118';
import { TopicView118 } from '#script/question/views/lands/gophers/TopicView118';
import { GROUND, Scene, Sky } from '../../pieces/scenes/scene.tsx';

const ROW = 424;
const holes = ['Land', 'Land-001', 'Land-002', 'Land-003'];

export default (
  <Scene
    name="TopicView_118"
    view={
      <TopicView118
        contentNode={ref('Content')}
        lands={holes.map((name) => ref(`Content/Burrows/${name}`, Land118))}
      />
    }
    land={
      <>
        <Sky />
        <sprite name="Garden" picture="Texture/scene-burrows/land" anchorY={1} />
      </>
    }
  >
    <node name="Burrows">
      <SceneFit
        top={GROUND}
        bottom={20}
        above={390}
        below={ROW + 60}
        largest={1.2}
        spare={0.6}
        land={ref('/Land/Garden')}
        line={530}
      />
      {holes.map((name, i) => (
        <node name={name} x={i % 2 ? 186 : -186} y={i < 2 ? 0 : -ROW} width={364} height={410} anchorY={0.13}>
          <Land118 spine={ref('Gopher', Figure)} />
          <figure name="Gopher" source="Figures/npc_question" animation="loop_0" />
        </node>
      ))}
    </node>
  </Scene>
);

import { Figure, Prefab, ref } from '#engine';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { TopicView114 } from '#script/question/views/boards/cars/TopicView114';
import { answerCard, NumberCell, numberBlank, SignCell } from '../../pieces/question/cells.tsx';
import { GROUND, Hills, Scene, SceneTray, Sky } from '../../pieces/scenes/scene.tsx';

const TRAY = 300;

export default (
  <Scene
    name="TopicView_114"
    view={
      <TopicView114
        contentNode={ref('Content')}
        topicNodes={ref('Content/Road/Sum')}
        answerNodes={ref('Content/Tray/Cards')}
        answerItemPfb={answerCard(204)}
        originalNumber_prefab={new Prefab('Number', <NumberCell size={104} color="#ffffff" />)}
        originalSymbol_prefab={new Prefab('Sign', <SignCell size={96} color="#ffe27a" />)}
        playerNumber_prefab={numberBlank}
        gbeanSp={ref('Content/Road/Bean', Figure)}
        carSp={ref('Content/Road/Car', Figure)}
      />
    }
    land={
      <>
        <Sky />
        <Hills />
      </>
    }
  >
    <node name="Road">
      <SceneFit top={GROUND} bottom={TRAY} above={400} below={170} largest={1.3} />
      <figure name="Bean" source="Figures/npc_flagger" animation="idle" x={-230} y={126} />
      <sprite picture="Texture/road/road" />
      <node name="Sum" />
      <figure name="Car" source="Figures/npc_car" animation="null" y={-70} />
    </node>
    <SceneTray height={TRAY}>
      <layout name="Cards" type="row" resize="container" spacingX={26} y={10} />
    </SceneTray>
  </Scene>
);

import { Figure, Label, Prefab, ref, Sprite } from '#engine';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { QuestionBoard106 } from '#script/question/views/boards/caterpillar/QuestionBoard106';
import { TopicView106 } from '#script/question/views/boards/caterpillar/TopicView106';
import { answerCard } from '../../pieces/question/cells.tsx';
import { GROUND, Scene, SceneTray, Sky } from '../../pieces/scenes/scene.tsx';

const TRAY = 380;

const plate = new Prefab(
  'QuestionBoard106',
  <node name="QuestionBoard106" width={130} height={170}>
    <QuestionBoard106
      plate={ref('Plate', Sprite)}
      txt={ref('Plate/Number', Label)}
      rightEffect={ref('Plate/Burst', Figure)}
    />
    <sprite name="Plate" scale={0.95}>
      <label name="Number" size={84} width={108} shrink />
      <figure name="Burst" source="Figures/effects_right" />
    </sprite>
  </node>,
);

export default (
  <Scene
    name="TopicView_106"
    view={
      <TopicView106
        contentNode={ref('Content')}
        optionPfb={answerCard(122, 140)}
        questionBoardPrefab={plate}
        optionsNode={ref('Content/Tray/Cards')}
        caterpillarConatainer={ref('Content/Log')}
        caterpillars={['Figures/npc_worm_3', 'Figures/npc_worm_4', 'Figures/npc_worm_5']}
        rightAudio="Audio/PVE/topic_106/right_chick"
        wrongAudio="Audio/PVE/topic_106/wrong_chick"
      />
    }
    land={
      <>
        <Sky />
        <sprite name="Garden" picture="Texture/scene-garden/land" anchorY={1} />
      </>
    }
  >
    <node name="Log">
      <SceneFit
        top={GROUND}
        bottom={TRAY}
        above={330}
        below={200}
        largest={1.35}
        spare={0.55}
        land={ref('/Land/Garden')}
        line={700}
      />
      {/* The land keeps its size there, and its sunflower must not reach the bubble. */}
      <PadChange of={SceneFit} values={{ largest: 1.02, spare: 1 }} />
    </node>
    <SceneTray height={TRAY}>
      <layout name="Cards" type="grid" perLine={5} resize="container" spacingX={20} spacingY={16} y={8} />
    </SceneTray>
  </Scene>
);

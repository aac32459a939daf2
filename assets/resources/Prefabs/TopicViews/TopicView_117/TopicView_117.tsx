import { Figure, Prefab, ref, Socket } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { BoxItem117 } from '#script/question/views/boards/conveyor/BoxItem117';
import { TopicView117 } from '#script/question/views/boards/conveyor/TopicView117';
import { BlankCell } from '../../pieces/question/cells.tsx';
import { keyboardPfb } from '../../pieces/question/keypad.tsx';
import { GROUND, Hills, Scene, Sky } from '../../pieces/scenes/scene.tsx';

/** 58 across: large enough to be counted. */
const fruit = new Prefab('Fruit', <figure name="Fruit" source="Figures/npc_fruit" scale={58 / 76} />);

function Box({ turn }: { turn: number }) {
  return (
    <node name={`Box${turn}`}>
      <Socket part={`box_${turn}`} />
      <BoxItem117 fruitPfb={fruit} first={ref('First')} second={ref('Second')} />
      <sprite picture="Texture/conveyor/crate" x={-176} y={76} />
      <sprite picture="Texture/conveyor/crate" x={176} y={76} />
      <node name="First" x={-176} y={82} />
      <node name="Second" x={176} y={82} />
    </node>
  );
}

export default (
  <Scene
    name="TopicView_117"
    view={
      <TopicView117
        contentNode={ref('Content')}
        keyboardPfb={keyboardPfb}
        stage={ref('Content/Yard', SceneFit)}
        box1Sp={ref('Content/Yard/Conveyor/Box1', BoxItem117)}
        box2Sp={ref('Content/Yard/Conveyor/Box2', BoxItem117)}
        ConveyorSp={ref('Content/Yard/Conveyor', Figure)}
        gbeanSp={ref('Content/Yard/Bean', Figure)}
        rightEffect={ref('Content/Yard/Stars', Figure)}
        answerNode={ref('Content/Yard/Bubble/Answer', Blank)}
        fruiteSprite={ref('Content/Yard/Bubble/Fruit', Figure)}
      />
    }
    land={
      <>
        <Sky />
        <Hills />
      </>
    }
  >
    <node name="Yard">
      <SceneFit top={GROUND} above={470} below={190} largest={1.35} />
      <figure name="Bean" source="Figures/npc_picker" animation="idle" x={-200} y={130} />
      <sprite
        name="Bubble"
        picture="Texture/art/bubble"
        width={330}
        height={180}
        x={90}
        y={300}
        active={false}
      >
        <figure name="Fruit" source="Figures/npc_fruit" animation="loop_0" x={-74} scale={1.2} />
        <BlankCell name="Answer" width={136} x={56} />
      </sprite>
      <figure name="Conveyor" source="Figures/npc_conveyor" animation="loop">
        <Box turn={1} />
        <Box turn={2} />
      </figure>
      <figure name="Stars" source="Figures/effect_right" y={200} />
    </node>
  </Scene>
);

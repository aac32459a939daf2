import { Align, Button, Figure, handler, Prefab, ref } from '#engine';
import { Animal124 } from '#script/question/views/lands/dollies/Animal124';
import { Land124 } from '#script/question/views/lands/dollies/Land124';
import { Option124 } from '#script/question/views/lands/dollies/Option124';
import { animalCfgs } from '#script/question/views/lands/dollies/TopicDefine124';
import { TopicView124 } from '#script/question/views/lands/dollies/TopicView124';
import { GreenButton, OrangeButton } from '../../pieces/buttons.tsx';
import { Line } from '../../pieces/question/circles.tsx';
import { Plot, plotParts } from '../../pieces/scenes/plots.tsx';
import { Hills, Playground, Scene } from '../../pieces/scenes/scene.tsx';

const WHOLE = { width: 690, height: 250, y: 320 };
const PART = { width: 270, height: 540, y: -175 };
const ASIDE = 196;
/** Of what the child uses, along the lower edge. */
const TOOLS = 214;

const figure = new Prefab(
  'Animal124',
  <figure name="Animal124" source="Figures/npc_dog">
    <Animal124 spine={ref('', Figure)} />
  </figure>,
);

export default (
  <Scene
    name="TopicView_124"
    view={
      <TopicView124
        hasHill
        contentNode={ref('Content')}
        animalCfgs={animalCfgs}
        option={ref('Content/Tools/Option124', Option124)}
        rightSpine={ref('Content/Playground/Cheer', Figure)}
        landContainer={ref('Content/Playground/Lands')}
        links={ref('Content/Playground/Links')}
        addendLand={ref('Content/Playground/Lands/Land124_V_Left', Land124)}
        summandLand={ref('Content/Playground/Lands/Land124_V_Right', Land124)}
        sumLand={ref('Content/Playground/Lands/Land124_H', Land124)}
        btnClear={ref('Content/Tools/BtnClear', Button)}
        btnOk={ref('Content/Tools/BtnOk', Button)}
      />
    }
    land={<Hills />}
  >
    <Playground width={710} height={900} below={TOOLS}>
      <node name="Links">
        <Line from={[-60, 220]} to={[-ASIDE, 70]} kind="gold" />
        <Line from={[60, 220]} to={[ASIDE, 70]} kind="gold" />
      </node>
      <node name="Lands">
        <Plot name="Land124_V_Left" {...PART} x={-ASIDE}>
          <Land124 {...plotParts} animalPfb={figure} side={-1} />
        </Plot>
        <Plot name="Land124_V_Right" {...PART} x={ASIDE}>
          <Land124 {...plotParts} animalPfb={figure} />
        </Plot>
        <Plot name="Land124_H" {...WHOLE}>
          <Land124 {...plotParts} animalPfb={figure} />
        </Plot>
      </node>
      <figure name="Cheer" source="Figures/effects_win" active={false} />
    </Playground>
    <node name="Tools">
      <Align centerX={0} bottom={TOOLS / 2} />
      <OrangeButton
        name="BtnClear"
        text="清空"
        x={-262}
        width={186}
        height={112}
        handlers={[handler('/', TopicView124, 'onClickClear')]}
      />
      <figure
        name="Option124"
        source="Figures/npc_answer"
        y={-54}
        scale={1.25}
        width={250}
        height={170}
        anchorY={0.2}
      >
        <Option124 spine={ref('', Figure)} />
      </figure>
      <GreenButton
        name="BtnOk"
        text="确定"
        x={262}
        width={186}
        height={112}
        handlers={[handler('/', TopicView124, 'onClickOk')]}
      />
    </node>
  </Scene>
);

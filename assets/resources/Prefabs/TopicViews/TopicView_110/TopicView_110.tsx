import { Align, Figure, Label, Prefab, ref, Socket } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { FruitItem110 } from '#script/question/views/boards/hippo/FruitItem110';
import { Option110 } from '#script/question/views/boards/hippo/Option110';
import { QuestionBoard110 } from '#script/question/views/boards/hippo/QuestionBoard110';
import { TopicView110 } from '#script/question/views/boards/hippo/TopicView110';
import { INK } from '../../pieces/question/cells.tsx';
import { GROUND, Scene, Sky } from '../../pieces/scenes/scene.tsx';

/** Of the leaves, along the lower edge. */
const TRAY = 252;
/** From the middle to a frame's. */
const ASIDE = 232;

const leaf = new Prefab(
  'Option110',
  <node name="Option110" width={238} height={200}>
    <node name="Leaf">
      <Option110 txt={ref('Text', Label)} coinSp={ref('Coin', Figure)} bgSp={ref('Ripple', Figure)} />
      <figure name="Ripple" source="Figures/npc_leaf" skin="ripple" scale={0.92} />
      <figure name="Coin" source="Figures/npc_leaf" scale={0.92} />
      <label name="Text" size={124} width={140} shrink />
    </node>
  </node>,
);

const fruit = new Prefab(
  'FruitItem110',
  <figure name="FruitItem110" source="Figures/npc_fruit">
    <FruitItem110 fruit={ref('', Figure)} />
  </figure>,
);

function Board({ name, x = 0, y = 0, scale = 1 }: { name: string; x?: number; y?: number; scale?: number }) {
  return (
    <node name={name} width={120} height={136} x={x} y={y} scale={scale} active={false}>
      <QuestionBoard110 targetOption={ref('Slot', Option110)} frame={ref('Slot/Frame')} />
      <node name="Slot">
        <Option110 txt={ref('Text', Label)} />
        <sprite name="Frame" picture="Texture/art/a-next" />
        <label name="Text" size={100} width={112} shrink />
      </node>
    </node>
  );
}

const sides = [
  ['Left', -ASIDE],
  ['Right', ASIDE],
] as const;

export default (
  <Scene
    name="TopicView_110"
    view={
      <TopicView110
        contentNode={ref('Content')}
        optionPfb={leaf}
        optionsNode={ref('Content/Tray')}
        questionBoard110={ref('Content/Pond/Hippo/Meal/Sign', QuestionBoard110)}
        questionBoard112_left={ref('Content/Pond/Hippo/Meal/Left', QuestionBoard110)}
        questionBoard112_right={ref('Content/Pond/Hippo/Meal/Right', QuestionBoard110)}
        fruitItem110={fruit}
        masterSp={ref('Content/Pond/Hippo', Figure)}
        frameLeft={ref('Content/Pond/Hippo/FrameLeft/Frame', Figure)}
        frameRight={ref('Content/Pond/Hippo/FrameRight/Frame', Figure)}
        wrong_effect={ref('Content/Pond/Splash', Figure)}
        right_effect={ref('Content/Pond/Stars', Figure)}
        containers={[ref('Content/Pond/Hippo/Meal/FruitLeft'), ref('Content/Pond/Hippo/Meal/FruitRight')]}
        leftLabel={ref('Content/Pond/Hippo/Meal/NumeralLeft', Label)}
        rightLabel={ref('Content/Pond/Hippo/Meal/NumeralRight', Label)}
        left119Label={ref('Content/Pond/Hippo/FrameLeft/Number', Label)}
        right119Label={ref('Content/Pond/Hippo/FrameRight/Number', Label)}
        operator={ref('Content/Pond/Hippo/Meal/Operator', Label)}
      />
    }
    land={
      <>
        <Sky />
        <sprite name="Pond" picture="Texture/scene-pond/land" anchorY={1} />
      </>
    }
  >
    <node name="Pond">
      <SceneFit
        top={GROUND - 26}
        bottom={TRAY}
        onPad={{ bottom: 30, right: 290 }}
        above={400}
        below={636}
        land={ref('/Land/Pond')}
        line={470}
      />
      <figure name="Hippo" source="Figures/mpc_monster">
        {sides.map(([side], i) => (
          <node name={`Frame${side}`}>
            <Socket part={`npc_frame_${i + 1}`} />
            <figure name="Frame" source="Figures/npc_frame_1" />
            <label name="Number" size={104} width={150} shrink color={INK.given} y={-20} />
          </node>
        ))}
        <node name="Meal">
          <Socket part="fruit_all" />
          {sides.map(([side, x]) => (
            <>
              <node name={`Fruit${side}`} x={x} />
              <label name={`Numeral${side}`} size={96} color={INK.given} x={x} y={-222} />
            </>
          ))}
          <label name="Operator" size={120} color={INK.sign} y={14} active={false} />
          <Board name="Sign" />
          <Board name="Left" x={-ASIDE} y={-212} scale={0.8} />
          <Board name="Right" x={ASIDE} y={-212} scale={0.8} />
        </node>
      </figure>
      <figure name="Splash" source="Figures/effect_wrong" animation="null" y={60} />
      <figure name="Stars" source="Figures/effect_right" animation="null" y={120} />
    </node>
    <node name="Tray" height={TRAY}>
      <Align bottom={0} />
      <PadAlign edges={{ right: 160, bottom: 480 - TRAY / 2 }} />
    </node>
  </Scene>
);

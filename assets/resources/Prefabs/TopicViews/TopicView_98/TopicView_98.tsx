import { Align, Button, Figure, handler, Label, Prefab, ref, Socket } from '#engine';
import { Customer } from '#script/question/views/farm/restaurant/Customer';
import { CustomerManager } from '#script/question/views/farm/restaurant/CustomerManager';
import { Plate } from '#script/question/views/farm/restaurant/Plate';
import { TopicView98 } from '#script/question/views/farm/restaurant/TopicView98';
import { INK } from '../../pieces/question/cells.tsx';
import { things } from '../../pieces/question/things.tsx';
import { Hills, Scene, SceneTray } from '../../pieces/scenes/scene.tsx';

const TRAY = 340;

const plate = new Prefab(
  'Plate',
  <figure name="Plate" source="Figures/plate" width={236} height={250} anchorY={0.2}>
    <Plate spPlate={ref('', Figure)} container={ref('container')} />
    <Button />
    <node name="container">
      <Socket part="example" />
    </node>
  </figure>,
);

const customer = new Prefab(
  'Customer',
  <figure name="Customer" source="Figures/customer">
    <Customer
      spCustomer={ref('', Figure)}
      container={ref('container')}
      sprBubbles={[ref('Thought/Small'), ref('Thought/Middle'), ref('Thought/Big')]}
    />
    <node name="container">
      <Socket part="ld_panzi" />
    </node>
    <node name="Thought" x={76} y={226}>
      <sprite name="Small" picture="Texture/restaurant/thought-small" scale={0.6} />
      <sprite name="Middle" picture="Texture/restaurant/thought-small" />
      <sprite name="Big" picture="Texture/restaurant/thought-big" />
    </node>
  </figure>,
);

/** The cook says what to do. */
function Speech() {
  return (
    <sprite name="Speech" picture="Texture/art/bubble" width={456} height={116} x={88} y={264}>
      <Button handlers={[handler('/', TopicView98, 'sayTask')]} />
      <label
        name="Text"
        size={38}
        align="left"
        wrap={330}
        width={330}
        height={100}
        shrink
        x={-34}
        color={INK.given}
      />
      <sprite picture="Texture/art/speaker" x={176} />
    </sprite>
  );
}

export default (
  <Scene
    name="TopicView_98"
    view={
      <>
        <TopicView98
          showsTask={false}
          contentNode={ref('Content')}
          spCharacter={ref('Content/Street/Stall/Cook', Figure)}
          characterSocketNode={ref('Content/Street/Stall/Cook/Food')}
          plateContainer={ref('Content/Tray/Row')}
          pbPlate={plate}
          customerManager={ref('Content/Street/Stall/Queue', CustomerManager)}
          speech={ref('Content/Street/Stall/Speech/Text', Label)}
          sign={ref('Content/Street/Stall/Sign')}
        />
        {things}
      </>
    }
    land={<Hills top={430} />}
  >
    <node name="Street">
      <Align left={0} right={0} top={140} bottom={TRAY} />
      <node name="Stall" height={815} anchorY={0.4}>
        <Align centerX={0} centerY={0} />
        <sprite name="Sign" picture="Texture/restaurant/sign" y={536} />
        <sprite picture="Texture/restaurant/stall-back" y={178} />
        <figure name="Cook" source="Figures/cook" animation="idle" x={-232} y={-8}>
          <node name="Food">
            <Socket part="example" />
          </node>
        </figure>
        <sprite picture="Texture/restaurant/awning" y={412} />
        <sprite picture="Texture/restaurant/stall-counter" y={-148} />
        <Speech />
        <node name="Queue" x={-66} y={-316}>
          <CustomerManager pbCustomer={customer} />
        </node>
      </node>
    </node>
    <SceneTray height={TRAY}>
      <layout name="Row" type="row" resize="container" spacingX={16} y={-92} />
    </SceneTray>
  </Scene>
);

import { handler, Prefab, ref } from '#engine';
import { OriginalEqualVertical } from '#script/question/views/basic/columns/OriginalEqualVertical';
import { TopicViewVertical } from '#script/question/views/basic/columns/TopicViewVertical';
import { CreamButton, OrangeButton } from '../pieces/buttons.tsx';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, INK, NumberCell, SignCell } from '../pieces/question/cells.tsx';

const ROW = 112;
type Tap = 'advanceClick' | 'advanceCancelClick' | 'retreatClick' | 'retreatCancelClick';
const tap = (method: Tap) => [handler('/', OriginalEqualVertical, method)];
const aid = { x: 242, width: 132, height: 96, size: 40, active: false };

const bar = (
  <node name="EqualVertical" height={34}>
    <OriginalEqualVertical
      Button_advance={ref('Button_advance')}
      Button_advance_cancel={ref('Button_advance_cancel')}
      Button_retreat={ref('Button_retreat')}
      Button_retreat_cancel={ref('Button_retreat_cancel')}
      advance_number_node={ref('advance_number')}
      abdicate_dot_node={ref('abdicate_dot')}
    />
    <sprite name="Bar" picture="Texture/art/rule" width={300} height={11} />
    <sprite name="advance_number" picture="Texture/art/gold" width={56} height={52} active={false}>
      <label name="label" text="1" size={38} color={INK.given} y={2} />
    </sprite>
    <node name="abdicate_dot" active={false}>
      <label name="label" text="." size={120} color={INK.sign} y={34} />
    </node>
    <CreamButton name="Button_advance" text="进1" {...aid} handlers={tap('advanceClick')} />
    <OrangeButton name="Button_advance_cancel" text="进1" {...aid} handlers={tap('advanceCancelClick')} />
    <CreamButton name="Button_retreat" text="退1" {...aid} handlers={tap('retreatClick')} />
    <OrangeButton name="Button_retreat_cancel" text="退1" {...aid} handlers={tap('retreatCancelClick')} />
  </node>
);

export default (
  <Question name="TopicView_vertical" height={500}>
    <TopicViewVertical
      currentTopic_node={ref('currentTopic')}
      curTopic_node={ref('curTopic')}
      originalEqual_prefab={new Prefab('EqualVertical', bar)}
      originalNumber_prefab={new Prefab('Digit', <NumberCell size={104} height={ROW} />)}
      originalSymbol_prefab={new Prefab('Sign', <SignCell size={96} />)}
      playerNumber_prefab={new Prefab('Blank', <BlankCell width={168} height={124} />)}
      playerSymbol_prefab={new Prefab('SignBlank', <BlankCell width={122} height={124} />)}
    />
    <node name="curTopic">
      <label name="label" size={56} color="#a5865f" />
    </node>
    <node name="currentTopic" />
  </Question>
);

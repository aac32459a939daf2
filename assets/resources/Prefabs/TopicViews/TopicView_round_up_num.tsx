import { Prefab, ref } from '#engine';
import { TenFrame } from '#script/question/views/basic/tens/TenFrame';
import { TopicViewRoundUpNum } from '#script/question/views/basic/tens/TopicViewRoundUpNum';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, INK, NumberCell, SignCell } from '../pieces/question/cells.tsx';
import { Line } from '../pieces/question/circles.tsx';
import { Apples, GoldPlate } from '../pieces/question/tens.tsx';

/** The link's drawing reaches from the upper number down to the ten. */
const link = (
  <node name="Link">
    <sprite picture="Texture/art/link" y={-24} />
  </node>
);

const split = (
  <node name="Split">
    <Line from={[-12, 16]} to={[-75, -100]} />
    <Line from={[12, 16]} to={[75, -100]} />
  </node>
);

const part = (disc: 'plain' | 'gold') => (
  <sprite name="Part" picture={`Texture/art/disc-${disc}`}>
    <label name="label" size={66} color={INK.given} />
  </sprite>
);

export default (
  <Question name="TopicView_round_up_num" height={640}>
    <TopicViewRoundUpNum
      TopicContainer_node={ref('TopicContainer')}
      expressNumber_prefab={new Prefab('Number', <NumberCell size={96} />)}
      expressSymbol_prefab={new Prefab('Sign', <SignCell size={86} />)}
      expressResult_prefab={new Prefab('Result', <BlankCell width={138} height={124} />)}
      symbolDecompose_prefab={new Prefab('Split', split)}
      symbolLinkLine_prefab={new Prefab('Link', link)}
      part_prefab={new Prefab('Part', part('plain'))}
      tenPart_prefab={new Prefab('TenPart', part('gold'))}
      partBlank_prefab={new Prefab('PartBlank', <BlankCell width={100} height={100} isRound />)}
      ten_prefab={new Prefab('Ten', <GoldPlate text="10" />)}
      tenFrame={ref('apples', TenFrame)}
    />
    <node name="TopicContainer" y={86} scale={1.08} />
    <Apples y={-244} />
  </Question>
);

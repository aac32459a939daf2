import { handler, Label, Prefab, ref, Sprite } from '#engine';
import { ConnectLine } from '#script/question/views/linking/ConnectLine';
import { SelectItem58 } from '#script/question/views/linking/SelectItem58';
import { TopicView58 } from '#script/question/views/linking/TopicView58';
import { TileButton } from '../../pieces/buttons.tsx';
import { Question } from '../../pieces/level/frame.tsx';
import { INK } from '../../pieces/question/cells.tsx';
import { things } from '../../pieces/question/things.tsx';

const item = new Prefab(
  'SelectItem_58',
  <sprite name="SelectItem_58" picture="Texture/art/card" width={240} height={230}>
    <SelectItem58
      bg={ref('.', Sprite)}
      joinPoint={ref('join_point', Sprite)}
      result={ref('result', Sprite)}
      layout={ref('layout')}
      num={ref('num', Label)}
    />
    <node name="layout" width={190} height={196} y={5} />
    <label name="num" size={120} color={INK.given} y={5} />
    <sprite name="join_point" picture="Texture/art/dot-off" />
    <sprite name="result" y={96} active={false} />
  </sprite>,
);

const line = new Prefab(
  'ConnectLine',
  <sprite name="ConnectLine" picture="Texture/art/line" anchorX={0}>
    <ConnectLine sprite={ref('.', Sprite)} />
  </sprite>,
);

function Column({ name, x }: { name: string; x: number }) {
  return <layout name={name} type="column" resize="container" spacingY={26} x={x} />;
}

export default (
  <Question name="TopicView_58" height={742}>
    <TopicView58
      selectItemPfb={item}
      connectLinePfb={line}
      leftContainer={ref('columns/left')}
      rightContainer={ref('columns/right')}
      btnReset={ref('Tray/btn_reset')}
    />
    {things}
    <node name="columns">
      <Column name="left" x={-196} />
      <Column name="right" x={196} />
    </node>
    <node name="Tray" width={768} height={150} anchorY={0}>
      <TileButton
        name="btn_reset"
        sign="again"
        scale={1.2}
        y={90}
        handlers={[handler('/', TopicView58, 'onClickReset')]}
      />
    </node>
  </Question>
);

import { Align, BlockInput, ref, Sprite } from '#engine';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { PVEBattlePopup } from '#script/battle/monsters/PVEBattlePopup';
import { TopHead } from '#script/battle/monsters/TopHead';
import { PVEBattleLevelTopicController } from '#script/battle/table/PVEBattleLevelTopicController';
import { battleThings } from '#script/data/questions/battleThings';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { Countdown, TABLE, Table, tableFields, topicFields } from '../pieces/battle/table.tsx';
import { TileButton } from '../pieces/buttons.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;

const HEADS = ['blue', 'green', 'pink', 'red', 'yellow', 'boss'] as const;
/** Where the heads wait until they come in. */
const WAITING = 700;

/** In front of the monsters' cave. Its origin is the ground on which they fight. */
function Cave() {
  return (
    <node name="Land">
      <sprite picture="Texture/battle/cave" anchorY={0} y={40} scaleY={1.12}>
        <PadChange values={{ scaleY: 0.86 }} />
      </sprite>
      <sprite picture="Texture/battle/floor" type="simple" width={768} height={900} anchorY={1} y={60} />
      <sprite picture="Texture/battle/pebbles" y={-120} />
    </node>
  );
}

function Heads() {
  return (
    <node name="TopHead" width={446} height={88}>
      <Align centerX={-10} top={56} />
      <PadAlign edges={{ top: 22 }} />
      <TopHead
        bar={ref('Bg')}
        heads={HEADS.map((_, i) => ref(`HeadContainer/Head${i}`))}
        high={ref('HighContainer/High')}
        face={ref('HighContainer/High/Face', Sprite)}
        HeadMonsterSpriteFames={HEADS.map((name) => `Texture/monster/head-${name}` as const)}
      />
      <sprite name="Bg" picture="Texture/battle/heads" width={446} height={88} x={-WAITING} />
      <node name="HeadContainer">
        {HEADS.map((name, i) => (
          <node name={`Head${i}`} x={WAITING}>
            <sprite picture={`Texture/monster/head-${name}`} width={56} height={56} />
            <sprite
              name="Mask_tick"
              picture="Texture/battle/head-beaten"
              width={62}
              height={62}
              active={false}
            />
            <sprite name="B_tick" picture="Texture/ui/check" width={46} height={46} y={2} active={false} />
          </node>
        ))}
      </node>
      <node name="HighContainer">
        <sprite name="High" picture="Texture/battle/head-now" width={90} height={94} opacity={0}>
          <sprite name="Face" width={72} height={72} y={2} />
          <node name="Crown" active={false} />
        </sprite>
      </node>
    </node>
  );
}

export default (
  <node name="PVEBattlePopup">
    <PVEBattlePopup
      {...tableFields}
      PVEBattleTopicController={ref('Table/Topics', PVEBattleLevelTopicController)}
      MonsterContainer={ref('Floor/MonsterContainer')}
      BeanMonsterContainer={ref('Floor/BeanMonsterContainer')}
      topHead={ref('TopHead', TopHead)}
    />
    {all}
    <BlockInput />
    <sprite name="Dusk" picture="Texture/battle/dusk" type="simple">
      {all}
    </sprite>
    <Cave />
    <node name="Floor">
      <SceneFit
        top={200}
        bottom={TABLE.phone}
        onPad={{ top: 120, bottom: TABLE.tablet }}
        above={458}
        below={70}
        width={690}
        largest={1.15}
        spare={0.75}
        land={ref('/Land')}
      />
      <node name="MonsterContainer" x={186} />
      <node name="BeanMonsterContainer" x={-190} />
    </node>
    <Table controller={<PVEBattleLevelTopicController {...topicFields} things={battleThings} />} />
    <Heads />
    <node name="Clock" width={132} height={146}>
      <Align right={0} top={20} />
      <PadAlign edges={{ top: -12 }} />
      <Countdown scale={0.78} />
    </node>
    <node name="Corner" width={96} height={96}>
      <Align left={22} top={48} />
      <PadAlign edges={{ left: 14, top: 12 }} />
      <TileButton name="BackBtn" sign="back" />
    </node>
  </node>
);

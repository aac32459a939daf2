import { Align, BlockInput, handler, ref } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { PVPBattlePopup } from '#script/battle/king/PVPBattlePopup';
import { KingBattleAI } from '#script/battle/robot/KingBattleAI';
import { KingBattleDataConfig } from '#script/battle/robot/KingBattleDataConfig';
import { KingBattleTopicController } from '#script/battle/table/KingBattleTopicController';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { blueKing, redKing } from '../../pieces/battle/kings.tsx';
import { Countdown, TABLE, Table, tableFields, topicFields } from '../../pieces/battle/table.tsx';
import { TileButton } from '../../pieces/buttons.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;

const FLOWERS = [
  ['tulip', -340, 0, 84],
  ['blossom', -262, -30, 50],
  ['mushroom', -30, -8, 66],
  ['blossom', 52, 40, 44],
  ['tulip', 260, -20, 76],
  ['sunflower', 338, 18, 106],
] as const;

/** A wide meadow under an evening sky. Its origin is the ground on which the towers stand. */
function Meadow() {
  return (
    <node name="Land">
      <sprite picture="Texture/ui/burst" scale={3.4} y={270} opacity={120} />
      <sprite picture="Texture/scenery/cloud-1" x={-250} y={540} scale={1.1} />
      <sprite picture="Texture/scenery/cloud-2" x={268} y={630} scale={1.2} />
      <sprite picture="Texture/scenery/hills-far" y={170} />
      <sprite picture="Texture/scenery/hills-near" y={96} />
      <sprite picture="Texture/backdrop/ground" type="simple" width={768} height={900} anchorY={1} y={20} />
      {FLOWERS.map(([name, x, y, size]) => (
        <sprite picture={`Texture/scenery/${name}`} x={x} y={y - 116} width={size} height={size} />
      ))}
    </node>
  );
}

export default (
  <node name="PVPBattlePopup">
    <KingBattleDataConfig />
    <KingBattleAI />
    <PVPBattlePopup
      {...tableFields}
      AIComponent={ref('.', KingBattleAI)}
      topicControllerComponent={ref('Table/Topics', KingBattleTopicController)}
      kings_node={ref('kings_node')}
      redKing_prefab={redKing}
      blueKing_prefab={blueKing}
    />
    {all}
    <BlockInput />
    <sprite name="Sky" picture="Texture/battle/sky" type="simple">
      {all}
    </sprite>
    <Meadow />
    <node name="kings_node">
      <SceneFit
        top={200}
        bottom={TABLE.phone}
        onPad={{ top: 116, bottom: TABLE.tablet }}
        above={560}
        below={76}
        width={720}
        largest={1.16}
        spare={0.7}
        land={ref('/Land')}
      />
    </node>
    <Table controller={<KingBattleTopicController {...topicFields} />} />
    <node name="Clock" width={132} height={146}>
      <Align centerX={0} top={48} />
      <PadAlign edges={{ top: 6 }} />
      <Countdown />
    </node>
    <node name="Corner" width={96} height={96}>
      <Align left={22} top={48} />
      <PadAlign edges={{ left: 14, top: 12 }} />
      <TileButton
        name="BackBtn"
        sign="back"
        handlers={[handler('/', PVPBattlePopup, 'onClickKingBattleBackBtn')]}
      />
    </node>
  </node>
);

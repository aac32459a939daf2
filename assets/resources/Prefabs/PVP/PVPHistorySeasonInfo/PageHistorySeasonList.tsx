import { Align, handler, Label, Mask, ref, ScrollView, Sprite, VirtualList } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { PageHistorySeasonList } from '#script/battle/season/PageHistorySeasonList';
import { SeasonListItem } from '#script/battle/season/SeasonListItem';
import { GreenButton } from '../../pieces/buttons.tsx';
import { LIST_WIDTH, PageGround } from '../../pieces/pages.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
const ROW = 212;

/** Its year, where it has one, takes the place above. */
const row = (
  <node name="PVPSeasonListItem" width={LIST_WIDTH} height={ROW}>
    <SeasonListItem
      danSprite={ref('Row/ICON', Sprite)}
      rankName={ref('Row/Name', Label)}
      seasonIndexLabel={ref('Row/SeasonInfo', Label)}
      desLabel={ref('Row/KnowledgePoint', Label)}
      time={ref('Row/Time', Label)}
      splitTitleNode={ref('YearNode')}
      splitTitleLabel={ref('YearNode/YearLabel', Label)}
    />
    <node name="YearNode" width={LIST_WIDTH} height={84}>
      <Align top={0} />
      <label name="YearLabel" size={46} color={INK.given} anchorX={0} x={-330} />
    </node>
    <sprite name="Row" picture="Texture/ui/row" width={LIST_WIDTH} height={ROW - 16}>
      <Align bottom={8} />
      <sprite name="ICON" width={168} height={168} x={-246} y={4} />
      <label name="Name" size={44} color={INK.given} anchorX={0} x={-146} y={56} />
      <label name="SeasonInfo" size={36} color="#f0872a" anchorX={1} x={318} y={56} />
      <label
        name="KnowledgePoint"
        size={32}
        color="#8a6a45"
        align="left"
        anchorX={0}
        width={460}
        height={44}
        shrink
        x={-146}
        y={2}
      />
      <label name="Time" size={28} color="#9b8672" anchorX={0} x={-146} y={-46} />
    </sprite>
  </node>
);

export default (
  <node name="PageHistorySeasonList">
    <PageHistorySeasonList
      listSeason={ref('ScrollViewV', VirtualList)}
      emptyNode={ref('NoSeasonList')}
      rowHeight={ROW}
    />
    <PageGround title="王者成就" />
    <node name="ScrollViewV" width={LIST_WIDTH}>
      <Align top={160} bottom={190} />
      <ScrollView content={ref('view/content')} />
      <VirtualList item={row} render={handler('/', PageHistorySeasonList, 'onListRender')} spacing={4} />
      <node name="view" width={LIST_WIDTH}>
        {all}
        <Mask />
        <node name="content" width={LIST_WIDTH} />
      </node>
    </node>
    <node name="NoSeasonList" y={40} active={false}>
      <PadFitNodes fitSelf fitScale={0.8} />
      <sprite
        name="NoSeasonImg"
        picture="Texture/DanSpriteFrame/King"
        width={300}
        height={300}
        opacity={110}
        y={190}
      />
      <label text="徽章空空如也？" size={50} color={INK.given} y={-30} />
      <label
        text="前往王者对战开始挑战， 将赛季徽章收入囊中！"
        size={38}
        lineHeight={54}
        wrap={520}
        color="#8a6a45"
        y={-122}
      />
    </node>
    <GreenButton name="GotoPVP" text="前往王者对战" size={48} width={420} height={126}>
      <Align bottom={44} centerX={0} />
    </GreenButton>
  </node>
);

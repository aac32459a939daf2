import { Align, handler, Label, Mask, ref, ScrollView, Sprite, VirtualList } from '#engine';
import { PadChange, PadFitNodes } from '#script/app/widgets/PadFitNodes';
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

/** The king's hall. Its floor begins below the page's middle. */
function Hall() {
  return (
    <node name="Hall">
      {all}
      <sprite picture="Texture/hall/wall" type="simple">
        {all}
      </sprite>
      <sprite picture="Texture/hall/floor" anchorY={1} y={-170}>
        <PadChange values={{ y: -110 }} />
      </sprite>
      {[1, -1].map((side) => (
        <node>
          <Align top={0} />
          <PadChange values={{ scaleY: 0.7 }} />
          <sprite picture="Texture/hall/drape" anchorY={1} x={-352 * side} scaleX={side} />
        </node>
      ))}
    </node>
  );
}

export default (
  <node name="PageHistorySeasonList">
    <PageHistorySeasonList
      listSeason={ref('ScrollViewV', VirtualList)}
      emptyNode={ref('NoSeasonList')}
      rowHeight={ROW}
    />
    <PageGround title="王者成就">
      <Hall />
    </PageGround>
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
    <node name="NoSeasonList" active={false}>
      <PadFitNodes fitSelf fitScale={0.66} />
      <sprite name="NoSeasonImg" picture="Texture/hall/hooks" y={340} />
      <sprite picture="Texture/hall/throne" x={156} y={-34} scale={0.94} />
      <figure source="Figures/king" animation="point" scaleX={-1.42} scaleY={1.42} x={-96} y={-280} />
      <sprite picture="Texture/ui/panel" width={640} height={210} y={-400}>
        <label text="徽章空空如也？" size={46} color={INK.given} y={50} />
        <label
          text="前往王者对战开始挑战， 将赛季徽章收入囊中！"
          size={34}
          lineHeight={48}
          wrap={360}
          color="#8a6a45"
          y={-32}
        />
      </sprite>
    </node>
    <GreenButton name="GotoPVP" text="前往王者对战" size={48} width={420} height={126}>
      <Align bottom={44} centerX={0} />
    </GreenButton>
  </node>
);

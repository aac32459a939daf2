import {
  Align,
  BlockInput,
  Button,
  handler,
  Label,
  Mask,
  Prefab,
  ref,
  ScrollView,
  VirtualList,
} from '#engine';
import { PageBookPrint } from '#script/parents/workbooks/PageBookPrint';
import { GreenButton, TileButton } from '../pieces/buttons.tsx';
import { CARD_WIDTH, PageHead, QuietGround, TYPE } from '../pieces/study/parents.tsx';
import { chapterTab, gradeIcon, sheetRow, termButton } from '../pieces/study/workbooks.tsx';

const TABS = 608;
const all = <Align left={0} right={0} top={0} bottom={0} />;

export default (
  <node name="PageBookPrint" width={768} height={1663}>
    <PageBookPrint
      listHorizontalChapter={ref('Chapters/List', VirtualList)}
      listBottomKnowledge={ref('Sheets/List', VirtualList)}
      gradeContainer={ref('topPopup/root/Grades')}
      pbGradeIconItem={new Prefab('BookPrintListItemGradeIcon', gradeIcon)}
      termContainer={ref('topPopup/root/Terms')}
      pbTermItem={new Prefab('BookPrintListItemTerm', termButton)}
      btnChooseGrade={ref('Head/btnChooseGrade/Label', Label)}
      topPopup={ref('topPopup')}
    />
    {all}
    <QuietGround />
    <PageHead title="口算册" onBack={handler('/', PageBookPrint, 'onTapClose')}>
      <sprite name="btnChooseGrade" picture="Texture/ui/pill" width={216} height={84} x={258}>
        <Button handlers={[handler('/', PageBookPrint, 'showGradeChoosePopup')]} />
        <label name="Label" size={36} color={TYPE.text} x={-16} y={3} />
        <sprite picture="Texture/ui/arrow-down" x={78} y={2} scale={0.8} />
      </sprite>
    </PageHead>
    <node name="Chapters" width={768} height={100}>
      <Align top={156} centerX={0} />
      <node name="List" width={TABS} height={100} x={-52}>
        <ScrollView content={ref('view/content')} horizontal vertical={false} />
        <VirtualList
          item={chapterTab}
          render={handler('/', PageBookPrint, 'onListHorizontalChapterRender')}
        />
        <node name="view" width={TABS} height={100}>
          <Mask />
          <node name="content" height={100} />
        </node>
      </node>
      <TileButton
        name="SwitchChapter"
        sign="menu"
        x={322}
        handlers={[handler('/', PageBookPrint, 'onTapSwitchChapter')]}
      />
    </node>
    <sprite name="Sheets" picture="Texture/ui/row" width={CARD_WIDTH}>
      <Align top={268} bottom={-40} centerX={0} />
      <node name="List" width={CARD_WIDTH}>
        <Align top={14} bottom={40} />
        <ScrollView content={ref('view/content')} />
        <VirtualList item={sheetRow} render={handler('/', PageBookPrint, 'onListBottomKnowledgeRender')} />
        <node name="view" width={CARD_WIDTH}>
          <Align top={0} bottom={0} />
          <Mask />
          <node name="content" width={CARD_WIDTH} />
        </node>
      </node>
    </sprite>
    <node name="topPopup">
      {all}
      <sprite name="Dismiss" picture="Texture/ui/shade" opacity={150}>
        {all}
        <BlockInput />
        <Button transition="none" handlers={[handler('/', PageBookPrint, 'hideGradeChoosePopup')]} />
      </sprite>
      <sprite name="root" picture="Texture/ui/row" width={768} height={900} blocksTouch>
        <Align top={0} centerX={0} />
        <layout name="Grades" type="grid" perLine={4} resize="container" width={720} y={190} />
        <layout name="Terms" type="row" resize="container" y={-170} />
        <GreenButton
          name="Confirm"
          text="确定"
          size={50}
          width={420}
          y={-310}
          handlers={[handler('/', PageBookPrint, 'onConfirmGradeAndTerm')]}
        />
      </sprite>
    </node>
  </node>
);

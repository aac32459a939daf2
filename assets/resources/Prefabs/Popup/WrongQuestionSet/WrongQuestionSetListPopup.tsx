import { Align, Button, handler, Mask, ref, ScrollView, VirtualList } from '#engine';
import { AdEffectNode } from '#script/activity/ads/AdEffectNode';
import { WrongQuestionSetListPopup } from '#script/book/WrongQuestionSetListPopup';
import { OrangeButton } from '../../pieces/buttons.tsx';
import { Flowers } from '../../pieces/level/result.tsx';
import { PageGround } from '../../pieces/pages.tsx';
import { Meadow } from '../../pieces/scenes/meadow.tsx';
import { gradeTab, NothingHere, OpenBanner, solvedRow } from '../../pieces/study/book.tsx';

const WIDTH = 704;

export default (
  <node name="WrongQuestionSetListPopup" width={768} height={1663}>
    <WrongQuestionSetListPopup
      ListNode={ref('Bottom/QuestionList', VirtualList)}
      ListGradeNode={ref('Bottom/Grades', VirtualList)}
      adNode={ref('Ad')}
      adEffectNode={ref('Ad/Picture', AdEffectNode)}
      bottomNode={ref('Bottom')}
      failureNode={ref('Bottom/Failure')}
    />
    <PageGround title="错题本" back="BackBtn">
      <Meadow />
      <Flowers />
    </PageGround>
    <OpenBanner />
    <node name="Bottom" width={WIDTH}>
      <Align top={150} bottom={30} centerX={0} />
      <sprite name="Sheet" picture="Texture/ui/row" width={WIDTH}>
        <Align top={0} bottom={0} />
      </sprite>
      <node name="Title" width={WIDTH} height={70}>
        <Align top={20} />
        <label name="Text" text="已消灭的错题" size={46} anchorX={0} x={-318} />
      </node>
      <node name="Grades" width={680} height={120}>
        <Align top={92} />
        <ScrollView content={ref('view/content')} horizontal vertical={false} />
        <VirtualList
          item={gradeTab}
          render={handler('/', WrongQuestionSetListPopup, 'onListGradeRender')}
          spacing={12}
        />
        <node name="view" width={680} height={120}>
          <Mask />
          <node name="content" height={120} />
        </node>
      </node>
      <node name="QuestionList" width={690}>
        <Align top={220} bottom={24} />
        <ScrollView content={ref('view/content')} />
        <VirtualList item={solvedRow} render={handler('/', WrongQuestionSetListPopup, 'onListRender')} />
        <node name="view" width={690}>
          <Align top={0} bottom={0} />
          <Mask />
          <node name="content" width={690} />
        </node>
      </node>
      <NothingHere name="Tip1" text={'消灭的错题会住在这里，\n快去消灭第一道吧！'}>
        <figure source="Figures/mascot" animation="idle" scale={1.9} />
      </NothingHere>
      <NothingHere name="Tip2" text={'错题本是空的，\n你真棒！'}>
        <figure source="Figures/mascot" animation="point" scale={2} x={-126} />
        <figure source="Figures/lastBubble" animation="pop" x={186} y={320} />
      </NothingHere>
      <NothingHere name="Failure" text={'错题本没打开，\n看看网络好不好？'}>
        <figure source="Figures/mascot" animation="droop" scale={1.9} />
        <OrangeButton name="RetryBtn" text="再试一次" size={46} width={300} height={116} y={-120} />
      </NothingHere>
    </node>
    <node name="Ad" width={WIDTH} height={340} active={false}>
      <Align bottom={30} centerX={0} />
      <Button
        handlers={[
          handler('/Ad/Picture', AdEffectNode, 'onClick'),
          handler('/', WrongQuestionSetListPopup, 'onClickLinkCourse'),
        ]}
      />
      <sprite name="Bg" picture="Texture/ui/row" width={WIDTH} height={340} />
      <sprite name="Picture" width={WIDTH - 32} height={308}>
        <AdEffectNode />
      </sprite>
    </node>
  </node>
);

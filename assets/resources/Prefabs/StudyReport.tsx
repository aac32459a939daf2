import { Align, Button, handler, Label, ref, Sprite } from '#engine';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { QRcode } from '#script/parents/report/QRcode';
import { StudyReport } from '#script/parents/report/StudyReport';
import { CreamButton, GreenButton } from './pieces/buttons.tsx';
import { Card, Column, Measure, QuietGround, RateRing, TYPE } from './pieces/study/parents.tsx';

const SHARE = 164;
/** What the share bar claims above its edge: the report ends there. */
const MARGIN = 74;
/** The sky begins above the edge of the screen, past the column's padding. */
const ABOVE = 16;
/** How much of the sea shows above the report. */
const VOYAGE = { phone: 400, tablet: 330 };
const POINTS = 3;
const PAGE = 'ScrollView/view/content/content';
const NUMBERS = `${PAGE}/Numbers/Room`;

export default (
  <node name="StudyReport" width={768} height={1663}>
    <StudyReport
      btnBack={ref('btnBack')}
      nickname={ref(`${PAGE}/Who/Room/nickname`, Label)}
      passTravels={ref(`${PAGE}/Who/Room/passTravels`, Label)}
      correctNumLabel={ref(`${NUMBERS}/correctNum/Parts/0`, Label)}
      correctRateLabel={ref(`${NUMBERS}/Rate/Parts/correctRate`, Label)}
      ring={ref(`${NUMBERS}/Rate/Ring`, Sprite)}
      minuteLabel={ref(`${NUMBERS}/time/Parts/0`, Label)}
      unitMinute={ref(`${NUMBERS}/time/Parts/分`)}
      secondLabel={ref(`${NUMBERS}/time/Parts/1`, Label)}
      knowledgePointContent={ref(`${PAGE}/Points/Rows`)}
      level={ref(`${PAGE}/Who/Room/level`, Sprite)}
      levelImgs={[
        'Texture/study/badge-1',
        'Texture/study/badge-2',
        'Texture/study/badge-3',
        'Texture/study/badge-4',
      ]}
      qrcodeNode={ref(`${PAGE}/qrcodeNode`)}
      qrcode={ref(`${PAGE}/qrcodeNode/Room/Code`, QRcode)}
      shareNode={ref('shareNode')}
      scrollViewNode={ref('ScrollView')}
    />
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <Column top={0} bottom={SHARE + MARGIN - 60}>
      <layout name="content" type="column" resize="container" width={768} spacingY={22}>
        <node width={768} height={VOYAGE.phone}>
          <PadChange values={{ height: VOYAGE.tablet }} />
          <sprite picture="Texture/study/voyage" anchorY={1} y={VOYAGE.phone / 2 + ABOVE}>
            <PadChange values={{ y: VOYAGE.tablet / 2 + ABOVE }} />
          </sprite>
        </node>
        <Card name="Who">
          <label
            text={'宝贝在浩瀚的数学海洋中前了一大步，\n继续加油挑战下一个知识点吧！'}
            size={36}
            lineHeight={54}
            color={TYPE.text}
          />
          <sprite picture="Texture/ui/row-line" width={640} height={3} />
          <node name="Room" width={640} height={96}>
            <sprite picture="Texture/heads/bean" x={-276} scale={0.68} />
            <label
              name="nickname"
              size={38}
              width={420}
              height={56}
              shrink
              align="left"
              color={TYPE.text}
              anchorX={0}
              x={-216}
              y={22}
            />
            <label name="passTravels" size={30} color={TYPE.quiet} anchorX={0} x={-216} y={-24} />
            <sprite name="level" picture="Texture/study/badge-1" x={264} y={-6} scale={0.68} />
          </node>
        </Card>
        <Card name="Numbers">
          <node name="Room" width={640} height={236}>
            <RateRing x={-198} />
            <Measure name="correctNum" text="正确题数" units={['道']} x={126} y={58} />
            <Measure name="time" text="练习时长" units={['分', '秒']} x={126} y={-62} />
          </node>
        </Card>
        <Card name="Points" title="我的学习收获">
          <layout name="Rows" type="column" resize="container" width={640}>
            {Array.from({ length: POINTS }, () => (
              <node width={640} height={60} active={false}>
                <sprite picture="Texture/ui/check" width={44} height={44} x={-290} />
                <richtext name="knowledge_point" size={32} color={TYPE.text} anchorX={0} x={-250} />
              </node>
            ))}
          </layout>
        </Card>
        <Card name="qrcodeNode">
          <node name="Room" width={640} height={190}>
            <sprite picture="Texture/ui/field" width={190} height={190} x={-214} />
            <sprite name="Code" type="simple" width={176} height={176} x={-214}>
              <QRcode />
            </sprite>
            <label
              text={'长按识别\n领取4-9岁儿童口算册'}
              size={32}
              lineHeight={48}
              color={TYPE.text}
              align="left"
              anchorX={0}
              x={-84}
              y={30}
            />
            <label text="关注“图米口算”公众号" size={27} color={TYPE.quiet} anchorX={0} x={-84} y={-58} />
          </node>
        </Card>
      </layout>
    </Column>
    <node name="shareNode" width={768} height={SHARE + MARGIN}>
      <Align bottom={0} />
      <sprite picture="Texture/ui/tray-tabs" width={768} height={SHARE} y={-MARGIN / 2} />
      <CreamButton
        name="Friend"
        text="分享给好友"
        size={40}
        width={330}
        height={104}
        x={-176}
        y={8 - MARGIN / 2}
        handlers={[handler('/', StudyReport, 'onClickShareToFriend')]}
      />
      <GreenButton
        name="Circle"
        text="分享到朋友圈"
        size={40}
        width={330}
        height={104}
        x={176}
        y={8 - MARGIN / 2}
        handlers={[handler('/', StudyReport, 'onClickShareToCircle')]}
      />
    </node>
    <node name="btnBack" width={84} height={84}>
      <Align left={28} top={44} />
      <Button handlers={[handler('/', StudyReport, 'onClickBack')]} />
      <sprite picture="Texture/ui/tile-back" />
    </node>
  </node>
);

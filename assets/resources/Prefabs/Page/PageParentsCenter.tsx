import {
  Align,
  Button,
  handler,
  Label,
  Mask,
  PageIndicator,
  PageView,
  Prefab,
  ref,
  ScrollView,
  Sprite,
} from '#engine';
import { PadAlign, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { LearningCard } from '#script/parents/page/LearningCard';
import { CompoundADBannerItem, CompoundADVedioItem } from '#script/parents/page/offers';
import { PageParentsCenter } from '#script/parents/page/PageParentsCenter';
import { TABS } from '../pieces/bars.tsx';
import { GreenButton, OrangeButton, TileButton } from '../pieces/buttons.tsx';
import {
  CARD_WIDTH,
  Card,
  Column,
  Line,
  Measure,
  QuietGround,
  RateRing,
  Tool,
  TYPE,
} from '../pieces/study/parents.tsx';

const BANNER = 236;
const HEAD = 206;
/** On a tablet the page is a column as wide as parents read easily. */
const ON_TABLET = 0.76;
const PAGE = 'root/Content/ScrollView/view/content';
const all = <Align left={0} right={0} top={0} bottom={0} />;

const banner = (
  <node name="CompoundADBannerItem" width={CARD_WIDTH} height={BANNER}>
    <CompoundADBannerItem imageCover={ref('imageCover', Sprite)} mark={ref('mark')} />
    <Button />
    <sprite
      name="imageCover"
      picture="Texture/study/banner"
      type="cover"
      width={CARD_WIDTH}
      height={BANNER}
    />
    <sprite name="mark" picture="Texture/ui/badge-dot" x={CARD_WIDTH / 2 - 14} y={BANNER / 2 - 10} />
  </node>
);

const belowCover = { width: 312, align: 'left', anchorX: 0, x: -156 } as const;

const video = (
  <node name="CompoundADVedioItem" width={316} height={286}>
    <CompoundADVedioItem
      videoCover={ref('root/videoCover', Sprite)}
      videoTitle={ref('root/videoInfo/videoTitle', Label)}
      videoDesc={ref('root/videoInfo/videoDesc', Label)}
      videoBtn={ref('videoBtn')}
    />
    <node name="root">
      <sprite name="videoCover" picture="Texture/lessons/plus" type="cover" width={316} height={183} y={50} />
      <node name="videoInfo">
        <Line name="videoTitle" size={34} color={TYPE.text} {...belowCover} y={-70} />
        <Line name="videoDesc" size={27} color={TYPE.quiet} {...belowCover} y={-112} />
      </node>
    </node>
    <node name="videoBtn" width={316} height={183} y={50}>
      <Button />
      <sprite picture="Texture/study/play" scale={0.64} x={119} y={-53} />
    </node>
  </node>
);

/** Knowledge points that the card has room for. */
const POINTS = 6;

const learning = (
  <Card name="Learning" title="学习情况">
    <LearningCard
      ring={ref('content/Rate/Ring', Sprite)}
      rate={ref('content/Rate/Parts/correctRate', Label)}
      correct={ref('content/correctNum/Parts/0', Label)}
      minutes={ref('content/time/Parts/0', Label)}
      points={ref('points')}
      content={ref('content')}
      nothing={ref('nothing')}
    />
    <node name="content" width={640} height={236}>
      <RateRing x={-206} />
      <Measure name="correctNum" text="正确题数" units={['道']} x={126} y={58} />
      <Measure name="time" text="练习时长" units={['分']} x={126} y={-62} />
    </node>
    <layout name="points" type="column" resize="container" width={656} spacingY={4}>
      {Array.from({ length: POINTS }, () => (
        <node name="Point" width={656} height={72}>
          <Line name="Name" size={32} color={TYPE.text} width={300} align="left" anchorX={0} x={-324} />
          <sprite picture="Texture/ui/bar-track" width={220} height={44} x={106} />
          <sprite name="Good" picture="Texture/ui/bar-green" width={220} height={44} anchorX={0} x={-4} />
          <sprite
            name="Practise"
            picture="Texture/ui/bar-orange"
            width={220}
            height={44}
            anchorX={0}
            x={-4}
          />
          <label
            name="Tip"
            text="多练练"
            size={32}
            color="#ffffff"
            outlineWidth={3}
            outlineColor="#d9701a"
            x={62}
          />
          <label name="Rate" size={32} color={TYPE.text} anchorX={1} x={324} />
        </node>
      ))}
    </layout>
    <node name="nothing" width={640} height={170}>
      <sprite picture="Texture/heads/bean" x={-252} scale={0.8} />
      <label
        text="练完第一关，这里就会告诉您：孩子学会了什么，哪里还要多练练。"
        size={34}
        lineHeight={54}
        color={TYPE.quiet}
        wrap={460}
        align="left"
        anchorX={0}
        x={-170}
      />
    </node>
  </Card>
);

export default (
  <node name="PageParentsCenter">
    <PageParentsCenter
      UserDesc_label={ref('User/LoginedNode/UserDesc', Label)}
      LoginedNode={ref('User/LoginedNode')}
      LoginBtn={ref('User/LoginBtn')}
      pageView={ref(`${PAGE}/Banner`, PageView)}
      linkCourseModule={ref(`${PAGE}/LinkCourse`)}
      videoModule={ref(`${PAGE}/Videos`)}
      videoListContainer={ref(`${PAGE}/Videos/List`)}
      bannerADModelItem={new Prefab('CompoundADBannerItem', banner)}
      videoADModelItem={new Prefab('CompoundADVedioItem', video)}
      backBtn={ref('User/BackBtn')}
      ContentScrollView={ref('root/Content/ScrollView', ScrollView)}
      signBtn={ref('User/SignBtn')}
    />
    {all}
    <PadFitNodes padFitNode={[ref('User'), ref('root')]} fitScale={ON_TABLET} />
    <QuietGround />
    <sprite picture="Texture/study/hills">
      <Align bottom={TABS.phone - 60} centerX={0} />
      <PadAlign edges={{ bottom: TABS.tablet - 60 }} />
    </sprite>
    <node name="User" width={768} height={140}>
      <Align top={44} centerX={0} />
      <PadAlign edges={{ top: 24 }} />
      <sprite name="Avatar" picture="Texture/heads/bean" x={-294} y={6}>
        <Button />
      </sprite>
      <label text="图米口算" size={44} color={TYPE.text} anchorX={0} x={-210} y={38} />
      <layout name="LoginedNode" type="row" resize="container" anchorX={0} x={-210} y={-28}>
        <label name="UserDesc" size={32} color={TYPE.quiet} />
        <node name="CopyNumberBtn" width={90} height={100}>
          <Button />
          <sprite picture="Texture/study/copy" />
        </node>
      </layout>
      <GreenButton name="LoginBtn" text="立即登录" size={36} width={210} height={92} x={-105} y={-36} />
      <OrangeButton
        name="SignBtn"
        width={184}
        height={100}
        x={160}
        y={30}
        handlers={[handler('/', PageParentsCenter, 'openSign')]}
      >
        <sprite picture="Texture/ui/coin" x={-48} y={6} scale={0.8} />
        <label text="签到" size={38} color="#ffffff" outlineWidth={3} outlineColor="#d9701a" x={30} y={6} />
        <sprite name="RedDot" picture="Texture/ui/badge-dot" x={84} y={42} />
      </OrangeButton>
      <TileButton name="SettingBtn" sign="settings" x={314} y={30} />
      <TileButton name="BackBtn" sign="back" x={214} y={4} active={false} />
    </node>
    <node name="root">
      <Align left={0} right={0} top={HEAD} bottom={TABS.phone} />
      <PadAlign edges={{ top: 24 + 160 * ON_TABLET, bottom: TABS.tablet }} />
      <node name="Content" width={768}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Column top={0}>
          <Card>
            <node width={672} height={164}>
              <layout type="row" resize="container">
                <Tool name="RatingBtn" picture="Texture/parents/rating" text="定级" />
                <Tool name="Achievement" picture="Texture/parents/achievement" text="成就" gleams />
                <Tool name="BookPrint" picture="Texture/parents/print" text="口算册" />
                <Tool name="TakePhotosToTheTopicBtn" picture="Texture/parents/photo" text="拍照判题" />
              </layout>
            </node>
          </Card>
          {learning}
          <node name="Banner" width={CARD_WIDTH} height={BANNER}>
            <PageView content={ref('view/content')} indicator={ref('Dots', PageIndicator)} />
            <node name="view" width={CARD_WIDTH} height={BANNER}>
              <Mask />
              <node name="content" />
            </node>
            <node name="Dots" y={-94}>
              <PageIndicator picture="Texture/ui/dot-on" cellSize={16} />
            </node>
          </node>
          <Card name="Videos" title="益智视频">
            <layout
              name="List"
              type="grid"
              perLine={2}
              resize="container"
              width={660}
              spacingX={20}
              spacingY={16}
            />
          </Card>
          <Card name="LinkCourse" title="福利中心" />
        </Column>
        <sprite name="BottomAD" picture="Texture/ui/row" width={CARD_WIDTH} height={140} active={false}>
          <Align bottom={-146} />
          <sprite
            name="BottomADSprite"
            picture="Texture/study/banner"
            type="cover"
            width={CARD_WIDTH - 16}
            height={124}
          />
          <node name="BottomADBtn" width={CARD_WIDTH} height={140}>
            <Button />
          </node>
        </sprite>
      </node>
    </node>
  </node>
);

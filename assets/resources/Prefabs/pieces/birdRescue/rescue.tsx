import {
  Align,
  BlockInput,
  type Children,
  handler,
  Label,
  Mask,
  type NodeProps,
  Prefab,
  ref,
  ScrollView,
  Sprite,
} from '#engine';
import { ActiveBirdRankItem } from '#script/birds/ranks/ActiveBirdRankItem';
import { RankBoard } from '#script/birds/ranks/RankBoard';
import { PVEBirdResultView } from '#script/birds/run/PVEBirdResultView';
import { hasDownloadPage } from '#script/data/AllConstEnum';
import { CloseButton, CreamButton, GreenButton, OrangeButton } from '../buttons.tsx';
import { Panel } from '../panels.tsx';

const INK = '#5b3a1e';
const QUIET = '#a5865f';

const BIRDS: readonly [skin: string, x: number, scale: number, animation: string][] = [
  ['blue', -238, 1, 'loop_1'],
  ['pink', -134, 1.06, 'loop_2'],
  ['yellow', 236, 1, 'loop_1'],
];

/** The mother bird at her nest, and who waits there. */
function Poster({ children, ...place }: NodeProps & { children?: Children }) {
  return (
    <sprite name="Poster" picture="Texture/birdRescue/poster" {...place}>
      <figure source="Figures/motherBird" animation="loop" scale={0.86} x={66} y={-48} />
      <sprite picture="Texture/birdRescue/nest" x={66} y={-62} />
      {BIRDS.map(([skin, x, scale, animation]) => (
        <figure
          source="Figures/bird"
          skin={skin}
          animation={animation}
          scale={scale * 0.92}
          x={x}
          y={x < -200 ? -66 : -72}
        />
      ))}
      {children}
    </sprite>
  );
}

/** One child of the national list. */
const rankItem = new Prefab(
  'ActiveBirdRankItem',
  <sprite name="ActiveBirdRankItem" picture="Texture/birdRescue/row" width={640} height={115}>
    <ActiveBirdRankItem
      RankLabel={ref('RankIcon/Rank', Label)}
      RankUserId={ref('UserId', Label)}
      ScoreLabel={ref('Points/Score', Label)}
      RankIconSprite={ref('RankIcon', Sprite)}
      Bg={ref('', Sprite)}
      BgOwn="Texture/birdRescue/row-own"
      RankIconSpriteFrames={[
        'Texture/birdRescue/medal-1',
        'Texture/birdRescue/medal-2',
        'Texture/birdRescue/medal-3',
        'Texture/birdRescue/medal-more',
      ]}
    />
    <sprite name="RankIcon" picture="Texture/birdRescue/medal-more" x={-252} y={4}>
      <label name="Rank" size={40} width={66} height={48} shrink color="#2b7fa8" y={3} />
    </sprite>
    <label name="UserId" size={44} align="left" anchorX={0} color={INK} x={-180} y={4} />
    <layout name="Points" type="row" resize="container" spacingX={8} anchorX={1} x={288} y={4}>
      <label name="Score" size={52} color="#f0872a" />
      <sprite picture="Texture/ui/star" width={48} height={48} />
    </layout>
  </sprite>,
);

/** The list; its height may change. */
export function RankPanel() {
  return (
    <Panel name="RankBg" width={704} height={640}>
      <RankBoard
        Content={ref('RankScrollView/view/Content')}
        RankScrollView={ref('RankScrollView', ScrollView)}
        ActiveBirdRankItemPrefab={rankItem}
      />
      <node name="RankScrollView" width={680}>
        <Align top={95} bottom={35} />
        <ScrollView content={ref('view/Content')} />
        <node name="view">
          <Align left={0} right={0} top={0} bottom={0} />
          <Mask />
          <layout name="Content" type="column" resize="container" spacingY={10} anchorY={1} />
        </node>
      </node>
      <Ribbon text="全国排名" />
    </Panel>
  );
}

/** On a panel's upper edge. */
function Ribbon({ text }: { text: string }) {
  return (
    <sprite picture="Texture/art/ribbon" width={420} height={96}>
      <Align top={-34} centerX={0} />
      <label text={text} size={44} color="#ffffff" outlineWidth={3} outlineColor="#b65d10" y={8} />
    </sprite>
  );
}

/** What it costs, if anything, and off it goes. */
function GoButton() {
  return (
    <GreenButton name="GoBtn" width={400} height={136} y={-300}>
      <layout name="GoldDes" type="row" resize="container" spacingX={10} y={7} active={false}>
        <sprite picture="Texture/ui/coin" width={70} height={70} />
        <label text="100 GO!" size={60} color="#ffffff" outlineWidth={4} outlineColor="#3d9a2b" />
      </layout>
      <label
        name="NoGoldDes"
        text="拯救小鸟GO!"
        size={54}
        color="#ffffff"
        outlineWidth={4}
        outlineColor="#3d9a2b"
        y={7}
      />
    </GreenButton>
  );
}

/** The poster itself: when, what for, and the way in. */
export function PosterBlock() {
  return (
    <node name="Top1" width={740} height={790}>
      <Panel width={740} height={790} />
      <Poster y={152} />
      <sprite name="Time" picture="Texture/ui/pill" width={560} height={70} y={-72}>
        <label name="TimeStr" size={32} color={QUIET} y={3} />
      </sprite>
      <label
        text="尽可能拯救更多小鸟，帮助鸟妈妈全家团聚！每拯救一只小鸟获取分数！"
        size={36}
        lineHeight={50}
        wrap={620}
        color={INK}
        y={-166}
      />
      <GoButton />
      <CloseButton name="Btn_Close" />
    </node>
  );
}

/** Heights of the score's plate, and of the birds on it. */
const SCORE = 376;
const STANDING = 236;

/** What a run has brought. */
export function ScoreBlock() {
  return (
    <node name="Top2" height={SCORE + STANDING} anchorY={SCORE / 2 / (SCORE + STANDING)}>
      <figure source="Figures/bird" skin="blue" animation="end_win" scale={1.25} x={-236} y={158} />
      <figure source="Figures/bird" skin="yellow" animation="end_win" scale={1.25} x={236} y={158} />
      <figure source="Figures/motherBird" animation="win" scale={0.9} y={140} />
      <Panel width={704} height={SCORE}>
        <Ribbon text="本次得分" />
      </Panel>
      <label name="score" size={132} color="#ff9a2e" outlineWidth={10} outlineColor="#ffffff" y={66} />
      <sprite name="Birds" picture="Texture/ui/field-sunk" width={300} height={76} x={-160} y={-90}>
        <label name="birdNum" size={34} color={INK} />
      </sprite>
      <sprite name="Time" picture="Texture/ui/field-sunk" width={300} height={76} x={160} y={-90}>
        <label name="useTime" size={34} color={INK} />
      </sprite>
    </node>
  );
}

export function BottomList() {
  return (
    <node name="BottomList" height={124}>
      <CreamButton name="GoBackHome" text="返回主页" width={290} height={124} x={-172} />
      <OrangeButton name="ButtonTryAgain" width={330} height={124} x={160}>
        <layout type="row" resize="container" spacingX={8} y={7}>
          <label text="再来一局" size={44} color="#ffffff" outlineWidth={3} outlineColor="#d9701a" />
          <sprite picture="Texture/ui/coin" width={54} height={54} />
          <label text="100" size={38} color="#ffffff" outlineWidth={3} outlineColor="#d9701a" />
        </layout>
      </OrangeButton>
    </node>
  );
}

/** Not yet: names what to practise first. */
export function AlmostBlock() {
  return (
    <>
      <figure source="Figures/bird" skin="pink" animation="loop_1" scale={1.5} x={-150} y={262} />
      <sprite picture="Texture/dialog/mung-normal" scale={1.3} x={76} y={406} />
      <Panel width={680} height={590} />
      <label text="只差一点点就可以拯救小鸟啦～" size={44} width={600} height={70} shrink y={206} />
      <sprite name="Point" picture="Texture/birdRescue/row-own" width={580} height={168} y={54}>
        <sprite picture="Texture/school/pencil" width={92} height={92} x={-216} y={4} />
        <label
          name="knowledgePoint"
          text="10以内的加与减"
          size={48}
          width={400}
          height={80}
          shrink
          color={INK}
          x={46}
          y={4}
        />
      </sprite>
      <CreamButton name="BackHome" text="返回主页" width={270} height={124} x={-158} y={-172} />
      <GreenButton name="GoToPractice" text="前往练习" width={290} height={124} x={152} y={-172} />
    </>
  );
}

/** The birds of one race against the clock. */
export function RaceResult() {
  return (
    <node name="body">
      <figure source="Figures/bird" skin="pink" animation="end_win" scale={1.25} x={-212} y={312} />
      <figure source="Figures/bird" skin="yellow" animation="end_win" scale={1.25} x={212} y={312} />
      <figure name="Bird" source="Figures/bird" skin="blue" animation="end_win" scale={1.9} y={310} />
      <Panel width={680} height={660} />
      <label text="本次得救小鸟数量" size={46} y={232} />
      <label
        name="lblCurrentScore"
        size={190}
        color="#ff9a2e"
        outlineWidth={12}
        outlineColor="#ffffff"
        y={88}
      />
      <sprite name="Best" picture="Texture/ui/field-sunk" width={520} height={82} y={-62}>
        <label name="lblHistoryBestScore" size={36} color="#8a6a45" />
      </sprite>
      <CreamButton
        name="ButtonBack"
        text="返回"
        width={220}
        height={124}
        x={hasDownloadPage ? -190 : 0}
        y={-202}
        handlers={[handler('/', PVEBirdResultView, 'onTapReturn')]}
      />
      {hasDownloadPage && (
        <GreenButton
          name="Button"
          text="下载"
          width={330}
          height={124}
          x={122}
          y={-202}
          handlers={[handler('/', PVEBirdResultView, 'onTapDownload')]}
        />
      )}
    </node>
  );
}

export function RaceAgain() {
  return (
    <node name="bodyTryAgain" active={false}>
      <sprite picture="Texture/ui/shade" width={3000} height={3000}>
        <BlockInput />
      </sprite>
      <sprite picture="Texture/dialog/mung-happy" scale={1.4} y={366} />
      <Panel width={640} height={430} />
      <label text={'小勇士，\n我们再来挑战一次吧！'} size={46} lineHeight={66} y={82} />
      <CreamButton
        name="ButtonExit"
        text="下次再说"
        width={250}
        height={124}
        x={-146}
        y={-96}
        handlers={[handler('/', PVEBirdResultView, 'onTapLeftGame')]}
      />
      <GreenButton
        name="ButtonTryAgain"
        text="再来一局"
        width={270}
        height={124}
        x={146}
        y={-96}
        handlers={[handler('/', PVEBirdResultView, 'onTapTryAgain')]}
      />
    </node>
  );
}

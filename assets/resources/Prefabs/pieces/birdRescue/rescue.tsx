import type { Children, NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { CreamButton, GreenButton, OrangeButton, TileButton } from '../buttons.tsx';
import { Panel } from '../panels.tsx';

const INK = '#5b3a1e';
const QUIET = '#a5865f';
/** From one row of the rank list to the next. */
export const PITCH = 125;
const ROW = { width: 640, height: 115 };

const BIRDS: readonly [skin: string, x: number, scale: number, animation: string][] = [
  ['blue', -238, 1, 'loop_1'],
  ['pink', -134, 1.06, 'loop_2'],
  ['yellow', 236, 1, 'loop_1'],
];

/** The mother bird at her nest, and who waits there. */
export function Poster({ children, ...place }: NodeProps & { children?: Children }) {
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

export interface RankProps extends NodeProps {
  place: number;
  user: string;
  score: string;
  own?: boolean;
}

/** One child of the national list. */
export function RankItem({ place, user, score, own, ...node }: RankProps) {
  const medal = place < 4 ? `medal-${place}` : 'medal-more';
  return (
    <sprite
      name="ActiveBirdRankItem"
      picture={`Texture/birdRescue/row${own ? '-own' : ''}` as PicturePath}
      {...ROW}
      {...node}
    >
      <sprite name="RankIcon" picture={`Texture/birdRescue/${medal}` as PicturePath} x={-252} y={4}>
        {place > 3 && (
          <label
            name="Rank"
            text={`${place}`}
            size={40}
            width={66}
            height={48}
            shrink
            color="#2b7fa8"
            y={3}
          />
        )}
      </sprite>
      <label name="UserId" text={user} size={44} align="left" anchorX={0} color={INK} x={-180} y={4} />
      <layout type="row" resize="container" spacingX={8} anchorX={1} x={288} y={4}>
        <label name="Score" text={score} size={52} color="#f0872a" />
        <sprite picture="Texture/ui/star" width={48} height={48} />
      </layout>
    </sprite>
  );
}

/** The list as it stands, cut to its height. */
export function RankList({
  title = '全国排名',
  rows,
  height = 560,
  children,
  ...place
}: NodeProps & { title?: string; rows: readonly RankProps[]; children?: Children }) {
  const room = (height as number) - 130;
  return (
    <Panel name="RankBg" width={704} height={height} {...place}>
      <mask name="RankScrollView" width={680} height={room} y={-30}>
        {rows.map((row, i) => (
          <RankItem {...row} y={room / 2 - PITCH / 2 - i * PITCH} />
        ))}
        {children}
      </mask>
      <sprite picture="Texture/art/ribbon" width={420} height={96} y={(height as number) / 2 - 14}>
        <label text={title} size={44} color="#ffffff" outlineWidth={3} outlineColor="#b65d10" y={8} />
      </sprite>
    </Panel>
  );
}

/** "100 GO!": what it costs, and off it goes. */
export function GoButton({ fee, ...place }: NodeProps & { fee: boolean }) {
  return (
    <GreenButton name="GoBtn" width={400} height={136} {...place}>
      {fee ? (
        <layout name="GoldDes" type="row" resize="container" spacingX={10} y={7}>
          <sprite picture="Texture/ui/coin" width={70} height={70} />
          <label text="100 GO!" size={60} color="#ffffff" outlineWidth={4} outlineColor="#3d9a2b" />
        </layout>
      ) : (
        <label
          name="NoGoldDes"
          text="拯救小鸟GO!"
          size={54}
          color="#ffffff"
          outlineWidth={4}
          outlineColor="#3d9a2b"
          y={7}
        />
      )}
    </GreenButton>
  );
}

/** The poster itself: when, what for, and the way in. */
export function PosterBlock({ fee, dates, ...place }: NodeProps & { fee: boolean; dates: string }) {
  return (
    <node name="Top1" {...place}>
      <Panel width={740} height={790} />
      <Poster y={152} />
      <sprite picture="Texture/ui/pill" width={560} height={70} y={-72}>
        <label name="TimeStr" text={dates} size={32} color={QUIET} y={3} />
      </sprite>
      <label
        text="尽可能拯救更多小鸟，帮助鸟妈妈全家团聚！每拯救一只小鸟获取分数！"
        size={36}
        lineHeight={50}
        wrap={620}
        color={INK}
        y={-166}
      />
      <GoButton fee={fee} y={-300} />
      <TileButton name="Btn_Close" sign="close" x={334} y={376} />
    </node>
  );
}

/** What a run has brought. */
export function ScoreBlock({
  score,
  birds,
  time,
  ...place
}: NodeProps & { score: string; birds: string; time: string }) {
  return (
    <node name="Top2" {...place}>
      <figure source="Figures/bird" skin="blue" animation="end_win" scale={1.25} x={-236} y={158} />
      <figure source="Figures/bird" skin="yellow" animation="end_win" scale={1.25} x={236} y={158} />
      <figure source="Figures/motherBird" animation="win" scale={0.9} y={140} />
      <Panel width={704} height={376} />
      <sprite picture="Texture/art/ribbon" width={420} height={96} y={180}>
        <label text="本次得分" size={44} color="#ffffff" outlineWidth={3} outlineColor="#b65d10" y={8} />
      </sprite>
      <label
        name="score"
        text={score}
        size={132}
        color="#ff9a2e"
        outlineWidth={10}
        outlineColor="#ffffff"
        y={66}
      />
      <sprite picture="Texture/ui/field-sunk" width={300} height={76} x={-160} y={-90}>
        <label name="birdNum" text={birds} size={34} color={INK} />
      </sprite>
      <sprite picture="Texture/ui/field-sunk" width={300} height={76} x={160} y={-90}>
        <label name="useTime" text={time} size={34} color={INK} />
      </sprite>
    </node>
  );
}

export function BottomList(place: NodeProps) {
  return (
    <node name="BottomList" {...place}>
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
export function AlmostPopup({ point }: { point: string }) {
  return (
    <node name="Body">
      <figure source="Figures/bird" skin="pink" animation="loop_1" scale={1.5} x={-150} y={262} />
      <sprite picture="Texture/dialog/mung-normal" scale={1.3} x={76} y={406} />
      <Panel width={680} height={590} />
      <label text="只差一点点就可以拯救小鸟啦～" size={44} width={600} height={70} shrink y={206} />
      <sprite name="Point" picture="Texture/birdRescue/row-own" width={580} height={168} y={54}>
        <sprite picture="Texture/school/pencil" width={92} height={92} x={-216} y={4} />
        <label
          name="knowledgePoint"
          text={point}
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
    </node>
  );
}

/** The birds of one race against the clock. */
export function RaceResult({ birds, best }: { birds: string; best: string }) {
  return (
    <node name="body">
      <figure source="Figures/bird" skin="pink" animation="end_win" scale={1.25} x={-212} y={312} />
      <figure source="Figures/bird" skin="yellow" animation="end_win" scale={1.25} x={212} y={312} />
      <figure name="Bird" source="Figures/bird" skin="blue" animation="end_win" scale={1.9} y={310} />
      <Panel width={680} height={660} />
      <label text="本次得救小鸟数量" size={46} y={232} />
      <label
        name="lblCurrentScore"
        text={birds}
        size={190}
        color="#ff9a2e"
        outlineWidth={12}
        outlineColor="#ffffff"
        y={88}
      />
      <sprite picture="Texture/ui/field-sunk" width={520} height={82} y={-62}>
        <label name="lblHistoryBestScore" text={best} size={36} color="#8a6a45" />
      </sprite>
      <CreamButton name="ButtonBack" text="返回" width={220} height={124} x={-190} y={-202} />
      <GreenButton name="Button" text="下载" width={330} height={124} x={122} y={-202} />
    </node>
  );
}

export function RaceAgain() {
  return (
    <node name="bodyTryAgain">
      <sprite picture="Texture/dialog/mung-happy" scale={1.4} y={366} />
      <Panel width={640} height={430} />
      <label text={'小勇士，\n我们再来挑战一次吧！'} size={46} lineHeight={66} y={82} />
      <CreamButton name="ButtonExit" text="下次再说" width={250} height={124} x={-146} y={-96} />
      <GreenButton name="ButtonTryAgain" text="再来一局" width={270} height={124} x={146} y={-96} />
    </node>
  );
}

import {
  Align,
  Button,
  Cover,
  Figure,
  handler,
  Label,
  Mask,
  Prefab,
  ProgressBar,
  ref,
  ScrollView,
  Sprite,
} from '#engine';
import { PageActivitySevenMissionIncentives } from '#script/activity/missions/PageActivitySevenMissionIncentives';
import { GestureDetector } from '#script/app/widgets/GestureDetector';
import { PadAlign, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { DebugSwitchVisible } from '#script/user/debug/DebugSwitchVisible';
import { dayRow } from '../../pieces/activity/missions.tsx';
import { Panel } from '../../pieces/panels.tsx';

/** Those in front last. */
const BUSHES = [
  [-300, -50, 0.9],
  [290, -54, 0.94],
  [-6, -56, 0.92],
  [-160, -72, 0.98],
  [150, -76, 1],
] as const;
const FLOWERS = [
  ['mushroom', -176, -206, 54],
  ['mushroom', -134, -220, 38],
  ['tulip', 168, -214, 56],
  ['tulip', 30, -240, 46],
] as const;

const all = <Align left={0} right={0} top={0} bottom={0} />;
const CARD = 'board/Lower/Card';
const BAR = 430;
const RIM = 8;
const INNER = BAR - 2 * RIM;

const tap = (name: 'onTapClose' | 'onTapAudio' | 'testAnimation') =>
  handler('/', PageActivitySevenMissionIncentives, name);

/** Grows from left to right towards the bear; a paw marks each two tasks. */
const progress = (
  <node name="Progress" x={-22}>
    <node name="progressBar" x={-BAR / 2}>
      <sprite picture="Texture/ui/bar-track" width={BAR} height={56} anchorX={0} />
      <sprite name="Bar" picture="Texture/ui/bar-orange" width={INNER} height={40} anchorX={0} x={RIM} />
      <ProgressBar bar={ref('Bar', Sprite)} progress={0} />
      {[2, 4].map((step) => (
        <sprite picture="Texture/activity/step" x={RIM + (INNER * step) / 6 - 22} />
      ))}
    </node>
    <sprite picture="Texture/home/activity-bear" x={BAR / 2 + 6} y={6} />
    <label name="lblProgress" text="0/6" size={46} color="#3c7f9c" x={BAR / 2 + 96} />
  </node>
);

const forest = (
  <node name="nodeSceneArea">
    <Align relative left={0} right={0} top={0} bottom={0.54} />
    <Mask />
    <node name="Ground">
      <Align bottom={0} centerX={0} />
      <figure name="spScene" source="Figures/bearForest" />
      <figure name="spBear" source="Figures/bearRun" active={false} />
    </node>
    <sprite name="sprSceneMask" picture="Texture/activity/cover" opacity={0}>
      {all}
    </sprite>
  </node>
);

const tasks = (
  <node name="Lower">
    <Align relative left={0} right={0} top={0.46} bottom={0} />
    <sprite picture="Texture/forest/hedge">
      <Align top={-70} centerX={0} />
    </sprite>
    {/* The forest's edge, until the tasks cover it. */}
    <node name="Meadow">
      <Align top={0} centerX={0} />
      {BUSHES.map(([x, y, scale]) => (
        <sprite picture="Texture/bear/bush" x={x} y={y} scale={scale} />
      ))}
      {FLOWERS.map(([thing, x, y, size]) => (
        <sprite picture={`Texture/scenery/${thing}`} width={size} height={size} x={x} y={y} />
      ))}
    </node>
    <Panel name="Card" width={744}>
      <Align top={-34} bottom={44} centerX={0} />
      <PadAlign edges={{ top: -60, bottom: 14 }} />
      <node name="Head" width={744} height={100}>
        <Align top={26} centerX={0} />
        <sprite name="btnAudio" picture="Texture/ui/tile-sound-on" x={-302}>
          <Button handlers={[tap('onTapAudio')]} />
        </sprite>
        {progress}
      </node>
      <node name="scrollView" width={724}>
        <Align top={184} bottom={20} centerX={0} />
        <ScrollView content={ref('view/nodeTaskList')} />
        <node name="view" width={724}>
          <Align top={0} bottom={0} centerX={0} />
          <Mask />
          <layout
            name="nodeTaskList"
            type="column"
            resize="container"
            width={724}
            spacingY={22}
            paddingTop={8}
            paddingBottom={70}
          />
        </node>
      </node>
      <label name="lblTaskTitle" text="每日任务" size={44}>
        <Align top={126} centerX={0} />
      </label>
      <figure name="fingerNode" source="Figures/finger" animation="click" x={238} y={-40} active={false} />
    </Panel>
  </node>
);

/** Above, the forest; below, what brings the bear out of it. */
export default (
  <node name="PageActivitySevenMissionIncentives">
    {all}
    <PageActivitySevenMissionIncentives
      sprTitle={ref('sprTitle', Sprite)}
      btnAudio={ref(`${CARD}/Head/btnAudio`, Button)}
      card={ref(CARD)}
      progressBar={ref(`${CARD}/Head/Progress/progressBar`, ProgressBar)}
      lblProgress={ref(`${CARD}/Head/Progress/lblProgress`, Label)}
      lblTaskTitle={ref(`${CARD}/lblTaskTitle`, Label)}
      pbPerDayTask={new Prefab('PageActivitySevenMissionIncentivesPerDayTask', dayRow)}
      scrollView={ref(`${CARD}/scrollView`, ScrollView)}
      nodeTaskList={ref(`${CARD}/scrollView/view/nodeTaskList`)}
      spBear={ref('board/nodeSceneArea/Ground/spBear', Figure)}
      spScene={ref('board/nodeSceneArea/Ground/spScene', Figure)}
      nodeSceneArea={ref('board/nodeSceneArea')}
      sprSceneMask={ref('board/nodeSceneArea/sprSceneMask', Sprite)}
      lblCountdown={ref('Countdown/lblCountdown', Label)}
      sprBearBorn={ref('sprBearBorn', Sprite)}
      spBearBorn={ref('Place/spBearBorn', Figure)}
      board={ref('board')}
      sprBg={ref('sprBg', Sprite)}
      sprBgTop={ref('board/sprBgTop', Sprite)}
      sprBgBottom={ref('board/sprBgBottom', Sprite)}
      sfForest="Texture/forest/clearing"
      spBearInteract={ref('Place/spBearInteract', Figure)}
      gestureDetector={ref('Place/gestureDetector', GestureDetector)}
      spFinger={ref('Place/spFinger', Figure)}
      fingerNode={ref(`${CARD}/fingerNode`)}
    />
    <PadFitNodes padFitNode={[ref('Place')]} fitScale={0.82} />
    {/* As large as the clearing that takes its place. */}
    <sprite name="sprBg" picture="Texture/backdrop/ground" type="simple" width={768} height={1880}>
      <Cover />
    </sprite>
    <node name="board">
      {all}
      {forest}
      <sprite name="sprBgTop" picture="Texture/forest/eaves">
        <Align top={0} centerX={0} />
        <PadAlign edges={{ top: -74 }} />
      </sprite>
      {tasks}
      <sprite name="sprBgBottom" picture="Texture/forest/hedge">
        <Align bottom={-14} centerX={0} />
        <PadAlign edges={{ bottom: -56 }} />
      </sprite>
    </node>
    <sprite name="sprTitle" picture="Texture/activity/sign" scale={0.9} x={44}>
      <Align top={0} />
      <PadAlign edges={{ top: -52 }} />
      <label
        text="完成6个任务，就能找到它啦！"
        size={40}
        color="#fffbe8"
        outlineWidth={6}
        outlineColor="#7c4a2b"
        y={-21}
      />
    </sprite>
    <sprite name="Countdown" picture="Texture/ui/pill" width={214} height={68}>
      <Align relative right={0.02} top={0.392} />
      <PadAlign edges={{ top: 0.366 }} />
      <sprite picture="Texture/activity/time" x={-76} y={3} scale={0.9} />
      <label name="lblCountdown" text="10天23时" size={32} x={20} y={2} />
    </sprite>
    <sprite name="sprBearBorn" picture="Texture/forest/clearing" active={false} />
    <node name="Place" y={-310}>
      <figure name="spBearBorn" source="Figures/bearBorn" scale={1.5} active={false} />
      <figure name="spBearInteract" source="Figures/bearFriend" scale={1.5} active={false} />
      <node name="gestureDetector" width={460} height={620} y={270} active={false}>
        <GestureDetector />
      </node>
      <figure name="spFinger" source="Figures/finger" animation="click" x={30} y={560} active={false} />
    </node>
    <sprite name="btnReturn" picture="Texture/ui/tile-back" x={-320}>
      <Align top={58} />
      <PadAlign edges={{ top: 14 }} />
      <Button handlers={[tap('onTapClose')]} />
    </sprite>
    <node name="testAnimation" width={150} height={60}>
      <Align left={16} bottom={16} />
      <DebugSwitchVisible />
      <Button handlers={[tap('testAnimation')]} />
      <label text="测试动画" size={28} />
    </node>
  </node>
);

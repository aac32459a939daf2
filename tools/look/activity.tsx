import {
  Align,
  Button,
  type Children,
  Component,
  Cover,
  Layout,
  Mask,
  type NodeProps,
  ProgressBar,
  ref,
  ScrollView,
  Sprite,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadAlign, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { GreenButton, OrangeButton } from '../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Panel } from '../../assets/resources/Prefabs/pieces/panels.tsx';
import { Still } from './film.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
const STEPS = 6;

export type TaskLook = 'open' | 'done' | 'claim' | 'locked';

interface Task {
  nth: number;
  name: string;
  look: TaskLook;
}

/** The lock lies on the picture of what is to do, so that "go" keeps its place. */
function TaskRow({ nth, name, look }: Task) {
  const dim = look === 'locked' ? 128 : 255;
  const ground = look === 'locked' ? 'open' : look;
  return (
    <node name="TaskItem" width={664} height={108}>
      <Button transition="none" />
      <sprite
        name="sprBg"
        picture={`Texture/activity/task-${ground}`}
        width={664}
        height={108}
        opacity={look === 'locked' ? 153 : 255}
      />
      <sprite
        name="sprTaskIcon"
        picture={`Texture/activity/task-${nth}` as PicturePath}
        x={-276}
        y={4}
        opacity={dim}
      />
      <label name="lblTaskName" text={name} size={35} align="left" anchorX={0} x={-222} y={4} opacity={dim} />
      {look === 'locked' && (
        <node name="btnLocked" width={100} height={100} x={-276}>
          <Button />
          <sprite picture="Texture/activity/lock" x={16} y={-10} />
        </node>
      )}
      {(look === 'open' || look === 'locked') && (
        <GreenButton name="btnGoToComplete" text="去完成" size={34} width={150} height={86} x={238} y={3} />
      )}
      {look === 'claim' && (
        <OrangeButton name="btnClaim" text="领取" size={36} width={150} height={86} x={238} y={3} />
      )}
      {look === 'done' && (
        <sprite name="sprCompleted" picture="Texture/activity/stamp" x={244} y={4} angle={-10} scale={0.86} />
      )}
    </node>
  );
}

function DayRow({ day, tasks }: { day: string; tasks: readonly Task[] }) {
  const locked = tasks[0]?.look === 'locked';
  return (
    <sprite
      name="PerDayTask"
      picture={locked ? 'Texture/activity/day-locked' : 'Texture/activity/day-open'}
      width={700}
      height={338}
    >
      <label
        name="lblDay"
        text={day}
        size={40}
        color="#ffffff"
        outlineWidth={5}
        outlineColor={locked ? '#8fa2b3' : '#3d9a2b'}
        x={-258}
        y={132}
      />
      <node name="container" y={-40}>
        <Layout type="column" resize="container" spacingY={12} />
        {tasks.map((task) => (
          <TaskRow {...task} />
        ))}
      </node>
    </sprite>
  );
}

/** Grows from left to right towards the bear; a paw marks each two tasks. */
function Progress({ done, ...place }: NodeProps & { done: number }) {
  const [length, rim] = [430, 8];
  const inner = length - 2 * rim;
  return (
    <node name="Progress" {...place}>
      <node name="progressBar" x={-length / 2}>
        <sprite picture="Texture/ui/bar-track" width={length} height={56} anchorX={0} />
        <sprite name="Bar" picture="Texture/ui/bar-orange" width={inner} height={40} anchorX={0} x={rim} />
        <ProgressBar bar={ref('Bar', Sprite)} progress={done / STEPS} />
        {[2, 4].map((step) => (
          <sprite picture="Texture/activity/step" x={rim + (inner * step) / STEPS - 22} />
        ))}
      </node>
      <sprite picture="Texture/home/activity-bear" x={length / 2 + 6} y={6} />
      <label name="lblProgress" text={`${done}/${STEPS}`} size={46} color="#3c7f9c" x={length / 2 + 96} />
    </node>
  );
}

export function BackButton() {
  return (
    <sprite name="btnReturn" picture="Texture/ui/tile-back" x={-320}>
      <Align top={58} />
      <PadAlign edges={{ top: 14 }} />
      <Button />
    </sprite>
  );
}

/** The whole page while the bear is being looked for. */
export function ActivityPage({
  done,
  scene,
  days,
  bear,
}: {
  done: number;
  scene: string;
  days: readonly { day: string; tasks: readonly Task[] }[];
  bear?: Children;
}) {
  return (
    <node name="ActivityPage">
      {all}
      <sprite name="sprBg" picture="Texture/backdrop/ground" type="simple">
        <Cover />
        {all}
      </sprite>
      <node name="board">
        {all}
        <node name="nodeSceneArea">
          <Align relative left={0} right={0} top={0} bottom={0.54} />
          <Mask />
          <node>
            <Align bottom={0} centerX={0} />
            <figure name="spScene" source="Figures/bearForest" animation={scene} />
            {bear}
          </node>
          <sprite name="sprSceneMask" picture="Texture/activity/cover" opacity={0}>
            {all}
          </sprite>
        </node>
        <sprite name="sprBgTop" picture="Texture/forest/eaves">
          <Align top={0} centerX={0} />
          <PadAlign edges={{ top: -74 }} />
        </sprite>
        <node name="Lower">
          <Align relative left={0} right={0} top={0.46} bottom={0} />
          <Panel name="Card" width={744}>
            <Align top={-34} bottom={44} centerX={0} />
            <PadAlign edges={{ top: -60, bottom: 14 }} />
            <node name="Head" width={744} height={100}>
              <Align top={26} centerX={0} />
              <sprite name="btnAudio" picture="Texture/ui/tile-sound-on" x={-302}>
                <Button />
              </sprite>
              <Progress done={done} x={-22} />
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
                >
                  {days.map((day) => (
                    <DayRow {...day} />
                  ))}
                </layout>
              </node>
            </node>
            <label name="lblTaskTitle" text="每日任务" size={44}>
              <Align top={126} centerX={0} />
            </label>
          </Panel>
        </node>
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
      <BackButton />
      <sprite name="Countdown" picture="Texture/ui/pill" width={214} height={68}>
        <Align relative right={0.02} top={0.392} />
        <PadAlign edges={{ top: 0.366 }} />
        <sprite picture="Texture/activity/time" x={-76} y={3} scale={0.9} />
        <label name="lblCountdown" text="10天23时" size={32} x={20} y={2} />
      </sprite>
    </node>
  );
}

/** The backdrop's colour grows from night to day while the bear is on its way. */
class Dawn extends Component {
  backdrop!: Sprite;
  moment = 0;

  protected override onLoad(): void {
    const light = Math.max(0, Math.min(1, (this.moment - 2.7) / 2));
    const tone = [63, 26, 0].map((from) => Math.round(from + (255 - from) * light));
    this.backdrop.color = `#${tone.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
    this.backdrop.node.opacity = 179 + 76 * light;
  }
}

/** All tasks are done and the bear comes out: one moment (seconds) of its animation. */
export function ComingOut({ moment }: { moment: number }) {
  return (
    <node name="ComingOut">
      {all}
      <ActivityPage done={6} scene="loop_2" days={daysOf('done', 'done', 'done', 'done', 'done', 'done')} />
      <sprite name="sprBearBorn" picture="Texture/forest/clearing" />
      <Dawn backdrop={ref('sprBearBorn', Sprite)} moment={moment} />
      <PadFitNodes padFitNode={[ref('Place')]} fitScale={0.82} />
      <node name="Place" y={-310}>
        <figure name="spBearBorn" source="Figures/bearBorn" scale={1.5}>
          <Still animation="play" time={moment} />
        </figure>
      </node>
    </node>
  );
}

const [LEVEL, VIDEO, BATTLE, BOOK, WIN] = [
  '完成1关口算练习',
  '观看知识点讲解视频',
  '参加1次王者对战',
  '查看1次口算册',
  '王者对战获得胜利',
];

/** Three days with their looks. */
export function daysOf(...looks: TaskLook[]) {
  const tasks = (
    [
      [1, LEVEL],
      [2, VIDEO],
      [9, LEVEL],
      [4, BATTLE],
      [6, BOOK],
      [8, WIN],
    ] as const
  ).map(([nth, name], i): Task => ({ nth, name, look: looks[i]! }));
  return ['第一天', '第二天', '第三天'].map((day, i) => ({ day, tasks: tasks.slice(2 * i, 2 * i + 2) }));
}

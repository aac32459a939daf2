import { Button, handler, Label, Layout, Prefab, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PageActivitySevenMissionIncentivesPerDayTask } from '#script/activity/missions/PageActivitySevenMissionIncentivesPerDayTask';
import { PageActivitySevenMissionIncentivesTaskItem } from '#script/activity/missions/PageActivitySevenMissionIncentivesTaskItem';
import { GreenButton, OrangeButton } from '../buttons.tsx';

const ROW = { width: 664, height: 108 };
const icons = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((nth) => `Texture/activity/task-${nth}` as PicturePath);

const tap = (name: 'onTapBg' | 'onTapLock' | 'onTapGoToComplete' | 'onTapCliam') =>
  handler('/', PageActivitySevenMissionIncentivesTaskItem, name);

/** The lock lies on the picture of what is to do, so that "go" keeps its place. */
const taskItem = (
  <node name="PageActivitySevenMissionIncentivesTaskItem" {...ROW}>
    <PageActivitySevenMissionIncentivesTaskItem
      sprBg={ref('sprBg', Sprite)}
      sprBgClaim={ref('sprBgClaim', Sprite)}
      sfBg={['Texture/activity/task-open', 'Texture/activity/task-done']}
      sprTaskIcon={ref('sprTaskIcon', Sprite)}
      sfTaskIcon={icons}
      lblTaskName={ref('lblTaskName', Label)}
      btnGoToComplete={ref('btnGoToComplete', Button)}
      btnClaim={ref('btnClaim', Button)}
      btnLocked={ref('btnLocked', Button)}
      sprCompleted={ref('Stamp/sprCompleted', Sprite)}
    />
    <Button transition="none" handlers={[tap('onTapBg')]} />
    <sprite name="sprBg" picture="Texture/activity/task-open" {...ROW} />
    <sprite name="sprBgClaim" picture="Texture/activity/task-claim" {...ROW} />
    <sprite name="sprTaskIcon" x={-276} y={4} />
    <label name="lblTaskName" size={35} align="left" anchorX={0} x={-222} y={4} />
    <node name="btnLocked" width={100} height={100} x={-276}>
      <Button handlers={[tap('onTapLock')]} />
      <sprite picture="Texture/activity/lock" x={16} y={-10} />
    </node>
    <GreenButton
      name="btnGoToComplete"
      text="去完成"
      size={34}
      width={150}
      height={86}
      x={238}
      y={3}
      handlers={[tap('onTapGoToComplete')]}
    />
    <OrangeButton
      name="btnClaim"
      text="领取"
      size={36}
      width={150}
      height={86}
      x={238}
      y={3}
      handlers={[tap('onTapCliam')]}
    />
    <node name="Stamp" x={244} y={4} angle={-10} scale={0.86}>
      <sprite name="sprCompleted" picture="Texture/activity/stamp" />
    </node>
  </node>
);

export const dayRow = (
  <sprite
    name="PageActivitySevenMissionIncentivesPerDayTask"
    picture="Texture/activity/day-open"
    width={700}
    height={338}
  >
    <PageActivitySevenMissionIncentivesPerDayTask
      lblDay={ref('lblDay', Label)}
      sprBg={ref('.', Sprite)}
      sfBg={['Texture/activity/day-locked', 'Texture/activity/day-open']}
      rims={['#8fa2b3', '#3d9a2b']}
      container={ref('container')}
      pbTaskItem={new Prefab('PageActivitySevenMissionIncentivesTaskItem', taskItem)}
    />
    <label name="lblDay" size={40} color="#ffffff" outlineWidth={5} x={-258} y={132} />
    <node name="container" y={-40}>
      <Layout type="column" resize="container" spacingY={12} />
    </node>
  </sprite>
);

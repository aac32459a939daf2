import { Figure, Label, ProgressBar, ref, Sprite } from '#engine';
import { BossBloodProgress } from '#script/battle/monsters/BossBloodProgress';
import { BossMonster } from '#script/battle/monsters/BossMonster';
import { LittleMonster } from '#script/battle/monsters/LittleMonster';
import { MungBeanMonster } from '#script/battle/monsters/MungBeanMonster';
import { Weather } from '#script/battle/table/Weather';
import { Health } from './table.tsx';
import { Thunder, thunder } from './weather.tsx';

/** What each of them has: a figure, a bar with a number, and what may come from above. */
const parts = {
  MonsterSkeleton: ref('Figure', Figure),
  weather: ref('.', Weather),
  redProgress_bar: ref('Health/Track', ProgressBar),
  redLabel: ref('Health/Label', Label),
};

/** The monsters look to the left, where the bean is. */
export function littleMonster(name: string, skin: string) {
  return (
    <node name={name} width={360} height={340}>
      <LittleMonster {...parts} />
      <Weather thunder={thunder} cloud={ref('Cloud', Figure)} />
      <figure name="Figure" source="Figures/monster" skin={skin} scale={1.16} />
      <Thunder />
      <figure name="Cloud" source="Figures/thunderCloud" scale={0.8} y={380} />
      <Health colour="red" width={210} y={290} />
    </node>
  );
}

/** Each has ten of the boss's health. */
const LIVES = [0, 1, 2, 3, 4];

export const boss = (
  // Its wings and tail are wide, and wider when it is strong: further in than the little ones, it has room for them.
  <node name="BossMonster" width={420} height={420} x={-76}>
    <BossMonster
      {...parts}
      Name="boss"
      BloodValue={LIVES.length * 10}
      BossBloodList={LIVES.map((i) => ref(`Health/Life${i}`, BossBloodProgress))}
    />
    <Weather thunder={thunder} cloud={ref('Cloud', Figure)} />
    <figure name="Figure" source="Figures/boss" x={-12} scale={0.82} />
    <Thunder />
    <figure name="Cloud" source="Figures/thunderCloud" scale={0.9} y={458} />
    <node name="Health" y={390}>
      <node name="Track">
        <ProgressBar />
      </node>
      <label name="Label" active={false} />
      <sprite picture="Texture/battle/health-track" width={300} height={48} />
      {LIVES.map((i) => (
        <node name={`Life${LIVES.length - 1 - i}`} x={(i - 2) * 54}>
          <BossBloodProgress BloodProgress={ref('.')} Progress_bar={ref('Track', ProgressBar)} />
          <sprite name="Track" picture="Texture/battle/health-off" width={50} height={32}>
            <ProgressBar bar={ref('Bar', Sprite)} progress={1} />
            <sprite
              name="Bar"
              picture="Texture/battle/health-red"
              width={50}
              height={32}
              anchorX={0}
              x={-25}
            />
          </sprite>
        </node>
      ))}
    </node>
  </node>
);

export const bean = (
  <node name="BeanMonster" width={320} height={340}>
    <MungBeanMonster {...parts} Name="ld" BloodValue={100} />
    <Weather thunder={thunder} />
    <figure name="Figure" source="Figures/battleBean" scale={1.04} />
    <Thunder />
    <Health colour="green" x={6} y={310} />
  </node>
);

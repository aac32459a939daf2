import { MonsterBattle } from '../../../assets/resources/Prefabs/pieces/level/battle.tsx';

export default (
  <MonsterBattle
    seconds={12}
    current={2}
    bean={{ value: 80 }}
    formula="9 + 4 = ?"
    answers={['13', '12', '15']}
  />
);

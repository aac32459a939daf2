import { MonsterBattle } from '../../../assets/resources/Prefabs/pieces/level/battle.tsx';

export default (
  <MonsterBattle
    seconds={8}
    current={5}
    bean={{ value: 60 }}
    monster={{ value: 3, animation: 'boss_max_idle' }}
    formula="16 - ? = 7"
    answers={['9', '8', '11', '7']}
  />
);

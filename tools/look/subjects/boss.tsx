import boss from '../../../assets/resources/Figures/boss.ts';
import { film } from '../film.tsx';

const names = [
  'boss_come',
  'boss_idle',
  'boss_atk',
  'boss_hurt',
  'boss_taunt',
  'boss_strong',
  'boss_max_idle',
  'boss_max_die',
];
export default film('Figures/boss', boss, { names, moments: 6, scale: 0.28, height: 170, ground: 26 });

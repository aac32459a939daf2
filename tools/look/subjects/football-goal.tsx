import fire from '../../../assets/resources/Figures/fire.ts';
import ball from '../../../assets/resources/Figures/npc_ball.ts';
import front from '../../../assets/resources/Figures/npc_goal_qian.ts';
import { film } from '../film.tsx';

/** The goal's near half, the fire at the kicker's feet, and the ball. */
export default (
  <node>
    <node y={480}>
      {film('Figures/npc_goal_qian', front, { moments: 8, scale: 0.42, height: 110, ground: 10 })}
    </node>
    <node y={30}>{film('Figures/fire', fire, { moments: 8, scale: 0.6, height: 90, ground: 12 })}</node>
    <node y={-390}>
      {film('Figures/npc_ball', ball, {
        names: ['in', 'play_2', 'play_2_tan', 'play_5', 'play_9'],
        moments: 8,
        scale: 0.34,
        height: 110,
        ground: 10,
      })}
    </node>
  </node>
);

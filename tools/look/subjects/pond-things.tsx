import burst from '../../../assets/resources/Figures/effect_right.ts';
import splash from '../../../assets/resources/Figures/effect_wrong.ts';
import frame from '../../../assets/resources/Figures/npc_frame_1.ts';
import fruit from '../../../assets/resources/Figures/npc_fruit.ts';
import leaf from '../../../assets/resources/Figures/npc_leaf.ts';
import { film } from '../film.tsx';

/** What lies on the hippo's pond, and its effects. */
export default (
  <node>
    <node y={560}>
      {film('Figures/npc_frame_1', frame, {
        names: ['wrong', 'right', 'out'],
        scale: 0.2,
        height: 140,
        ground: 66,
      })}
    </node>
    <node y={180}>{film('Figures/npc_fruit', fruit, { scale: 0.8, height: 80, ground: 40 })}</node>
    <node y={-180}>
      {film('Figures/npc_leaf', leaf, {
        names: ['in', 'loop', 'click', 'right', 'out'],
        scale: 0.34,
        height: 80,
        ground: 32,
      })}
    </node>
    <node y={-500}>
      {film('Figures/effect_right', burst, { names: ['play'], scale: 0.2, height: 110, ground: 45 })}
    </node>
    <node y={-680}>
      {film('Figures/effect_wrong', splash, {
        names: ['play_1', 'play_2'],
        scale: 0.3,
        height: 100,
        ground: 14,
      })}
    </node>
  </node>
);

import type { Plan } from '#engine/figures/art';
import break1 from '../../../assets/resources/Figures/break1.ts';
import break2 from '../../../assets/resources/Figures/break2.ts';
import break3 from '../../../assets/resources/Figures/break3.ts';
import break4 from '../../../assets/resources/Figures/break4.ts';
import break5 from '../../../assets/resources/Figures/break5.ts';
import { film } from '../film.tsx';

const all: Plan[] = [break1, break2, break3, break4, break5];
export default (
  <node>
    {all.map((plan, i) => (
      <node y={(2 - i) * 270}>
        {film(`Figures/break${i + 1}`, plan, { moments: 8, scale: 0.34, height: 260, ground: 34 })}
      </node>
    ))}
  </node>
);

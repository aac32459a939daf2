import { height, Stage, tablet } from '../stage.tsx';

const scale = tablet ? 0.78 : Math.min(1.06, (height - 322) / 1265);
const row = tablet ? 262 : 420 * scale;
/** Low screens have no room below each other, so the rows stand between each other. */
const shift = tablet ? 80 : 0;

/** Which gopher has the largest number? */
export default (
  <Stage
    title={'敲一敲\n最大的数！'}
    done={3}
    all={5}
    ground={tablet ? 0.53 : 0.6}
    land="Texture/scene-burrows/land"
    line={530}
  >
    {[
      [-1, 0, 3, 'loop'],
      [1, 0, 7, 'loop'],
      [-1, 1, 9, 'loop'],
      [1, 1, 10, 'in'],
    ].map(([x, y, number, animation]) => (
      <figure
        source="Figures/npc_question"
        skin={`npc_question_c${number}`}
        animation={animation as string}
        x={(x as number) * (tablet ? 164 : 186) + (y ? shift : -shift)}
        y={-(y as number) * row}
        scale={scale}
      />
    ))}
  </Stage>
);

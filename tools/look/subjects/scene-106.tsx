import { Socket } from '#engine';
import { Card, Stage, tablet } from '../stage.tsx';

const NUMBERS = ['3', '', '5', '', '7'];
const scale = tablet ? 0.86 : 1;

/** A caterpillar waits for the missing numbers of its sequence. */
export default (
  <Stage
    title={'毛毛虫身上\n少了哪些数？'}
    done={2}
    all={5}
    tray={tablet ? 290 : 380}
    ground={tablet ? 0.23 : 0.42}
    land="Texture/scene-garden/land"
    line={700}
    cards={Array.from({ length: 10 }, (_, i) => (
      <Card
        text={`${i + 1}`}
        x={((i % 5) - 2) * 142}
        y={(i < 5 ? 1 : -1) * (tablet ? 65 : 78) + 8}
        tall={tablet ? 118 : 140}
        size={tablet ? 62 : 78}
      />
    ))}
  >
    <figure source="Figures/npc_worm_5" skin="green" animation="loop" scale={scale}>
      {NUMBERS.map((text, i) => (
        <node>
          <Socket part={`number_${i + 1}`} />
          <sprite picture={text ? 'Texture/worm/plate' : 'Texture/worm/plate-next'} x={-20} scale={0.95}>
            <label text={text || '?'} size={text ? 84 : 78} color={text ? '#5b3a1e' : '#159ad9'} />
          </sprite>
        </node>
      ))}
    </figure>
  </Stage>
);

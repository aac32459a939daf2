import type { PicturePath } from '#engine/assets/pictures';
import { mapScene } from '../mapScene.tsx';

const at = (name: string) => `Texture/land-peaks/${name}` as PicturePath;

export default mapScene({
  key: 'peaks',
  grade: '二年级',
  point: '2和5的乘法口诀',
  unit: '表内乘法（一）',
  sky: at('sky'),
  focus: 2,
  layers: {
    [-4]: 'complete',
    [-3]: 'complete',
    [-2]: 'complete',
    [-1]: 'box_receive',
    0: '13',
    1: 'locked',
    2: 'box_locked',
    3: 'locked',
    4: 'locked',
  },
  now: 0,
  board: -2,
  done: 1,
  count: 4,
  mascot: { side: 1 },
  scenery: (y) => (
    <>
      <sprite picture={at('landmark-1')} x={206} y={y(2) - 60} />
      <sprite picture={at('landmark-2')} x={-190} y={y(-1) + 96} />
      <sprite picture={'Texture/home/battle-2' as PicturePath} x={-170} y={y(-1) - 96} />
      <sprite picture="Texture/ui/ground-shadow" x={326} y={y(0) - 236} scale={0.6} opacity={170} />
      <sprite picture={at('eagle')} x={300} y={y(0) - 150} />
      <sprite picture={at('landmark-3')} x={200} y={y(-4) - 20} />
    </>
  ),
});

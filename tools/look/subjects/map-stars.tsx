import type { PicturePath } from '#engine/assets/pictures';
import { mapScene } from '../mapScene.tsx';

const at = (name: string) => `Texture/land-stars/${name}` as PicturePath;

export default mapScene({
  key: 'stars',
  grade: '三年级',
  point: '两位数乘一位数',
  unit: '多位数乘一位数',
  sky: at('sky'),
  focus: 2,
  layers: {
    [-4]: 'complete',
    [-3]: 'complete',
    [-2]: 'complete',
    [-1]: 'box_receive',
    0: '23',
    1: 'locked',
    2: 'box_locked',
    3: 'locked',
    4: 'locked',
  },
  now: 0,
  board: -2,
  done: 2,
  count: 3,
  mascot: { side: 1 },
  scenery: (y) => (
    <>
      <sprite picture={at('landmark-2')} x={196} y={y(2) - 20} />
      <sprite picture={at('landmark-3')} x={-190} y={y(-1) + 70} />
      <sprite picture={'Texture/home/battle-3' as PicturePath} x={-170} y={y(-1) - 114} />
      <sprite picture={at('planet')} x={-180} y={y(1) - 96} scale={0.8} />
      <sprite picture={at('comet')} x={330} y={y(1) - 60} />
      <sprite picture={at('landmark-4')} x={200} y={y(-4) - 20} />
    </>
  ),
});

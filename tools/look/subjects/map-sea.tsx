import type { PicturePath } from '#engine/assets/pictures';
import { mapScene } from '../mapScene.tsx';

const at = (name: string) => `Texture/land-sea/${name}` as PicturePath;

export default mapScene({
  key: 'sea',
  grade: '一年级',
  point: '10以内的加法',
  unit: '10以内的加减法',
  sky: at('sky'),
  focus: 2,
  layers: {
    [-4]: 'complete',
    [-3]: 'complete',
    [-2]: 'complete',
    [-1]: 'box_receive',
    0: 'unlocked',
    1: 'locked',
    2: 'box_locked',
    3: 'locked',
    4: 'locked',
  },
  now: 0,
  board: -2,
  done: 2,
  count: 5,
  mascot: { side: 1 },
  scenery: (y) => (
    <>
      <sprite picture={at('landmark-1')} x={190} y={y(2) - 20} />
      <sprite picture={at('landmark-3')} x={-196} y={y(-1) + 90} />
      <sprite picture={'Texture/home/battle-2' as PicturePath} x={-176} y={y(-1) - 104} />
      <sprite picture={at('whale')} x={318} y={y(1) - 24} scale={0.84} />
      <sprite picture={at('boat')} x={-196} y={y(1) - 70} />
      <sprite picture={at('landmark-2')} x={200} y={y(-4) - 20} />
    </>
  ),
});

import type { PicturePath } from '#engine/assets/pictures';
import { mapScene } from '../mapScene.tsx';

const at = (name: string) => `Texture/land-farm/${name}` as PicturePath;

export default mapScene({
  key: 'farm',
  grade: '幼儿园',
  point: '数到10',
  unit: '认识6到10',
  sky: at('sky'),
  focus: 2,
  layers: {
    [-4]: 'complete',
    [-3]: 'complete',
    [-2]: 'complete',
    [-1]: 'complete',
    0: 'unlocked',
    1: 'locked',
    2: 'box_locked',
    3: 'locked',
    4: 'locked',
  },
  now: 0,
  board: -2,
  done: 1,
  count: 3,
  mascot: { side: 1 },
  scenery: (y) => (
    <>
      <sprite picture={at('landmark-2')} x={216} y={y(1) + 76} />
      <sprite picture={at('sails')} x={232} y={y(1) + 184} />
      <sprite picture={at('landmark-1')} x={-190} y={y(-1) + 30} />
      <sprite
        picture={'Texture/scenery/butterfly' as PicturePath}
        x={-214}
        y={y(0) + 34}
        scale={0.8}
        angle={-16}
      />
      <sprite picture={at('landmark-3')} x={230} y={y(-4) + 30} />
      <sprite picture={at('landmark-4')} x={-200} y={y(5)} />
    </>
  ),
});

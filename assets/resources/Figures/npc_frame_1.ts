import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  during,
  fade,
  figure,
  grow,
  hop,
  keys,
  loop,
  once,
  shake,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';

const food = (name: string) => ({ frame: { picture: `Texture/frame/${name}` as PicturePath } });

/** A frame for what is compared: a raft for fruit, or one large vegetable for a number. */
export default figure({
  parts: { root: { y: -295 }, frame: { in: 'root', picture: 'Texture/frame/shui', anchorY: 0 } },
  mix: 0.1,
  awaited: { wrong: [], right: [], out: [] },
  skins: {
    shui: {},
    baicai: food('baicai'),
    boluo: food('boluo'),
    nangua: food('nangua'),
    qiezi: food('qiezi'),
    xigua: food('xigua'),
  },
  animations: {
    loop: loop(3, { frame: [breathe(0.008), sway(0.5)] }),
    wrong: once(0.8, { frame: [shake(16, 3), wobble(3, 3)] }),
    right: once(0.5, { frame: [hop(34), squash(0.06)] }),
    out: once(0.3, { frame: [grow(1, 0.7, 'quadIn'), during(0.15, 0.3, fade(1, 0))] }),
    null: loop(1, { frame: keys({ opacity: [[0, 0]] }) }),
  },
});

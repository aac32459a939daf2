import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  during,
  figure,
  hop,
  keys,
  loop,
  once,
  shake,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';

const suit = (name: string) => ({ fruit: { picture: `Texture/fruit/${name}` as PicturePath } });

/** One fruit to count, 76 across. */
export default figure({
  parts: {
    root: { y: -38 },
    fruit: { in: 'root', picture: 'Texture/fruit/apple', anchorY: 0, scale: 76 / 104 },
  },
  mix: 0.1,
  awaited: { wrong: [] },
  skins: {
    suit_1: suit('apple'),
    suit_2: suit('pear'),
    suit_3: suit('strawberry'),
    suit_4: suit('orange'),
    suit_5: suit('banana'),
    suit_6: suit('peach'),
  },
  animations: {
    loop_0: loop(2.4, { fruit: breathe(0.025) }),
    /** Now and then it rolls a little. */
    loop_1: loop(3.2, { fruit: [sway(3), during(0.2, 0.8, hop(12), squash(0.08))] }),
    right: loop(0.6, { fruit: [hop(24), squash(0.13)] }),
    wrong: once(0.9, { fruit: [shake(7, 4), wobble(10, 3)] }),
    null: loop(1, { fruit: keys({ opacity: [[0, 0]] }) }),
  },
});

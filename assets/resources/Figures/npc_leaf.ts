import {
  breathe,
  drift,
  fade,
  figure,
  grow,
  keys,
  loop,
  once,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { character } from './parts/character.ts';

/** A leaf on the water that carries an answer; in the skin "ripple" the rings around it. */
export default figure({
  parts: character('leaf', { leaf: { at: [0, -84], y: -84 } }),
  mix: 0.1,
  awaited: { in: [], click: [], right: [], out: [] },
  skins: { ripple: { leaf: { picture: 'Texture/leaf/ripple' } } },
  animations: {
    null: loop(1, { leaf: keys({ opacity: [[0, 0]] }) }),
    in: once(0.5, { leaf: [grow(0, 1), wobble(12, 2)] }),
    loop: loop(3.4, { leaf: [drift(0, 4), sway(1.6, { late: 0.2 }), breathe(0.012)] }),
    click: once(0.4, { leaf: squash(0.16) }),
    right: once(0.6, { leaf: [grow(1, 1.25, 'quadOut'), fade(1, 0)] }),
    out: once(0.45, { leaf: [grow(1, 0.2, 'backIn'), fade(1, 0, 'quadIn')] }),
  },
});

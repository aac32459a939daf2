import { during, figure, keys, type Motion, once, wobble } from '#engine/figures/art';
import { puppet } from './parts/puppet.ts';

const LEAVES = [
  [-70, 120, 60],
  [-20, 150, 92],
  [40, 140, 76],
  [86, 110, 52],
] as const;

const leaf = (x: number) => ({ picture: 'leaf-a', pivot: [0, 0], at: [x, -12], opacity: 0 }) as const;

/** Thrown up by the jolt, then down in a swing. */
function fly(i: number, at: number): Motion {
  const [x, height, aside] = LEAVES[i]!;
  const side = Math.sign(x);
  return during(at + i * 0.03, at + 0.75 + i * 0.04, (pose, time, length) => {
    const part = time / length;
    if (part <= 0 || part >= 1) return;
    pose.opacity = Math.min(1, part * 8, (1 - part) * 3);
    pose.x += side * aside * part;
    pose.y += height * 2.6 * part * (1 - part * 1.1);
    pose.angle += side * -260 * part + 30 * i;
  });
}

const bounce = (...stretch: [number, number][]): Motion =>
  keys({ stretch, y: stretch.map(([at, amount]) => [at, amount * 60]) });

/** A cushion of leaves on its branch; one stands on the figure's origin. */
export default figure({
  parts: puppet(
    'tree',
    { width: 380, height: 260, below: 170 },
    {
      root: { picture: '', pivot: [180, -88] },
      branch: { in: 'root', pivot: [180, -88] },
      pad: { in: 'root', pivot: [0, -84] },
      leaf1: leaf(-70),
      leaf2: leaf(-20),
      leaf3: leaf(40),
      leaf4: leaf(86),
    },
  ),
  animations: {
    /** Springs back as somebody leaps off. */
    start: once(0.9, {
      root: wobble(-3, 3),
      pad: bounce([0, 0], [0.08, -0.14], [0.22, 0.18], [0.4, -0.08], [0.6, 0.04], [0.9, 0]),
      leaf2: fly(1, 0.06),
      leaf3: fly(2, 0.06),
    }),
    /** Catches somebody softly. */
    end: once(1, {
      root: wobble(4, 3),
      pad: bounce([0, 0], [0.1, -0.26], [0.28, 0.13], [0.46, -0.09], [0.66, 0.04], [1, 0]),
      leaf1: fly(0, 0.04),
      leaf2: fly(1, 0.04),
      leaf3: fly(2, 0.04),
      leaf4: fly(3, 0.04),
    }),
  },
});

import {
  during,
  figure,
  hop,
  hopShadow,
  loop,
  type Motion,
  type Part,
  squash,
  wobble,
} from '#engine/figures/art';

const LENGTH = 4.2;
/** The middle one stands in front. */
const CUPS = [
  [-200, 0.74, 0.5],
  [200, 0.74, 2.7],
  [0, 0.9, 1.6],
] as const;
const SPARKS = [
  [-262, 96, 0.1],
  [-132, 112, 0.55],
  [86, 130, 0.3],
  [262, 102, 0.8],
] as const;

const twinkle =
  (late: number): Motion =>
  (pose, time) => {
    const part = ((time / LENGTH) * 2 + late) % 1;
    const size = Math.sin(Math.min(1, part * 2.4) * Math.PI);
    pose.scaleX *= size;
    pose.scaleY *= size;
    pose.angle += 50 * part;
  };

/** The way to the cups: one after the other jumps for joy. */
export default figure<string, 'loop'>({
  parts: {
    card: { picture: 'Texture/achievements/card-cups' },
    ...Object.fromEntries(
      CUPS.flatMap(([x, scale], i): [string, Part][] => [
        [`shadow${i}`, { picture: 'Texture/ui/ground-shadow', x, y: -112, scale: scale * 1.3 }],
        [`cup${i}`, { picture: `Texture/cups/cup-${(i + 1) as 1}`, x, y: -114, anchorY: 0.04, scale }],
      ]),
    ),
    ...Object.fromEntries(
      SPARKS.map(([x, y], i): [string, Part] => [`spark${i}`, { picture: 'Texture/ui/sparkle', x, y }]),
    ),
  },
  animations: {
    loop: loop(LENGTH, {
      ...Object.fromEntries(
        CUPS.flatMap(([, , at], i) => [
          [`shadow${i}`, during(at, at + 0.7, hopShadow(0.3))],
          [
            `cup${i}`,
            [during(at, at + 0.7, hop(34), squash(0.07)), during(at + 0.5, at + 1.2, wobble(4, 2))],
          ],
        ]),
      ),
      ...Object.fromEntries(SPARKS.map(([, , late], i) => [`spark${i}`, twinkle(late)])),
    }),
  },
});

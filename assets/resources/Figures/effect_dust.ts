import { figure, keys, type Motion, once, type Part } from '#engine/figures/art';

const PUFFS = 7;
const puffs = Array.from({ length: PUFFS }, (_, i) => ({
  name: `puff${i}`,
  side: (i / (PUFFS - 1)) * 2 - 1,
}));

/** Dust that flies up where a herd lands. */
export default figure<string, 'play'>({
  parts: Object.fromEntries(puffs.map(({ name }) => [name, { picture: 'Texture/herd/puff' } as Part<never>])),
  awaited: { play: [] },
  animations: {
    play: once(
      0.8,
      Object.fromEntries(
        puffs.map(({ name, side }, i): [string, Motion] => [
          name,
          keys({
            x: [
              [0, 20 * side],
              [0.8, 150 * side, 'quadOut'],
            ],
            y: [
              [0, 0],
              [0.8, 30 + (i % 3) * 26, 'quadOut'],
            ],
            scale: [
              [0, 0.3],
              [0.3, 0.9 + (i % 2) * 0.3, 'quadOut'],
              [0.8, 0.5],
            ],
            opacity: [
              [0, 0.95],
              [0.35, 0.9],
              [0.8, 0],
            ],
          }),
        ]),
      ),
    ),
  },
});

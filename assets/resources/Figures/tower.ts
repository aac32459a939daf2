import type { PicturePath } from '#engine/assets/pictures';
import { during, figure, keys, type Motion, once, shake } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { type Parts, puppet } from './parts/puppet.ts';

const FOLDER = 'tower';
const stones = puppet(
  FOLDER,
  { width: 420, height: 420, below: 40 },
  {
    floor: { in: 'top', pivot: [0, 232] },
    foot: { pivot: [0, 0] },
    middle: { pivot: [0, 78] },
    upper: { pivot: [0, 142] },
    top: { pivot: [0, 196] },
    banner: { in: 'upper', picture: 'banner-blue', pivot: [0, 206] },
  },
);
const dust = burst('dust', {
  pictures: ['Texture/effects/puff'],
  count: 12,
  reach: 250,
  from: 0.55,
  to: 1.7,
  fall: -40,
  scale: 1.5,
  turn: -8,
  round: 196,
});

const parts = { ...stones, ...dust.parts } as Parts<keyof typeof stones>;
const dress = (colour: string) => ({
  banner: { picture: `Texture/${FOLDER}/banner-${colour}` as PicturePath },
});

/** A storey drops, bounces and lies askew. */
const drop = (at: number, x: number, y: number, angle: number): Motion =>
  keys({
    x: [
      [at, 0],
      [at + 0.4, x * 0.8, 'linear'],
      [at + 0.7, x],
    ],
    y: [
      [at, 0],
      [at + 0.36, y, 'quadIn'],
      [at + 0.5, y + 18, 'quadOut'],
      [at + 0.64, y, 'quadIn'],
    ],
    angle: [
      [at, 0],
      [at + 0.42, angle * 1.3],
      [at + 0.7, angle],
    ],
  });

const tremble = during(0, 0.55, shake(-9, 7));
const collapse = once(1.9, {
  foot: [
    tremble,
    keys({
      stretch: [
        [0.5, 0],
        [0.75, -0.22, 'quadIn'],
        [0.95, -0.16],
      ],
    }),
  ],
  middle: [tremble, drop(0.5, -74, -62, 16)],
  upper: [tremble, drop(0.42, 62, -106, -13)],
  top: [tremble, drop(0.34, -8, -134, 7)],
  ...dust.moves,
});

/** The tower on which a king stands, 232 high. */
export default figure({
  parts,
  skins: { blue: dress('blue'), red: dress('red') },
  awaited: { animation: [], tanta_lanse: [] },
  animations: {
    /** The red one falls. */
    animation: collapse,
    /** The blue one falls. */
    tanta_lanse: collapse,
  },
});

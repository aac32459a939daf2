import type { Asset, Point } from '#engine';
import { findPicture, type PicturePath } from '#engine/assets/pictures';
import { Grade } from '../../../data/grades.ts';

/** What a thing does as long as it is in sight. */
export type Motion = 'turn' | 'bob' | 'flicker' | 'run down';

export interface Moving extends Point {
  picture: PicturePath;
  motion: Motion;
  scale?: number;
}

export interface Landmark {
  picture: PicturePath;
  /** Moves on it, counted from its middle. */
  moving?: Moving;
}

/** The country of a grade. Its ground repeats after six levels. */
export interface Land {
  ground: PicturePath;
  /** Seen until the ground has come. */
  colour: string;
  sky: PicturePath;
  /** Of the eight places on a page, one after the other. */
  landmarks: readonly Landmark[];
  /** Where the creatures of the side battles live; preschool has none. */
  cave?: PicturePath;
  creatures?: readonly PicturePath[];
  /** Where they stand beside the road, counted from the middle of their three levels. */
  left: Point;
  right: Point;
  /** On the open ground, counted from its lower edge. */
  moving: readonly Moving[];
}

const inLand = (land: string) => (name: string) => `Texture/land-${land}/${name}` as PicturePath;
const farm = inLand('farm');
const sea = inLand('sea');
const peaks = inLand('peaks');
const stars = inLand('stars');

/** One for each place on a page. */
const landmarks = (inLand: (name: string) => PicturePath): Landmark[] =>
  Array.from({ length: 8 }, (_, i) => ({ picture: inLand(`landmark-${i + 1}`) }));
const creatures = (inLand: (name: string) => PicturePath) =>
  [1, 2, 3, 4].map((number) => inLand(`creature-${number}`));

const lands: Partial<Record<Grade, Land>> = {
  [Grade.Preschool]: {
    ground: farm('ground'),
    colour: '#93d866',
    sky: farm('sky'),
    landmarks: landmarks(farm).with(1, {
      picture: farm('landmark-2'),
      moving: { picture: farm('sails'), x: 16, y: 108, motion: 'turn' },
    }),
    left: { x: -190, y: 20 },
    right: { x: 206, y: -60 },
    moving: [{ picture: 'Texture/scenery/butterfly', x: -214, y: 553, scale: 0.8, motion: 'bob' }],
  },
  [Grade.PrimarySchool1]: {
    ground: sea('ground'),
    colour: '#3fc4df',
    sky: sea('sky'),
    landmarks: landmarks(sea),
    cave: sea('cave'),
    creatures: creatures(sea),
    left: { x: -196, y: 90 },
    right: { x: 190, y: -20 },
    moving: [
      { picture: sea('whale'), x: 318, y: 596, scale: 0.8, motion: 'bob' },
      { picture: sea('boat'), x: -196, y: 657, motion: 'bob' },
      { picture: sea('dolphin'), x: 300, y: 60, motion: 'bob' },
    ],
  },
  [Grade.PrimarySchool2]: {
    ground: peaks('ground'),
    colour: '#93dba0',
    sky: peaks('sky'),
    landmarks: landmarks(peaks).with(0, {
      picture: peaks('landmark-1'),
      moving: { picture: peaks('flame'), x: -94, y: -104, motion: 'flicker' },
    }),
    cave: peaks('cave'),
    creatures: creatures(peaks),
    left: { x: -190, y: 96 },
    right: { x: 206, y: -60 },
    moving: [
      { picture: peaks('eagle'), x: 300, y: 369, motion: 'bob' },
      { picture: peaks('ripples'), x: 312, y: 646, motion: 'run down' },
      { picture: peaks('ripples'), x: -308, y: 23, motion: 'run down' },
    ],
  },
  [Grade.PrimarySchool3]: {
    ground: stars('ground'),
    colour: '#4a469f',
    sky: stars('sky'),
    landmarks: landmarks(stars),
    cave: stars('cave'),
    creatures: creatures(stars),
    left: { x: -190, y: 70 },
    right: { x: 196, y: -20 },
    moving: [
      { picture: stars('planet'), x: -180, y: 631, scale: 0.8, motion: 'bob' },
      { picture: stars('comet'), x: 330, y: 667, motion: 'bob' },
    ],
  },
};

export const landOf = (grade: Grade): Land => lands[grade] ?? lands[Grade.Preschool]!;

/** One of each sheet without which the page can't stand. */
const OFTEN = ['Texture/home/gate', 'Texture/PageHomeNewDecoration/halo', 'Texture/clouds/sheet'] as const;

let kept: readonly Asset[] = [];

/** From now on this land stays in memory, also while a level is played: on the way back the child finds it at once. */
export function keepLand({ ground, sky, landmarks }: Land): void {
  const before = kept;
  const pictures = [...OFTEN, ground, sky, ...landmarks.map(({ picture }) => picture)];
  kept = pictures.map((path) => findPicture(path)!.addRef());
  for (const picture of before) picture.decRef();
}

import type { PicturePath } from '#engine/assets/pictures';

export { BagState100 as BottleState99 } from './TopicDefine100.ts';

export enum VegetableType {
  None = 0,
  Cabbage = 1,
  Carrot = 2,
  PurpleCarrot = 3,
}

/** How plots, bags and harvesters look with each vegetable. */
export const SPSkin = {
  None: '',
  Land: 'default',
  Cabbage: 'bc',
  Carrot: 'hlb',
  PurpleCarrot: 'zlb',
} as const;

export function skinOf(type: VegetableType): string {
  return SPSkin[VegetableType[type] as keyof typeof VegetableType];
}

export const AnimationName = {
  Idle: 'normal',
  Grow: 'right',
  GrowUp: 'right_normal',
  Harvest: 'end',
} as const;

export enum LandState99 {
  None = 0,
  /** Waits for seeds. */
  Initial = 1,
  /** Its plots are growing. */
  Answered = 2,
  GrowUp = 3,
  Preview = 4,
}

export enum VegetableState99 {
  None = 0,
  Land = 1,
  Seeded = 2,
  Preview = 3,
  Harvested = 4,
}

/** Seconds in which the harvester crosses the screen. */
export const HARVEST_TIME = 4;
/** Seconds from the last vegetable, or from the end of the harvest, to the result. */
export const TOPIC_INTERVAL = 1;
export const HARVESTER_WIDTH = 630;

export interface VegetableCFG {
  vegetableType: VegetableType;
  /** One seed, as it lies in a bottle. */
  seedIMG: PicturePath;
}

export const vegetableCFGs: readonly VegetableCFG[] = [
  { vegetableType: VegetableType.Cabbage, seedIMG: 'Texture/farm/seed-bc' },
  { vegetableType: VegetableType.Carrot, seedIMG: 'Texture/farm/seed-hlb' },
  { vegetableType: VegetableType.PurpleCarrot, seedIMG: 'Texture/farm/seed-zlb' },
];

export { type AnimalCfg103 as AnimalCfg113, AnimalType, animalCfgs } from '../../farm/pen/TopicDefine103.ts';

/** Units of the world that an animal runs in a second. */
export const ANIMAL_SPEED = 500;

/** How the animals of a land stand. */
export enum AlignMode {
  Random = 0,
  /** In a column. */
  Neat = 1,
  /** Lines tie the animals of both lands into pairs. */
  NeatAlign = 2,
}

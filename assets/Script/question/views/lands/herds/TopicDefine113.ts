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

export enum AnimalType {
  None = 0,
  Chick = 1,
  Pig = 2,
  Cow = 3,
}

export interface AnimalCfg113 {
  type: AnimalType;
  spine: string;
  rightAudio: string;
  wrongAudio: string;
  runAudio: string;
}

const kinds = [
  [AnimalType.Chick, 'chick'],
  [AnimalType.Pig, 'pig'],
  [AnimalType.Cow, 'cow'],
] as const;

export const animalCfgs: readonly AnimalCfg113[] = kinds.map(([type, name]) => ({
  type,
  spine: `Figures/npc_${name}`,
  rightAudio: `Audio/PVE/topic_103/right_${name}`,
  wrongAudio: `Audio/PVE/topic_103/wrong_${name}`,
  runAudio: `Audio/PVE/topic_103/run_${name}`,
}));

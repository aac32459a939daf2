import type { PicturePath } from '#engine/assets/pictures';

export enum AnimalType {
  None = 0,
  Chick = 1,
  Pig = 2,
  Cow = 3,
}

export interface AnimalCfg103 {
  type: AnimalType;
  /** Stands on the board. */
  img: PicturePath;
  /** The animal as it runs and stands, and its box at full size. */
  spine: string;
  width: number;
  rightAudio: string;
  wrongAudio: string;
  runAudio: string;
}

function animal(type: AnimalType, name: 'chick' | 'pig' | 'cow', width: number): AnimalCfg103 {
  return {
    type,
    img: `Texture/pen/${name}`,
    spine: `Figures/npc_${name}`,
    width,
    rightAudio: `Audio/PVE/topic_103/right_${name}`,
    wrongAudio: `Audio/PVE/topic_103/wrong_${name}`,
    runAudio: `Audio/PVE/topic_103/run_${name}`,
  };
}

export const animalCfgs: readonly AnimalCfg103[] = [
  animal(AnimalType.Chick, 'chick', 128),
  animal(AnimalType.Pig, 'pig', 160),
  animal(AnimalType.Cow, 'cow', 188),
];

/** Of every animal, at full size. */
export const ANIMAL_HEIGHT = 150;

export enum FarmState {
  None = 0,
  /** The animals run in. */
  Initial = 1,
  Idle = 2,
  Answered = 3,
  AnimalOut = 4,
  /** They stand still, for the wrong-question book. */
  Preview = 5,
}

export enum QuestionBoardState {
  None = 0,
  /** Comes in and asks. */
  Initial = 1,
  /** A card is on its way. */
  InHand = 2,
  Answered = 3,
  /** Asks again. */
  Reset = 4,
  Out = 5,
  Preview = 6,
}

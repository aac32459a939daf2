/** A kind of animal that wants to ride. */
export interface AnimalCfg124 {
  spine: string;
  /** How a cart drives off with it. */
  rides: string;
  runAudio: string;
}

export const animalCfgs: readonly AnimalCfg124[] = ['dog', 'duck', 'sheep'].map((name) => ({
  spine: `Figures/npc_${name}`,
  rides: `right_${name}`,
  runAudio: `Audio/PVE/topic_124/${name}_in`,
}));

/** Its figure holds all kinds of animals. */
export const DOLLY = { spine: 'Figures/npc_dolly' };

/** That a land takes. */
export const MAX_ANIMAL = 10;

export enum FormulaType {
  None = 0,
  Split = 1,
  Merge = 2,
}

/** From one bead to the next one above it. */
export const BEAD_HEIGHT = 46;
/** Seconds between the beads that fly to one rod. */
export const BEAD_IN_INTERVAL = 0.06;

export enum BeadSpineSkin {
  Blue = 'blue',
  Red = 'red',
  Yellow = 'yellow',
}

export enum Operator {
  Plus = '+',
  Minus = '-',
}

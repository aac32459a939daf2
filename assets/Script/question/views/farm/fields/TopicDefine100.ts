/** What is carried to its place in the scenes, such as a bag of seeds. */
export enum BagState100 {
  None = 0,
  /** At home. */
  Initial = 1,
  InHand = 2,
  /** Held over a place where it can be dropped. */
  Hover = 3,
  /** Home again. */
  Reset = 4,
  /** Used up: it was right. */
  Dumped = 5,
  /** Lies beside its place in the wrong-question book. */
  Preview = 6,
}

/** How popups of a kind stand to each other. */
export enum UIIndex {
  /** One at a time, the others wait in the order of their requests. */
  QUEUE = 0,
  /** All at once, but only one of each class. */
  STACK = 1,
  /** A new one ends those before it. */
  SINGLE = 2,
  /** One at a time above all others, which may wait for its answer: questions about the network. */
  NETWORK = 3,
}

/** How popups of a kind stand to each other. */
export enum UIIndex {
  /** One at a time, the others wait in the order of their requests. */
  QUEUE = 0,
  /** All at once, but only one of each class. */
  STACK = 1,
  /** A new one ends those before it. */
  SINGLE = 2,
}

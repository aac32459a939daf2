export const display = {
  /** What to draw with, from the start of a page on; in headless runs it stays empty and nothing is drawn. */
  pixi: null as typeof import('./pixi/classes.ts') | null,
  /** The page's element that everything is drawn on. */
  canvas: null as HTMLCanvasElement | null,
  /** Draws the screen now, outside the usual frames. */
  render: null as (() => void) | null,
  /** What the last picture of the screen may still point at: it goes once the next one is drawn. */
  outdated: [] as { destroy(): void }[],
  /** Device pixels per design unit, in which texts are drawn. */
  textResolution: 1,
};

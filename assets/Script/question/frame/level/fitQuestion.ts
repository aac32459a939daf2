/** Height by width up to which a screen is low: then everything around the question gives way to it. */
const LOW = 1.6;

const TALL_SCREEN = { bar: 140, talk: 178, free: 36 };
const LOW_SCREEN = { bar: 110, talk: 116, free: 22 };

/** Height of the top bar. */
const BAR = 92;
/** Between the sheet's edge and its content. */
const PADDING = 36;
/** Of a question's content. */
export const CONTENT_WIDTH = 632;
const LARGEST = 1.12;
/** Part of the spare height that lies above the bean. */
const ABOVE = 0.36;

interface Size {
  width: number;
  height: number;
}

export interface QuestionFit {
  isLow: boolean;
  /** Of the question's content. */
  scale: number;
  /** Height of the sheet, and of its middle above the screen's. */
  sheet: number;
  middle: number;
}

export function isLowScreen({ width, height }: Size): boolean {
  return height / width <= LOW;
}

/** Height of a question that needs not be made smaller, with `foot` of the screen for what the child answers with. */
export function roomFor(screen: Size, foot: number): number {
  const { bar, talk, free } = isLowScreen(screen) ? LOW_SCREEN : TALL_SCREEN;
  return screen.height - bar - talk - foot - free - 2 * PADDING;
}

/** Where a question stands between the top bar and what the child answers with. */
export function fitQuestion(screen: Size, foot: number, content: Size): QuestionFit {
  const isLow = isLowScreen(screen);
  const { bar, talk } = isLow ? LOW_SCREEN : TALL_SCREEN;
  const room = roomFor(screen, foot);
  const scale = Math.min(LARGEST, room / content.height, CONTENT_WIDTH / content.width);
  const height = content.height * scale;
  const sheet = height + 2 * PADDING;
  const above = bar + talk + (room - height) * ABOVE;
  return { isLow, scale, sheet, middle: screen.height / 2 - above - sheet / 2 };
}

/** Distance of the top bar from the upper edge, and the height of the ground on which the bean stands over a scene. */
export function topPlaces(screen: Size): { bar: number; bean: number } {
  const { bar, talk } = isLowScreen(screen) ? LOW_SCREEN : TALL_SCREEN;
  return { bar: bar - BAR, bean: screen.height / 2 - bar - talk };
}

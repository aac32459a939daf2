export { type Attached, Figure } from './Figure.ts';
export { defineFigures, FigureData } from './FigureData.ts';
export type { Playing, PlayOptions } from './Playing.ts';
export { playOnce } from './playOnce.ts';
export { readFigure } from './readFigure.ts';
export { Socket } from './Socket.ts';

/** What a figure's own file is written with. */
export { type Animation, figure, type Look, loop, once, type Part, type Plan } from './format.ts';
export * from './motions.ts';

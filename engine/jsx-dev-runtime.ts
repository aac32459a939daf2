/*
 * Hands the type and props of a JSX call to `createElement` and ignores further arguments.
 */
import { createElement } from './jsx/Element.ts';

export { Fragment } from './jsx/Element.ts';
export type { JSX } from './jsx-runtime.ts';

export function jsxDEV(...[type, props]: Parameters<typeof createElement>): ReturnType<typeof createElement> {
  return createElement(type, props);
}

/*
 * Gives JSX its functions and its types. One function serves as both `jsx` and `jsxs`, since
 * `createElement` flattens a single child and a list alike.
 */
import type { Component } from './core/Component.ts';
import { type Children, createElement, type Element, Fragment } from './jsx/Element.ts';
import type { tags } from './jsx/tags.ts';
import type { Fields, NodeProps, TagProps } from './jsx/types.ts';

export { createElement as jsx, createElement as jsxs, Fragment };

type Tags = typeof tags;

export declare namespace JSX {
  type ElementType = keyof IntrinsicElements | (new () => Component) | ((props: never) => Element);
  type Element = import('./jsx/Element.ts').Element;
  type IntrinsicElements = {
    /**
     * Tags that put a component on their node also take its fields; those mapped to null take node
     * props alone.
     */
    [K in keyof Tags]: Tags[K] extends new () => infer C ? TagProps<C> : NodeProps & { children?: Children };
  };
  interface ElementChildrenAttribute {
    children: unknown;
  }
  /** A component takes its own fields as attributes; a fragment takes its parameters. */
  type LibraryManagedAttributes<C, P> = C extends new () => infer I
    ? I extends Component
      ? Fields<I>
      : P
    : P;
}

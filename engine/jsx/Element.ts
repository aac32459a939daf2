import { Component } from '../core/Component.ts';
import type { ComponentType, ConcreteComponent, Node } from '../core/Node.ts';

/** A piece of a prefab: a node by its tag, or a component of the node around it. */
export interface Element {
  readonly type: string | ConcreteComponent;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly Element[];
}

export type Children = Element | false | null | undefined | readonly Children[];

/** Several elements without a node of their own. */
export const Fragment = 'fragment';

type Fragments = (props: Record<string, unknown>) => Element;

export function createElement(
  type: string | ConcreteComponent | Fragments,
  given: Record<string, unknown>,
): Element {
  if (typeof type === 'function' && !(type.prototype instanceof Component)) return (type as Fragments)(given);
  const { children, ...props } = given;
  return { type: type as string | ConcreteComponent, props, children: flatten(children as Children) };
}

function flatten(children: Children): Element[] {
  if (!children) return [];
  if (isList(children)) return children.flatMap(flatten);
  return children.type === Fragment ? [...children.children] : [children];
}

function isList(children: Children): children is readonly Children[] {
  return Array.isArray(children);
}

/** A place in the prefab that a field is bound to once the nodes exist. */
export class Ref {
  constructor(
    readonly path: string,
    readonly type: ComponentType | null,
    /** Makes the field's value of what stands there. */
    readonly make: ((found: never) => unknown) | null = null,
  ) {}
}

/**
 * Binds a field to a node, or to a component on it. The path starts at the node that carries the component;
 * with a leading "/" it starts at the prefab's root.
 */
export function ref(path: string): Node;
export function ref<T extends Component>(path: string, type: ComponentType<T>): T;
export function ref(path: string, type?: ComponentType): unknown {
  return new Ref(path, type ?? null);
}

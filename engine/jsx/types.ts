import type { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import type { Children } from './Element.ts';

/** What a tag may set on its node, beside its name. */
export const NODE_PROPS = [
  'x',
  'y',
  'scale',
  'scaleX',
  'scaleY',
  'angle',
  'opacity',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'active',
  'shown',
  'touchThrough',
  'blocksTouch',
  'overhang',
] as const;

export type NodeProps = Partial<Pick<Node, 'name' | (typeof NODE_PROPS)[number]>>;

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

/** Fields that can be written from outside: no methods, nothing read-only, nothing of the base class. */
type FieldNames<C> = {
  [K in keyof C]-?: K extends keyof Component
    ? never
    : C[K] extends (...args: never[]) => unknown
      ? never
      : Same<{ [P in K]: C[K] }, { -readonly [P in K]: C[K] }> extends true
        ? K
        : never;
}[keyof C];

/** Fields that hold a node or a component and may not be empty: a prefab has to bind them. */
type BoundNames<C> = {
  [K in FieldNames<C>]: C[K] extends Node | Component | readonly (Node | Component)[] ? K : never;
}[FieldNames<C>];

/** The attributes that a component takes in a prefab. */
export type Fields<C> = { [K in BoundNames<C>]: C[K] } & {
  [K in Exclude<FieldNames<C>, BoundNames<C>>]?: C[K];
};

export type TagProps<C> = NodeProps & Omit<Partial<Fields<C>>, keyof NodeProps> & { children?: Children };

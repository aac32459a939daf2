import type { Component } from '../core/Component.ts';
import type { ConcreteComponent } from '../core/Node.ts';
import { Sprite } from '../widgets/Sprite.ts';

/** The lower-case tags of prefabs and the component that each puts on its node. */
export const tags = {
  node: null,
  sprite: Sprite,
  fragment: null,
} satisfies Record<string, ConcreteComponent<Component> | null>;

import type { Component } from '../core/Component.ts';
import type { ConcreteComponent } from '../core/Node.ts';
import { Figure } from '../figures/Figure.ts';
import { Button } from '../widgets/Button.ts';
import { Label } from '../widgets/Label.ts';
import { Layout } from '../widgets/Layout.ts';
import { Mask } from '../widgets/Mask.ts';
import { Sprite } from '../widgets/Sprite.ts';

/** The lower-case tags of prefabs and the component that each puts on its node. */
export const tags = {
  node: null,
  button: Button,
  figure: Figure,
  label: Label,
  layout: Layout,
  mask: Mask,
  sprite: Sprite,
  fragment: null,
} satisfies Record<string, ConcreteComponent<Component> | null>;

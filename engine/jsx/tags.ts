import { Button } from '../controls/Button.ts';
import { EditBox } from '../controls/EditBox.ts';
import type { Component } from '../core/Component.ts';
import type { ConcreteComponent } from '../core/Node.ts';
import { Figure } from '../figures/Figure.ts';
import { Layout } from '../lists/Layout.ts';
import { Graphics } from '../widgets/Graphics.ts';
import { Label } from '../widgets/Label.ts';
import { Mask } from '../widgets/Mask.ts';
import { RichText } from '../widgets/RichText.ts';
import { Sprite } from '../widgets/Sprite.ts';

/** The lower-case tags of prefabs and the component that each puts on its node. */
export const tags = {
  node: null,
  button: Button,
  editbox: EditBox,
  figure: Figure,
  graphics: Graphics,
  label: Label,
  layout: Layout,
  mask: Mask,
  richtext: RichText,
  sprite: Sprite,
  fragment: null,
} satisfies Record<string, ConcreteComponent<Component> | null>;

import { type Button, Label, Sprite } from '#engine';

const RIM = { green: '#3d9a2b', orange: '#d9701a', grey: '#97a6b5' };

/** Grey while there is nothing to do for it: unlike a disabled one, it still answers a tap. */
export function paintButton(button: Button, colour: keyof typeof RIM): void {
  button.getComponent(Sprite)!.picture = `Texture/ui/button-${colour}`;
  button.pressed = `Texture/ui/button-${colour}-pressed`;
  button.node.getComponentInChildren(Label)!.outlineColor = RIM[colour];
}

import type { Label, Picture, Sprite } from '#engine';
import { frameOf } from '#engine/widgets/picture';

const CHOSEN = '#25BFFF';
const OTHER = '#ACB2BB';

/** Shows whether one of several is chosen: its ground, and the colour of its text. */
export function showChoice(
  isChosen: boolean,
  ground: Sprite,
  [other, chosen]: readonly Picture[],
  label: Label,
): void {
  ground.spriteFrame = frameOf((isChosen ? chosen : other) ?? null);
  label.color = isChosen ? CHOSEN : OTHER;
}

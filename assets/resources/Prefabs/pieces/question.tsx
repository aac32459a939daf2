import { Button, type NodeProps } from '#engine';

/** Digits in a question, and everything else in it. */
const DIGIT = '#5b3a1e';
const SIGN = '#f0872a';
const BLANK = '#2f9fd0';

export const CELL_HEIGHT = 136;

/** One number or sign of a formula. */
export function Cell({ text, size = 112, ...place }: NodeProps & { text: string; size?: number }) {
  return (
    <label name="Cell" text={text} size={size} color={/^[\d.]+$/.test(text) ? DIGIT : SIGN} {...place} />
  );
}

/** A blank to fill; as wide as its answer asks. */
export function Blank({ text = '', digits = 2, ...place }: NodeProps & { text?: string; digits?: number }) {
  const picture =
    digits > 2 ? 'Texture/ui/blank-long' : digits > 1 ? 'Texture/ui/blank-wide' : 'Texture/ui/blank';
  return (
    <sprite name="Blank" picture={picture} {...place}>
      <label name="Label" text={text} size={100} color={BLANK} />
    </sprite>
  );
}

const KEY = { width: 196, height: 116 };

/** A key of the number pad. */
export function NumberKey({ text, ...place }: NodeProps & { text: string }) {
  return (
    <sprite name={`Key${text}`} picture="Texture/ui/button-cream" {...KEY} {...place}>
      <Button pressed="Texture/ui/button-cream-pressed" disabled="Texture/ui/button-grey" />
      <label name="Label" text={text} size={68} y={6} />
    </sprite>
  );
}

export function EraseKey(place: NodeProps) {
  return (
    <sprite name="KeyErase" picture="Texture/ui/button-orange" {...KEY} {...place}>
      <Button pressed="Texture/ui/button-orange-pressed" disabled="Texture/ui/button-grey" />
      <sprite name="Sign" picture="Texture/ui/sign-erase" y={6} />
    </sprite>
  );
}

export function OkKey(place: NodeProps) {
  return (
    <sprite name="KeyOk" picture="Texture/ui/button-green" {...KEY} {...place}>
      <Button pressed="Texture/ui/button-green-pressed" disabled="Texture/ui/button-grey" />
      <label
        name="Label"
        text="确定"
        size={46}
        color="#ffffff"
        outlineWidth={3}
        outlineColor="#3d9a2b"
        y={6}
      />
    </sprite>
  );
}

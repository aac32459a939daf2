import type { Handler, NodeProps } from '#engine';
import { CreamButton, GreenButton, OrangeButton } from './buttons.tsx';

/** Digits in a question, and everything else in it. */
const DIGIT = '#5b3a1e';
const SIGN = '#f0872a';
const BLANK = '#2f9fd0';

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

interface KeyProps extends NodeProps {
  handlers?: Handler[];
}

const KEY = { width: 196, height: 116 };

/** A key of the number pad, also for signs. */
export function NumberKey({ text, ...rest }: KeyProps & { text: string }) {
  return <CreamButton name={`Key${text}`} text={text} size={68} {...KEY} {...rest} />;
}

export function EraseKey(rest: KeyProps) {
  return (
    <OrangeButton name="KeyErase" {...KEY} {...rest}>
      <sprite name="Sign" picture="Texture/ui/sign-erase" y={6} />
    </OrangeButton>
  );
}

export function OkKey(rest: KeyProps) {
  return <GreenButton name="KeyOk" text="确定" size={46} {...KEY} {...rest} />;
}

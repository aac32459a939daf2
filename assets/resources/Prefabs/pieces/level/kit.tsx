import { Align, director, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

export const INK = {
  given: '#5b3a1e',
  sign: '#f0872a',
  asked: '#1585c0',
  right: '#4cab33',
  wrong: '#e4543f',
  quiet: '#a5865f',
};

export const WIDTH = 768;
export const height = director.height;
export const tablet = height / WIDTH <= 1.6;

type State = 'wait' | 'next' | 'typed' | 'right' | 'wrong';
const INK_OF: Record<State, string> = {
  wait: INK.asked,
  next: INK.asked,
  typed: INK.asked,
  right: INK.right,
  wrong: INK.wrong,
};

/** A place to fill. */
export function Ask({
  kind = 'a',
  state = 'wait',
  text = '',
  size = 104,
  badge = false,
  ...place
}: NodeProps & {
  kind?: 'a' | 'a-wide' | 'b' | 'c';
  state?: State;
  text?: string;
  size?: number;
  badge?: boolean;
}) {
  return (
    <sprite name="Ask" picture={`Texture/art/${kind}-${state}` as PicturePath} {...place}>
      <label
        text={text || (state === 'next' ? '?' : '')}
        size={text ? size : size * 0.8}
        color={text ? INK_OF[state] : '#5fb9e3'}
      />
      {badge && (
        <sprite picture={`Texture/art/badge-${state === 'wrong' ? 'wrong' : 'right'}`}>
          <Align right={-14} top={-14} />
        </sprite>
      )}
    </sprite>
  );
}

/** A given number or sign. */
export function Given({
  text,
  size = 112,
  color,
  ...place
}: NodeProps & { text: string; size?: number; color?: string }) {
  const isNumber = /^[\d.]+$/.test(text);
  // Signs lie low in the font; they belong at half the height of the digits.
  const y = (place.y ?? 0) + (isNumber ? 0 : size * 0.1);
  return (
    <label
      name="Given"
      text={text}
      size={size}
      color={color ?? (isNumber ? INK.given : INK.sign)}
      {...place}
      y={y}
    />
  );
}

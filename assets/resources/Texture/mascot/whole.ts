import { beside, inner } from '../shapes.ts';
import mascot from './parts.svg.ts';

/** A part as it lies on the whole mascot. */
export const part = (name: string) => inner(mascot[name]!);
export const mirrored = (name: string) => `<g transform="scale(-1 1)">${part(name)}</g>`;
/** Eyes and cheeks are drawn on the left; their gleam stays on the same side when they move to the right. */
export const pair = (name: string, apart: number) => beside(mascot[name]!, apart);

interface Look {
  /** As they are seen. */
  arms?: readonly [left: string, right: string];
  eyes?: string;
  mouth?: string;
}

/** The whole mascot, its feet on this point. */
export function standing(x: number, y: number, scale: number, look: Look = {}): string {
  const { arms = ['arm', 'arm'], eyes = 'eye', mouth = 'mouth-open' } = look;
  return `<g transform="translate(${x} ${y}) scale(${scale}) translate(0 -114)">${part('foot')}${mirrored('foot')}${part(arms[0])}${mirrored(arms[1])}${part('stem')}${part('leaf-left')}${part('leaf-right')}${part('body')}${pair(eyes, 56)}${pair('cheek', 104)}${part(mouth)}</g>`;
}

import { mirrored, pair, part } from '../mascot/whole.ts';
import { blur } from '../shapes.ts';

const turned = (angle: number, name: string) => `<g transform="rotate(${angle} 2 -116)">${part(name)}</g>`;

interface Pose {
  eyes?: string;
  mouth: string;
  rightArm?: string;
  /** How far the leaves hang, in degrees. */
  droop?: number;
  /** Worn over the body, below the face. */
  coat?: string;
  /** Worn on the face. */
  glasses?: string;
}

function pose({ eyes = 'eye', mouth, rightArm = 'arm', droop = 0, coat = '', glasses = '' }: Pose): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-122 -156 244 284" data-scale="2">
    <defs>${blur('soft', 3)}</defs><ellipse cx="0" cy="116" rx="66" ry="8" fill="#2B5A2A" opacity=".25" filter="url(#soft)"/>
    ${part('foot')}${mirrored('foot')}${part('arm')}${mirrored(rightArm)}${part('body')}${coat}
    ${part('stem')}${turned(-droop, 'leaf-left')}${turned(droop, 'leaf-right')}
    ${pair(eyes, 56)}${pair('cheek', 104)}${part(mouth)}${glasses}</svg>`;
}

const COAT = `<path d="M-82 30 C-74 74 -43 101 0 101 C43 101 74 74 82 30 Q58 56 26 56 L0 92 L-26 56 Q-58 56 -82 30 Z" fill="#fff"/>
  <path d="M-82 30 C-74 74 -43 101 0 101 C43 101 74 74 82 30 Q82 36 79 44 C70 76 42 94 0 94 C-42 94 -70 76 -79 44 Z" fill="#CFE0EA"/>
  <path d="M-26 56 L0 92 L26 56" fill="none" stroke="#BFD4E0" stroke-width="4" stroke-linejoin="round"/>
  <rect x="36" y="64" width="18" height="6" rx="3" fill="#F0604F"/><rect x="42" y="58" width="6" height="18" rx="3" fill="#F0604F"/>`;
const GLASSES = `<g fill="#fff" fill-opacity=".18" stroke="#7A5230" stroke-width="5"><circle cx="-28" cy="-4" r="27"/><circle cx="28" cy="-4" r="27"/></g>
  <path d="M-4 -10 Q0 -14 4 -10 M-55 -8 L-78 -14 M55 -8 L78 -14" fill="none" stroke="#7A5230" stroke-width="5" stroke-linecap="round"/>`;

/** Who speaks in a dialog. */
export default {
  'mung-normal': pose({ mouth: 'mouth' }),
  'mung-happy': pose({ mouth: 'mouth-open', rightArm: 'arm-up' }),
  'mung-sad': pose({ mouth: 'mouth-sad', droop: 32 }),
  doctor: pose({ mouth: 'mouth', rightArm: 'arm-up', coat: COAT, glasses: GLASSES }),
};

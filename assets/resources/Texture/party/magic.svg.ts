import { fall, stroke } from '../creature.ts';
import { svg } from '../shapes.ts';

/** A conjurer's hat, standing on its crown: what comes out of it is drawn between its two halves. */
export default {
  'hat-back': svg(
    180,
    52,
    `<ellipse cx="90" cy="26" rx="86" ry="23" fill="#5A4AA8"/><ellipse cx="90" cy="28" rx="60" ry="14" fill="#2A2156"/>`,
    { scale: 1.8 },
  ),
  'hat-front': svg(
    180,
    128,
    `<defs>${fall('felt', '#8E7BE0', '#4E3FA0')}</defs><path d="M31 28 Q90 58 149 28 L138 112 Q90 132 42 112 Z" fill="url(#felt)"/><path d="M34 50 Q90 80 146 50 L143 74 Q90 102 37 74 Z" fill="#FFC845"/>
     <path d="M4 24 Q4 47 90 49 Q176 47 176 24 Q166 38 150 31 Q120 43 90 43 Q60 43 30 31 Q14 38 4 24 Z" fill="#9C8AEC"/>${stroke('M50 92 Q54 104 60 108', 6, '#fff', 'opacity=".35"')}
     <path d="M90 64 l5 9 10 1 -7 7 2 10 -10 -5 -10 5 2 -10 -7 -7 10 -1 Z" fill="#fff"/>`,
    { scale: 1.8 },
  ),
  rabbit: svg(128, 128, '<emoji name="rabbit-face" size="128"/>'),
  magic: svg(
    48,
    124,
    `<defs>${fall('star', '#FFF08A', '#FFB726')}</defs><rect x="19" y="34" width="10" height="88" rx="5" fill="#4E3FA0"/><rect x="19" y="106" width="10" height="16" rx="5" fill="#fff"/>
     <path d="M24 6 L29.500 17.500 42 19 33 27.700 35.200 40 24 34 12.800 40 15 27.700 6 19 18.500 17.500 Z" fill="url(#star)" stroke="#F59A1E" stroke-width="4" stroke-linejoin="round"/>`,
    { scale: 2 },
  ),
};

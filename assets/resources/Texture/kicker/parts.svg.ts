import { gleam, part, shaded } from '../character.ts';

/** What the mascot wears on the pitch. */
export default {
  boot: part(
    `<defs>${shaded('boot', '#FF8E7C', '#D93F33')}</defs><path d="M-42 -34 H-18 Q-16 -16 -17 -4 H-64 Q-66 -18 -48 -20 Q-41 -24 -42 -34 Z" fill="url(#boot)"/><path d="M-66 -6 H-16 V0 Q-16 4 -22 4 H-58 Q-67 4 -66 -6 Z" fill="#FFF8EA"/><path d="M-50 -18 L-42 -12 M-43 -23 L-35 -17" stroke="#FFF8EA" stroke-width="4" stroke-linecap="round"/>`,
  ),
  band: part(
    `<defs>${shaded('band', '#FF8E7C', '#E0493C')}</defs><path d="M-71 -158 Q0 -182 71 -158 L64 -181 Q0 -205 -63 -181 Z" fill="url(#band)"/><path d="M-68 -168 Q0 -192 68 -168" fill="none" stroke="#FFF4DC" stroke-width="5"/>${gleam('M-52 -178 Q-36 -186 -16 -189', 4, 0.7)}`,
  ),
  knot: part(
    `<defs>${shaded('band', '#F4705F', '#C6402F')}</defs><path d="M-64 -172 Q-98 -182 -116 -160 Q-98 -160 -92 -150 Q-80 -162 -64 -164 Z M-64 -170 Q-92 -160 -98 -134 Q-84 -142 -74 -138 Q-74 -154 -60 -162 Z" fill="url(#band)"/>`,
  ),
  flame: part(
    `<defs>${shaded('fire', '#FFD84E', '#F2602E')}${shaded('core', '#FFFBD0', '#FFC93C')}</defs><path d="M0 -112 Q16 -80 40 -60 Q58 -32 40 -10 Q22 6 0 6 Q-24 6 -42 -12 Q-56 -36 -38 -58 Q-32 -42 -20 -42 Q-22 -78 0 -112 Z" fill="url(#fire)"/><path d="M2 -62 Q10 -44 22 -32 Q28 -12 14 -2 Q0 6 -14 -2 Q-26 -14 -16 -30 Q-2 -42 2 -62 Z" fill="url(#core)"/>`,
  ),
};

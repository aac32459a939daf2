import { gleam, part, skin } from '../character.ts';

const PAD =
  'M0 -164 C72 -164 120 -130 120 -84 C120 -38 72 -4 0 -4 C-72 -4 -120 -38 -120 -84 C-120 -130 -72 -164 0 -164 Z';

/** A water lily's leaf with a light place for a sign, and the rings that it makes. */
export default {
  leaf: part(
    `<defs>${skin('leaf', '#D6F68C', '#83D455', '#3C9E43')}</defs><path d="${PAD}" fill="#2F8A46" transform="translate(0 11)"/><path d="${PAD}" fill="url(#leaf)"/>
     <g fill="none" stroke="#F0FFC4" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"><path d="M-84 -54 L-106 -44 M84 -54 L106 -44 M-84 -114 L-104 -124 M84 -114 L104 -124 M0 -150 V-158"/></g>
     <ellipse cx="0" cy="-86" rx="80" ry="62" fill="#FFFFFF"/><ellipse cx="0" cy="-86" rx="77" ry="59" fill="none" stroke="#E7F6C6" stroke-width="6"/>${gleam('M-98 -104 Q-84 -136 -46 -148', 8)}
     <g transform="translate(92 -138) scale(.9)"><g fill="#FF9CC4"><ellipse cx="0" cy="-15" rx="10" ry="16"/><ellipse cx="0" cy="-15" rx="10" ry="16" transform="rotate(72)"/><ellipse cx="0" cy="-15" rx="10" ry="16" transform="rotate(144)"/><ellipse cx="0" cy="-15" rx="10" ry="16" transform="rotate(216)"/><ellipse cx="0" cy="-15" rx="10" ry="16" transform="rotate(288)"/></g><circle r="9" fill="#FFD84E"/></g>`,
  ),
  ripple: part(
    '<ellipse cx="0" cy="-76" rx="134" ry="92" fill="none" stroke="#fff" stroke-width="6" stroke-opacity=".5"/>',
    1,
  ),
};

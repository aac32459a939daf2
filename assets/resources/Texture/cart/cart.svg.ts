import { gleam, part, shaded, skin } from '../character.ts';

const small = (drawing: string) => part(drawing, 1);

/** A little wagon that drives to the left. */
export default {
  back: small(
    `<defs>${shaded('in', '#8C2E26', '#B8463A')}</defs><path d="M-104 -112 Q0 -124 104 -112 L96 -50 H-96 Z" fill="url(#in)"/>`,
  ),
  front: small(
    `<defs>${shaded('paint', '#FF8E7C', '#E0493C')}</defs><path d="M-112 -108 Q0 -92 112 -108 L98 -40 Q0 -28 -98 -40 Z" fill="#A8352B" transform="translate(0 8)"/><path d="M-112 -108 Q0 -92 112 -108 L98 -40 Q0 -28 -98 -40 Z" fill="url(#paint)"/>
     <path d="M-105 -78 Q0 -64 105 -78 L102 -62 Q0 -48 -102 -62 Z" fill="#FFF4DC"/>${gleam('M-98 -96 Q-60 -90 -20 -88', 7, 0.7)}<path d="M-100 -60 Q-134 -66 -146 -92" fill="none" stroke="#8A5230" stroke-width="11" stroke-linecap="round"/><path d="M-158 -86 L-136 -102" stroke="#C98350" stroke-width="13" stroke-linecap="round"/>`,
  ),
  wheel: small(
    `<defs>${skin('tyre', '#7A8794', '#46525E', '#2C353E')}</defs><circle r="31" fill="url(#tyre)"/><circle r="20" fill="#FFE3AE"/><path d="M0 -19 V19 M-19 0 H19" stroke="#E0A85C" stroke-width="6"/><circle r="8" fill="#FF9A2E"/>`,
  ),
  base: small(
    '<ellipse cx="0" cy="12" rx="186" ry="54" fill="#DDBB80"/><ellipse cx="0" cy="0" rx="186" ry="54" fill="#FFFFFF"/><ellipse cx="0" cy="0" rx="168" ry="45" fill="#FFF6E0"/>',
  ),
};

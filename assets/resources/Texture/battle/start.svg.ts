import { blur, fade, svg } from '../shapes.ts';

const SHIELD =
  'M150 18 C190 44 232 52 270 50 C276 150 248 226 150 276 C52 226 24 150 30 50 C68 52 110 44 150 18 Z';

/** Opens a battle. */
export default {
  shield: svg(
    300,
    300,
    `<defs>${fade('rim', '#FFE58A', '#F2A02E')}${fade('face', '#7CC8F8', '#3677D6')}${fade('half', '#F98D9A', '#CF3A58')}${blur('soft', 7)}<clipPath id="right"><rect x="150" width="150" height="300"/></clipPath></defs>
     <path d="${SHIELD}" fill="#23406E" fill-opacity=".35" transform="translate(0 12)" filter="url(#soft)"/><path d="${SHIELD}" fill="#C97A14" transform="translate(0 8)"/><path d="${SHIELD}" fill="url(#rim)"/>
     <g transform="translate(150 146) scale(.85) translate(-150 -146)"><path d="${SHIELD}" fill="url(#face)"/><path d="${SHIELD}" fill="url(#half)" clip-path="url(#right)"/></g>
     <path d="M50 74 Q92 74 128 54" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".6"/>`,
  ),
  swords: svg(230, 230, '<emoji name="crossed-swords" x="0" y="0" size="230"/>'),
};

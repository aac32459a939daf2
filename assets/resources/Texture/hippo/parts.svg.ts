import { cheeks, eyes, gleam, line, part, shaded, skin } from '../character.ts';

const HIDE = skin('hide', '#EFE0FF', '#BFA0EE', '#7D5CC4');
const SNOUT = skin('snout', '#FFF0F8', '#F3B9DC', '#BE76B4');
const ear = `<path d="M-66 -300 Q-112 -318 -112 -354 Q-108 -386 -76 -380 Q-44 -372 -42 -318 Z" fill="url(#hide)"/><path d="M-72 -318 Q-96 -330 -95 -352 Q-92 -368 -76 -362 Q-60 -354 -58 -326 Z" fill="#F3A6CB"/>`;

export default {
  ...eyes(0, 50, -258, 29),
  cheeks: cheeks(0, 126, -158, 30, '#FF7F9E'),
  /** Its shoulders, above the water. */
  body: part(
    `<defs>${HIDE}</defs><path d="M-196 4 C-208 -120 -110 -176 0 -176 C110 -176 208 -120 196 4 Q0 36 -196 4 Z" fill="url(#hide)"/>`,
  ),
  ear: part(`<defs>${HIDE}</defs>${ear}`),
  head: part(
    `<defs>${HIDE}</defs><path d="M0 -356 C78 -356 128 -306 130 -238 C132 -150 74 -110 0 -110 C-74 -110 -132 -150 -130 -238 C-128 -306 -78 -356 0 -356 Z" fill="url(#hide)"/>${gleam('M-88 -296 Q-68 -332 -30 -340', 13)}<circle cx="-100" cy="-268" r="6.5" fill="#fff" opacity=".5"/>
     <path d="M-12 -356 Q-10 -380 -26 -388 M4 -357 Q8 -384 22 -390" fill="none" stroke="#7D5CC4" stroke-width="7" stroke-linecap="round"/>`,
  ),
  jaw: part(
    `<defs>${SNOUT}</defs><path d="M-138 -124 C-142 -50 -80 -16 0 -16 C80 -16 142 -50 138 -124 Z" fill="url(#snout)"/>`,
  ),
  /** What is seen when the mouth is wide open; flat as long as it is shut. */
  maw: part(
    `<defs><clipPath id="in"><path d="M-122 -150 C-126 -62 -74 -38 0 -38 C74 -38 126 -62 122 -150 Z"/></clipPath>${shaded('deep', '#5E1626', '#B23A4C')}</defs>
     <path d="M-122 -150 C-126 -62 -74 -38 0 -38 C74 -38 126 -62 122 -150 Z" fill="url(#deep)"/><ellipse cx="0" cy="-46" rx="80" ry="42" fill="#FF8E93" clip-path="url(#in)"/><path d="M0 -74 V-46" stroke="#E3616E" stroke-width="6" stroke-linecap="round"/>
     <rect x="-84" y="-86" width="30" height="34" rx="10" fill="#FFFDF2"/><rect x="54" y="-86" width="30" height="34" rx="10" fill="#FFFDF2"/>`,
  ),
  snout: part(
    `<defs>${SNOUT}</defs><path d="M0 -214 C64 -226 174 -214 174 -138 C174 -80 122 -72 84 -70 Q40 -66 0 -76 Q-40 -66 -84 -70 C-122 -72 -174 -80 -174 -138 C-174 -214 -64 -226 0 -214 Z" fill="url(#snout)"/>${gleam('M-140 -162 Q-122 -194 -84 -200', 12)}
     <ellipse cx="-50" cy="-172" rx="15" ry="12" fill="#8C4F8C"/><ellipse cx="50" cy="-172" rx="15" ry="12" fill="#8C4F8C"/><ellipse cx="-53" cy="-176" rx="5" ry="3" fill="#fff" opacity=".5"/><ellipse cx="47" cy="-176" rx="5" ry="3" fill="#fff" opacity=".5"/>
     ${line('M-158 -96 Q-122 -62 -78 -70 Q-40 -62 0 -76 Q40 -62 78 -70 Q122 -62 158 -96', 7, '#9A5A9A')}`,
  ),
  paw: part(
    `<defs>${HIDE}</defs><path d="M-228 -8 C-236 -74 -190 -92 -164 -84 C-132 -76 -120 -44 -128 -6 Q-134 16 -178 16 Q-222 16 -228 -8 Z" fill="url(#hide)"/>
     <ellipse cx="-206" cy="2" rx="17" ry="15" fill="#FBE9F6"/><ellipse cx="-178" cy="6" rx="17" ry="15" fill="#FBE9F6"/><ellipse cx="-150" cy="2" rx="17" ry="15" fill="#FBE9F6"/>`,
  ),
  /** The water that it stands in. */
  ring: part(
    `<defs><radialGradient id="foam" cy=".4"><stop offset=".5" stop-color="#FFFFFF" stop-opacity=".95"/><stop offset=".8" stop-color="#DDF6FF" stop-opacity=".8"/><stop offset="1" stop-color="#BDEBFA" stop-opacity="0"/></radialGradient></defs>
     <path d="M-232 8 Q-200 -16 -164 -4 Q-128 -20 -88 -6 Q-44 -20 0 -8 Q44 -20 88 -6 Q128 -20 164 -4 Q200 -16 232 8 Q226 40 150 46 Q70 58 0 54 Q-70 58 -150 46 Q-226 40 -232 8 Z" fill="url(#foam)"/>`,
  ),
  drop: part(
    `<defs>${shaded('wet', '#FFFFFF', '#5BBFE8')}</defs><path d="M0 -62 Q26 -22 20 -6 Q10 10 0 10 Q-10 10 -20 -6 Q-26 -22 0 -62 Z" fill="url(#wet)"/>`,
  ),
};

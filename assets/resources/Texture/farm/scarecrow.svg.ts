import { cut } from '../cut.ts';
import { fade } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };

const stuff = `<defs><radialGradient id="sack" cx=".36" cy=".28" r=".9"><stop stop-color="#FFF3D2"/><stop offset=".55" stop-color="#F8DCA4"/><stop offset="1" stop-color="#D9A763"/></radialGradient>
  <radialGradient id="shirt" cx=".32" cy=".15" r="1.1"><stop stop-color="#8FDDFB"/><stop offset=".5" stop-color="#4DB2E8"/><stop offset="1" stop-color="#2C82BE"/></radialGradient>${fade('straw', '#FFE27E', '#EDAE3A')}${fade('pole', '#C98E55', '#95602F')}${fade('scarf', '#FF8F78', '#E2493F')}</defs>`;

const tuft = (x: number, y: number, turn: number) =>
  `<path d="M0 6 L-17 -13 M0 6 L-7 -20 M0 6 L5 -21 M0 6 L16 -14" transform="translate(${x} ${y}) rotate(${turn})" fill="none" stroke="url(#straw)" stroke-width="8" stroke-linecap="round"/>`;

/** Stands on its pole, 300 high. */
export const drawings: Record<string, string> = {
  pole: `${stuff}<rect x="-9" y="-110" width="18" height="112" rx="8" fill="url(#pole)"/><path d="M-3 -96 V-14" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-opacity=".35"/>`,
  coat: `${stuff}${tuft(-26, -52, 190)}${tuft(2, -46, 180)}${tuft(28, -52, 170)}
    <path d="M-44 -148 Q-58 -100 -56 -66 Q-56 -54 -44 -54 Q0 -44 44 -54 Q56 -54 56 -66 Q58 -100 44 -148 Q0 -160 -44 -148 Z" fill="url(#shirt)"/>
    <rect x="8" y="-98" width="30" height="30" rx="7" fill="#FFB43A" transform="rotate(8 23 -83)"/><path d="M10 -94 l6 -5 M10 -76 l-5 5 M36 -92 l6 -3 M34 -70 l6 4" stroke="#fff" stroke-width="3.500" stroke-linecap="round"/>
    <path d="M-44 -100 Q-44 -124 -34 -136" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-opacity=".5"/><circle cx="-14" cy="-104" r="5" fill="#fff"/><circle cx="-14" cy="-82" r="5" fill="#fff"/>`,
  sleeve: `${stuff}${tuft(-112, -136, -90)}<path d="M-34 -150 Q-70 -156 -102 -150 Q-112 -148 -112 -137 Q-112 -124 -102 -122 Q-70 -116 -36 -118 Z" fill="url(#shirt)"/><path d="M-98 -143 Q-76 -148 -52 -144" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".5"/><path d="M-102 -150 Q-112 -148 -112 -137 Q-112 -124 -102 -122 Q-98 -136 -102 -150 Z" fill="#FFB43A"/>`,
  noggin: `${stuff}${tuft(-50, -206, -60)}${tuft(50, -206, 60)}${tuft(-16, -262, -12)}${tuft(14, -262, 12)}<path d="M0 -266 C48 -266 64 -236 62 -206 C60 -168 34 -150 0 -150 C-34 -150 -60 -168 -62 -206 C-64 -236 -48 -266 0 -266 Z" fill="url(#sack)"/>
    <path d="M38 -168 l10 8 M48 -170 l-8 10" stroke="#C58B4B" stroke-width="3.500" stroke-linecap="round"/>`,
  scarf: `${stuff}<path d="M14 -146 L36 -104 Q40 -98 32 -96 L18 -96 Q12 -96 10 -102 L0 -140 Z" fill="#C93F3D"/><rect x="-46" y="-164" width="92" height="24" rx="12" fill="#C93F3D"/><rect x="-46" y="-167" width="92" height="23" rx="11.500" fill="url(#scarf)"/><path d="M-34 -160 H4" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".55"/>`,
  hat: `${stuff}<path d="M-88 -242 Q-90 -254 -60 -256 L60 -256 Q90 -254 88 -242 Q84 -228 0 -226 Q-84 -228 -88 -242 Z" fill="#C9862A"/><path d="M-88 -247 Q-90 -259 -52 -261 L52 -261 Q90 -259 88 -247 Q84 -235 0 -233 Q-84 -235 -88 -247 Z" fill="url(#straw)"/>
    <path d="M-48 -254 Q-46 -306 -20 -314 Q0 -304 20 -314 Q46 -306 48 -254 Q0 -244 -48 -254 Z" fill="url(#straw)"/><path d="M-49 -256 Q-48 -266 -46 -274 Q0 -264 46 -274 Q48 -266 49 -256 Q0 -244 -49 -256 Z" fill="#E2493F"/>
    <path d="M-34 -284 Q-30 -300 -20 -304" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".65"/><path d="M-70 -247 H-54 M58 -245 H72" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-opacity=".6"/>`,
};

export default cut(places, drawings);

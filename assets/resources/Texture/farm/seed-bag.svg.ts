import { cut, faceAt } from '../cut.ts';
import { fade } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };
import { BODIES, FACE, greens, KINDS, type Kind, TOPS } from './vegetables.ts';

const cloth = `<defs><radialGradient id="jute" cx=".34" cy=".2" r="1"><stop stop-color="#FFF0CC"/><stop offset=".5" stop-color="#F1D09A"/><stop offset="1" stop-color="#CC9A5C"/></radialGradient>${fade('rim', '#F8DFB0', '#DDB37A')}${fade('tag', '#FFFFFF', '#FFF4DC')}</defs>`;

const BOWS: Record<Kind, readonly [string, string, string]> = {
  bc: ['#B4EB6C', '#58B83E', '#3B8F35'],
  hlb: ['#FFC16B', '#F68A2C', '#C9601A'],
  zlb: ['#D3ABF6', '#9560D3', '#6A3DA8'],
};

const bow = (kind: Kind) => {
  const [light, dark, edge] = BOWS[kind];
  return `<defs>${fade('band', light, dark)}</defs><rect x="-52" y="-60" width="104" height="20" rx="10" fill="${edge}"/><rect x="-52" y="-63" width="104" height="19" rx="9.500" fill="url(#band)"/><path d="M-40 -57 H0" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-opacity=".6"/>`;
};

/** Its middle is where the finger holds it. */
export const drawings: Record<string, string> = {
  sack: `${cloth}<path d="M-52 -50 C-82 -20 -98 30 -92 72 Q-88 104 -58 106 Q0 112 58 106 Q88 104 92 72 C98 30 82 -20 52 -50 Q0 -62 -52 -50 Z" fill="url(#jute)"/>
    <path d="M-80 92 Q0 104 80 92" fill="none" stroke="#B98349" stroke-width="4" stroke-dasharray="10 9" stroke-linecap="round" stroke-opacity=".7"/>
    <path d="M-74 8 Q-68 -18 -50 -32" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-opacity=".6"/><circle cx="-79" cy="27" r="5" fill="#fff" fill-opacity=".5"/>`,
  neck: `${cloth}<path d="M-44 -54 Q-66 -76 -64 -98 Q-50 -104 -40 -94 Q-26 -108 -12 -96 Q0 -108 14 -96 Q28 -108 40 -94 Q52 -104 64 -98 Q66 -76 44 -54 Q0 -46 -44 -54 Z" fill="url(#rim)"/>
    <path d="M-30 -60 Q-40 -76 -42 -88 M-8 -58 Q-12 -76 -12 -88 M14 -58 Q16 -76 16 -88 M34 -60 Q42 -76 42 -88" fill="none" stroke="#B98349" stroke-width="4" stroke-linecap="round" stroke-opacity=".5"/>`,
  tag: `${cloth}<rect x="-54" y="14" width="108" height="84" rx="24" fill="#C99350"/><rect x="-54" y="9" width="108" height="82" rx="24" fill="#fff"/><rect x="-48" y="15" width="96" height="70" rx="18" fill="url(#tag)"/>`,
  mitt: `${cloth}<ellipse cx="0" cy="0" rx="14" ry="12" fill="#B98349"/><ellipse cx="0" cy="-2" rx="14" ry="11.500" fill="url(#rim)"/><path d="M-7 -7 Q-2 -10 4 -9" fill="none" stroke="#fff" stroke-width="3.500" stroke-linecap="round" stroke-opacity=".7"/>`,
  ...Object.fromEntries(KINDS.map((kind) => [`bow-${kind}`, bow(kind)])),
  ...Object.fromEntries(
    KINDS.map((kind) => [
      `peek-${kind}`,
      `${greens}<g transform="translate(0 -54) scale(.78)">${TOPS[kind]}${BODIES[kind]}${faceAt(0, FACE.y, FACE.size)}</g>`,
    ]),
  ),
};

/** Skins put these in each other's place. */
export const exchanged = [KINDS.map((kind) => `peek-${kind}`)];

export default cut(places, drawings);

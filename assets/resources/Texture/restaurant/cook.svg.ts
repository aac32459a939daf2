import { cut } from '../cut.ts';
import { fade } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };

const linen = `<defs>${fade('linen', '#FFFFFF', '#E8EEF2')}<radialGradient id="puffed" cx=".36" cy=".25" r=".9"><stop stop-color="#FFFFFF"/><stop offset=".6" stop-color="#F8FBFC"/><stop offset="1" stop-color="#D5E0E7"/></radialGradient>${fade('china', '#FFFFFF', '#E6F1F7')}</defs>`;

/** On the bean as it stands on 0, 0. */
export const drawings: Record<string, string> = {
  toque: `${linen}<path d="M-50 -206 C-84 -214 -92 -262 -56 -274 C-50 -304 -14 -312 0 -292 C16 -312 52 -304 56 -274 C92 -262 84 -214 50 -206 Z" fill="url(#puffed)"/>
    <path d="M-26 -216 Q-32 -240 -28 -254 M2 -214 V-256 M28 -216 Q34 -240 30 -254" fill="none" stroke="#C5D3DC" stroke-width="5" stroke-linecap="round"/>
    <path d="M-54 -212 Q0 -226 54 -212 V-186 Q0 -202 -54 -186 Z" fill="#C5D3DC"/><path d="M-54 -216 Q0 -230 54 -216 V-191 Q0 -207 -54 -191 Z" fill="url(#linen)"/>`,
  kerchief: `<defs>${fade('cloth', '#FF937C', '#E2493F')}</defs><path d="M-76 -54 Q0 -26 76 -54 L72 -38 Q0 -10 -72 -38 Z" fill="#B8353A"/><path d="M-77 -58 Q0 -30 77 -58 L73 -43 Q0 -15 -73 -43 Z" fill="url(#cloth)"/>
    <path d="M-4 -32 Q-28 -24 -30 -6 Q-12 -6 0 -20 Q12 -6 30 -6 Q28 -24 4 -32 Z" fill="#C93F3D"/><rect x="-11" y="-40" width="22" height="20" rx="8" fill="url(#cloth)"/><path d="M-58 -45 Q-36 -37 -20 -35" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-opacity=".5"/>`,
  platter: `${linen}<ellipse cx="0" cy="3" rx="86" ry="15" fill="#9DBCCB"/><ellipse cx="0" cy="-2" rx="86" ry="15" fill="url(#china)"/><ellipse cx="0" cy="-4" rx="62" ry="9" fill="#D6E6EE"/><path d="M-70 -6 Q-50 -14 -16 -15" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`,
};

export default cut(places, drawings);

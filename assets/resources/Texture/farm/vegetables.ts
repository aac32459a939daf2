import { fade } from '../shapes.ts';

export const KINDS = ['bc', 'hlb', 'zlb'] as const;
export type Kind = (typeof KINDS)[number];

/** Everything stands on 0, 0; y points down. */
export const greens = `<defs>${fade('green', '#BDF06B', '#4FAE3E')}${fade('deep', '#8ED95A', '#3B9440')}${fade('frill', '#C6F07A', '#63B944')}
  <radialGradient id="cream" cx=".36" cy=".3" r=".9"><stop stop-color="#FFFFFF"/><stop offset=".55" stop-color="#F6FBE2"/><stop offset="1" stop-color="#CFE6A0"/></radialGradient>
  <radialGradient id="orange" cx=".34" cy=".22" r=".95"><stop stop-color="#FFC76A"/><stop offset=".5" stop-color="#FF9A3C"/><stop offset="1" stop-color="#E56A1E"/></radialGradient>
  <radialGradient id="purple" cx=".34" cy=".22" r=".95"><stop stop-color="#D9B2F7"/><stop offset=".5" stop-color="#A86EDD"/><stop offset="1" stop-color="#7341B4"/></radialGradient></defs>`;

/** A plump leaf with lobes, its stalk at 0, 0. */
const frond = (angle: number, size: number, fill: string) =>
  `<g transform="translate(0 -82) rotate(${angle}) scale(${size})"><path d="M-4 4 C-8 -10 -20 -10 -19 -22 C-18 -31 -12 -32 -13 -38 C-13 -47 -5 -52 0 -56 C5 -52 13 -47 13 -38 C12 -32 18 -31 19 -22 C20 -10 8 -10 4 4 Z" fill="url(#${fill})"/><path d="M0 0 V-40 M0 -14 L-9 -22 M0 -14 L9 -22 M0 -28 L-7 -35 M0 -28 L7 -35" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="3" stroke-linecap="round"/></g>`;

const root = (fill: string, ring: string) =>
  `<path d="M-36 -62 Q-40 -90 -14 -90 Q0 -96 14 -90 Q40 -90 36 -62 C33 -34 24 -12 14 2 Q0 9 -14 2 C-24 -12 -33 -34 -36 -62 Z" fill="url(#${fill})"/>
   <path d="M-33 -50 q8 4 13 2 M33 -68 q-7 4 -12 2 M24 -22 q-7 3 -12 1" fill="none" stroke="${ring}" stroke-width="3.500" stroke-linecap="round" stroke-opacity=".6"/>
   <path d="M-26 -70 Q-24 -82 -10 -83" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-opacity=".6"/>`;

/** What is seen behind the face: leaves. */
export const TOPS: Record<Kind, string> = {
  bc: `<path d="M-30 -40 C-54 -44 -60 -66 -50 -76 C-60 -90 -48 -106 -36 -104 C-34 -120 -16 -128 -4 -120 C6 -132 28 -126 32 -110 C46 -110 58 -94 50 -80 C62 -68 54 -44 30 -40 Z" fill="url(#frill)"/>
    <path d="M0 -50 V-108 M-14 -56 Q-20 -84 -32 -92 M14 -56 Q20 -84 34 -94" fill="none" stroke="#F4FBE0" stroke-width="5" stroke-linecap="round" stroke-opacity=".85"/>`,
  hlb: `${frond(-46, 1.05, 'deep')}${frond(46, 1.05, 'deep')}${frond(0, 1.2, 'green')}`,
  zlb: `${frond(-58, 0.95, 'deep')}${frond(58, 0.95, 'deep')}${frond(-20, 1.14, 'green')}${frond(20, 1.1, 'green')}`,
};

export const BODIES: Record<Kind, string> = {
  bc: `<path d="M-26 3 C-44 -16 -50 -48 -42 -72 C-36 -84 -26 -78 -20 -86 C-12 -94 -6 -86 0 -90 C8 -94 14 -86 20 -86 C28 -78 38 -84 42 -72 C50 -48 44 -16 26 3 Q0 11 -26 3 Z" fill="url(#cream)"/>
    <path d="M-42 -70 C-52 -44 -44 -14 -26 3 C-36 -20 -38 -46 -31 -68 Q-36 -76 -42 -70 Z M42 -70 C52 -44 44 -14 26 3 C36 -20 38 -46 31 -68 Q36 -76 42 -70 Z" fill="url(#frill)"/>
    <path d="M-18 -76 Q-22 -70 -22 -62" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".9"/>`,
  hlb: root('orange', '#C9551A'),
  zlb: root('purple', '#5B2F96'),
};

/** Middle and size of the face on each of them. */
export const FACE = { y: -44, size: 0.48 };

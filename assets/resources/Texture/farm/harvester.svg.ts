import { cut, faceAt } from '../cut.ts';
import { fade } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };
import { BODIES, FACE, greens, KINDS, type Kind, TOPS } from './vegetables.ts';

/** It drives to the left: its reel begins at 0, its cart ends at 630. */
const paint = `<defs>${fade('red', '#FF8A6E', '#DE4A41')}${fade('dark', '#C93F3D', '#A52E33')}${fade('yellow', '#FFE07A', '#FFB42E')}${fade('pane', '#EAFBFF', '#9BDDF8')}${fade('wood', '#F2BE7D', '#CB8345')}
  <radialGradient id="tyre" cx=".4" cy=".32" r=".75"><stop stop-color="#84706A"/><stop offset=".7" stop-color="#5D4B48"/><stop offset="1" stop-color="#463736"/></radialGradient></defs>`;

function wheel(x: number, r: number): string {
  const lugs = Array.from({ length: 12 }, (_, i) => {
    const a = (i * Math.PI) / 6;
    const at = (q: number) => `${(x + q * Math.cos(a)).toFixed(1)} ${(-r + q * Math.sin(a)).toFixed(1)}`;
    return `M${at(r * 0.84)} L${at(r - 4)}`;
  }).join('');
  const spokes = [0, 72, 144, 216, 288]
    .map(
      (turn) =>
        `<circle cx="${x}" cy="${-r - r * 0.3}" r="${r * 0.085}" transform="rotate(${turn} ${x} ${-r})"/>`,
    )
    .join('');
  return `${paint}<circle cx="${x}" cy="${-r}" r="${r}" fill="url(#tyre)"/><path d="${lugs}" stroke="#94807A" stroke-width="${r * 0.1}" stroke-linecap="round"/>
    <circle cx="${x}" cy="${-r}" r="${r * 0.58}" fill="#DF9420"/><circle cx="${x}" cy="${-r - 2}" r="${r * 0.54}" fill="url(#yellow)"/><g fill="#D9861B">${spokes}</g><circle cx="${x}" cy="${-r}" r="${r * 0.16}" fill="#fff"/>`;
}

/** One of the paddles' rounds; it turns about 68, 66. */
const reel = `${paint}<g transform="translate(68 -66)">${[0, 60, 120, 180, 240, 300]
  .map(
    (turn) =>
      `<g transform="rotate(${turn})"><rect x="-5" y="-54" width="10" height="54" rx="5" fill="#D9861B"/><rect x="-17" y="-64" width="34" height="18" rx="9" fill="url(#yellow)"/><rect x="-11" y="-61" width="18" height="4" rx="2" fill="#fff" fill-opacity=".7"/></g>`,
  )
  .join(
    '',
  )}<circle r="19" fill="#B8353A"/><circle cy="-2" r="17" fill="url(#red)"/><circle r="6" fill="#FFF4E4"/></g>`;

const one = (kind: Kind, x: number, y: number, turn: number, glad: boolean) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(.82)">${TOPS[kind]}${BODIES[kind]}${faceAt(0, FACE.y, FACE.size, glad ? 'glad' : 'awake')}</g>`;

export const drawings: Record<string, string> = {
  reel,
  arm: `${paint}<path d="M70 -70 L160 -96" stroke="#A52E33" stroke-width="22" stroke-linecap="round"/><path d="M70 -74 L160 -100" stroke="url(#red)" stroke-width="15" stroke-linecap="round"/><path d="M8 -18 Q4 -4 20 -3 H128 Q140 -4 138 -18 L132 -62 Q120 -34 92 -24 Q60 -14 8 -18 Z" fill="url(#dark)"/><path d="M22 -9 H122" stroke="#FF9A86" stroke-width="4" stroke-linecap="round" stroke-opacity=".6"/>`,
  truck: `${paint}<path d="M330 -84 H378" stroke="#6B5652" stroke-width="14" stroke-linecap="round"/>
    <rect x="302" y="-238" width="20" height="74" rx="9" fill="#8B7B78"/><rect x="297" y="-246" width="30" height="16" rx="8" fill="#A99994"/><rect x="306" y="-226" width="5" height="44" rx="2.500" fill="#fff" fill-opacity=".5"/>
    <path d="M130 -150 Q124 -276 160 -280 H244 Q272 -280 272 -248 V-150 Z" fill="url(#red)"/>
    <path d="M145 -156 Q139 -264 168 -266 H232 Q256 -266 256 -242 V-156 Z" fill="url(#pane)"/><path d="M222 -258 L244 -258 L214 -160 L190 -160 Z" fill="#fff" fill-opacity=".42"/>
    <path d="M120 -66 V-130 Q120 -176 166 -176 H302 Q346 -176 346 -132 V-86 Q346 -48 308 -48 H140 Q120 -48 120 -66 Z" fill="url(#red)"/>
    <path d="M120 -92 H346 V-86 Q346 -48 308 -48 H140 Q120 -48 120 -66 Z" fill="url(#dark)" fill-opacity=".75"/><path d="M121 -97 H346" stroke="url(#yellow)" stroke-width="11"/><rect x="121" y="-102" width="225" height="11" fill="#FFD25A"/>
    <path d="M134 -136 Q138 -162 166 -164" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-opacity=".65"/>
    <path d="M292 -156 h34 M292 -142 h34 M292 -128 h34" stroke="#A52E33" stroke-width="6" stroke-linecap="round" stroke-opacity=".55"/>
    <path d="M118 -290 Q118 -304 134 -304 H268 Q286 -304 286 -288 Q286 -274 270 -274 H132 Q118 -274 118 -290 Z" fill="#C7403E"/><path d="M118 -294 Q118 -308 134 -308 H268 Q286 -308 286 -292 Q286 -280 270 -280 H132 Q118 -280 118 -294 Z" fill="url(#red)"/><path d="M134 -299 H214" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".6"/>
    <circle cx="134" cy="-76" r="15" fill="#DF9420"/><circle cx="133" cy="-78" r="13" fill="#FFF3B0"/>`,
  cart: `${paint}<path d="M374 -172 H616 V-96 H374 Z" fill="#7C4A2A"/><path d="M374 -172 H616 V-158 H374 Z" fill="#A86A3C"/>`,
  board: `${paint}<path d="M362 -146 H626 Q630 -146 629 -138 L618 -62 Q616 -48 602 -48 H386 Q372 -48 370 -62 L359 -138 Q358 -146 362 -146 Z" fill="#A9673A"/><path d="M362 -150 H626 Q630 -150 629 -142 L618 -70 Q616 -56 602 -56 H386 Q372 -56 370 -70 L359 -142 Q358 -150 362 -150 Z" fill="url(#wood)"/>
    <path d="M364 -118 H625 M368 -87 H621" stroke="#A9673A" stroke-width="4" stroke-opacity=".6"/><path d="M372 -140 H520" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".5"/>
    <circle cx="494" cy="-103" r="31" fill="#FFF7E2"/><path d="M494 -86 Q492 -98 495 -108" stroke="#4FA843" stroke-width="7" stroke-linecap="round" fill="none"/><path d="M495 -106 C489 -121 474 -122 468 -111 C476 -101 487 -100 495 -106 Z M495 -107 C499 -123 514 -127 522 -117 C517 -104 505 -101 495 -107 Z" fill="#6CC24A"/>`,
  'wheel-big': wheel(222, 68),
  'wheel-small': wheel(430, 42),
  ...Object.fromEntries(
    KINDS.map((kind) => [
      `load-${kind}`,
      greens +
        one(kind, 442, -146, -10, true) +
        one(kind, 548, -146, 10, true) +
        one(kind, 495, -152, 2, false) +
        one(kind, 412, -126, -15, false) +
        one(kind, 578, -126, 14, true) +
        one(kind, 467, -118, -5, false) +
        one(kind, 523, -118, 6, true),
    ]),
  ),
  puff: `<defs><radialGradient id="smoke" cx=".4" cy=".35" r=".7"><stop stop-color="#fff"/><stop offset="1" stop-color="#DDEBF0"/></radialGradient></defs><path d="M-22 8 A13 13 0 0 1 -16 -12 A17 17 0 0 1 14 -14 A13 13 0 0 1 22 8 A12 12 0 0 1 4 14 A13 13 0 0 1 -22 8 Z" fill="url(#smoke)"/>`,
  snip: `${greens}<path d="M-14 4 C-10 -12 8 -14 16 -4 C8 8 -6 10 -14 4 Z" fill="url(#green)"/><path d="M-8 2 Q2 -5 10 -4" fill="none" stroke="#fff" stroke-width="2.500" stroke-opacity=".6"/>`,
};

/** Skins put these in each other's place. */
export const exchanged = [KINDS.map((kind) => `load-${kind}`)];

export default cut(places, drawings, 1.6);

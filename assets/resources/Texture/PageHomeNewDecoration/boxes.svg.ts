import { blur, fade, svg } from '../shapes.ts';

const WIDTH = 190;
const HEIGHT = 186;

interface Plate {
  top: string;
  dark: string;
  edge: string;
}

const LOCKED: Plate = { top: '#EDF3F8', dark: '#C3D0DC', edge: '#93A4B6' };
const READY: Plate = { top: '#FFE58A', dark: '#FFB03A', edge: '#D5670B' };
const DONE: Plate = { top: '#CFF58A', dark: '#63C548', edge: '#318A33' };

const defs = `<defs>${fade('wood', '#F2AC60', '#C2632A')}${fade('lid', '#FFC27A', '#D67C38')}${fade('band', '#FFEB8C', '#F3A51F')}${fade('dark', '#5B2A12', '#7E3F1C')}${blur('soft', 6)}
  <linearGradient id="right" x1="0" y1="0" x2="1" y2="0"><stop offset=".55" stop-color="#6B2F10" stop-opacity="0"/><stop offset="1" stop-color="#6B2F10" stop-opacity=".38"/></linearGradient></defs>`;

/** The same plate as below the levels, so that its colour says the same. */
const plate = ({ top, dark, edge }: Plate) =>
  `<radialGradient id="face" cx=".34" cy=".2" r=".95"><stop stop-color="${top}"/><stop offset="1" stop-color="${dark}"/></radialGradient><ellipse cx="108" cy="146" rx="84" ry="38" fill="#2A3A4A" opacity=".34" filter="url(#soft)"/>
   <path d="M11 126 V138 A84 44 0 0 0 179 138 V126 Z" fill="${edge}"/><ellipse cx="95" cy="126" rx="84" ry="44" fill="#fff"/><ellipse cx="95" cy="127" rx="74" ry="35" fill="url(#face)"/>
   <ellipse cx="112" cy="136" rx="62" ry="15" fill="#5A3A1A" fill-opacity=".3"/>`;

const chest = `<path d="M33 78 H157 V122 Q157 136 143 136 H47 Q33 136 33 122 Z" fill="url(#wood)"/><path d="M33 107 H157" stroke="#A5501F" stroke-width="3.5" stroke-opacity=".6"/>
  <path d="M33 78 H157 V86 H33 Z" fill="#7E3B16" fill-opacity=".45"/><path d="M48 78 H66 V136 H48 Z M124 78 H142 V136 H124 Z" fill="url(#band)"/>
  <path d="M33 78 H157 V122 Q157 136 143 136 H47 Q33 136 33 122 Z" fill="url(#right)"/>`;
const closedLid = `<path d="M28 82 V62 Q28 26 66 26 H124 Q162 26 162 62 V82 Z" fill="url(#lid)"/><path d="M30 56 H160" stroke="#B9612A" stroke-width="3.5" stroke-opacity=".5"/>
  <path d="M47 82 V33 Q54 26 66 26 V82 Z M124 82 V26 Q136 26 143 33 V82 Z" fill="url(#band)"/><path d="M28 82 V62 Q28 26 66 26 H124 Q162 26 162 62 V82 Z" fill="url(#right)"/>
  <path d="M38 54 Q42 36 64 34 H104" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".6"/><rect x="25" y="74" width="140" height="13" rx="5" fill="url(#band)"/>`;
const clasp = `<rect x="79" y="66" width="32" height="40" rx="11" fill="#C97C12"/><rect x="79" y="63" width="32" height="40" rx="11" fill="url(#band)"/><circle cx="95" cy="79" r="5.5" fill="#7E3B16"/><path d="M92 80 H98 L100 92 H90 Z" fill="#7E3B16"/>`;
const padlock = `<path d="M84 78 V68 A11 11 0 0 1 106 68 V78" fill="none" stroke="#8FA1B4" stroke-width="9"/><path d="M84 76 V66 A11 11 0 0 1 106 66 V76" fill="none" stroke="#fff" stroke-width="8"/><rect x="73" y="78" width="44" height="35" rx="11" fill="#8FA1B4"/><rect x="73" y="74" width="44" height="35" rx="11" fill="#fff"/><circle cx="95" cy="88" r="5" fill="#9FB0C1"/><rect x="92.5" y="88" width="5" height="11" rx="2.5" fill="#9FB0C1"/>`;
const openLid = `<path d="M31 80 L40 30 Q43 12 62 12 H128 Q147 12 150 30 L159 80 Z" fill="url(#dark)"/><path d="M31 80 L40 30 Q43 12 62 12 H128 Q147 12 150 30 L159 80 H146 L139 36 Q137 24 124 24 H66 Q53 24 51 36 L44 80 Z" fill="url(#band)"/>`;
const coins = [
  [55, 74],
  [77, 64],
  [101, 61],
  [123, 67],
  [138, 75],
  [66, 78],
  [90, 74],
  [114, 77],
]
  .map(
    ([x, y]) =>
      `<g transform="translate(${x} ${y})"><circle r="15" cy="2.5" fill="#D8800F"/><circle r="15" fill="#FFD04A"/><circle r="9.5" fill="none" stroke="#F29E17" stroke-width="3"/><path d="M-9 -6 Q-5 -11 1 -11" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/></g>`,
  )
  .join('');

const box = (body: string) => svg(WIDTH, HEIGHT, defs + body, { bleed: '0 16 10 0' });

export default {
  img_box_locked: box(plate(LOCKED) + chest + closedLid + padlock),
  img_box_ready: box(plate(READY) + chest + closedLid + clasp),
  img_box_open: box(plate(READY) + openLid + coins + chest),
  img_box_receive: box(`${plate(DONE)}${openLid}<emoji name="trophy" x="61" y="24" size="68"/>${chest}`),
};

import {
  type Coat,
  cheek,
  eye,
  eyeClosed,
  eyeHappy,
  fall,
  INK as GREEN_INK,
  gleam,
  laugh,
  sheetOf,
  skin,
  stroke,
} from '../creature.ts';

const SHEET = { width: 460, height: 460, below: 50 };
const PIXELS_PER_UNIT = 2;

const FUR: Coat = ['#C9EEFF', '#74C3F6', '#3579CF', '#2A5FAE'];
const SOFT: Coat = ['#FFFFFF', '#EAF7FF', '#A9CFF0', '#7FA9D6'];
const INK = '#26335C';
const NOSE = '#33406F';

const HEAD =
  'M0 -334 C68 -334 114 -300 124 -248 C134 -222 134 -200 118 -182 C96 -156 50 -144 0 -144 C-50 -144 -96 -156 -118 -182 C-134 -200 -134 -222 -124 -248 C-114 -300 -68 -334 0 -334 Z';
const BODY =
  'M0 -178 C54 -178 90 -138 94 -88 C98 -36 58 -12 0 -12 C-58 -12 -98 -36 -94 -88 C-90 -138 -54 -178 0 -178 Z';
const ARM =
  'M-60 -126 C-62 -148 -90 -150 -101 -130 C-114 -110 -126 -92 -124 -72 C-121 -52 -96 -47 -84 -62 C-71 -79 -58 -104 -60 -126 Z';
const LEG = 'M-80 -62 C-82 -40 -88 -26 -92 -14 Q-98 8 -58 8 Q-18 8 -20 -14 C-22 -28 -18 -40 -20 -62 Z';

const both = (draw: (x: number) => string) => draw(-49) + draw(49);
const EYE = { y: -240, r: 25 };
const line = (path: string, width = 6) => stroke(path, width, INK);
const inked = (drawing: string) => drawing.replaceAll(GREEN_INK, INK);

const ear = (inner: string) =>
  `<defs>${skin('fur', FUR)}</defs><circle cx="-88" cy="-314" r="37" fill="url(#fur)"/>${inner}`;

/** The blue bear, 350 high; all its parts in their places. */
export default sheetOf(
  SHEET,
  {
    shadow: `<defs><radialGradient id="dark"><stop offset=".35" stop-color="#1E4A2E" stop-opacity=".36"/><stop offset="1" stop-color="#1E4A2E" stop-opacity="0"/></radialGradient></defs><ellipse cx="0" cy="2" rx="128" ry="22" fill="url(#dark)"/>`,
    tail: `<defs>${skin('soft', SOFT)}</defs><circle cx="0" cy="-58" r="27" fill="url(#soft)"/>`,
    ear: ear(
      '<circle cx="-85" cy="-310" r="21" fill="#FFB4C2"/><path d="M-101 -318 Q-97 -330 -85 -331" fill="none" stroke="#F28CA2" stroke-width="5" stroke-linecap="round" opacity=".6"/>',
    ),
    'ear-back': ear(''),
    tuft: `<defs>${fall('fur', '#9AD9FB', '#5FB1EF')}</defs><path d="M-24 -322 C-30 -338 -36 -346 -50 -350 C-34 -356 -18 -350 -10 -340 C-12 -352 -8 -364 6 -372 C4 -358 10 -350 12 -340 C18 -350 30 -356 42 -352 C32 -346 26 -336 22 -322 Z" fill="url(#fur)"/>`,
    head: `<defs>${skin('fur', FUR)}<radialGradient id="glow" cx=".62" cy=".94" r=".42"><stop stop-color="#BFF0FF" stop-opacity=".55"/><stop offset="1" stop-color="#BFF0FF" stop-opacity="0"/></radialGradient></defs><path d="${HEAD}" fill="url(#fur)"/><path d="${HEAD}" fill="url(#glow)"/>${gleam('M-92 -272 Q-74 -310 -34 -318', 13)}<circle cx="-100" cy="-248" r="6" fill="#fff" opacity=".5"/>`,
    body: `<defs>${skin('fur', FUR)}</defs><path d="${BODY}" fill="url(#fur)"/>`,
    belly: `<defs>${skin('soft', SOFT)}</defs><ellipse cx="2" cy="-76" rx="60" ry="54" fill="url(#soft)"/>`,
    leg: `<defs>${fall('fur', '#5CADEB', '#3B82D4')}${skin('soft', SOFT)}</defs><path d="${LEG}" fill="url(#fur)"/><ellipse cx="-57" cy="-7" rx="27" ry="11" fill="url(#soft)"/>`,
    'leg-back': `<defs>${fall('fur', '#5CADEB', '#3B82D4')}</defs><path d="${LEG}" fill="url(#fur)"/>`,
    /** Running off, its sole is seen. */
    sole: `<defs>${fall('fur', '#5CADEB', '#3B82D4')}</defs><path d="${LEG}" fill="url(#fur)"/><g fill="#FFB4C2"><ellipse cx="-57" cy="-12" rx="17" ry="11"/><circle cx="-77" cy="-25" r="6"/><circle cx="-64" cy="-32" r="6.5"/><circle cx="-49" cy="-32" r="6.5"/><circle cx="-36" cy="-25" r="6"/></g>`,
    arm: `<defs>${skin('fur', FUR)}</defs><path d="${ARM}" fill="url(#fur)"/>${stroke('M-108 -72 q5 6 11 3', 3.5, '#2A5FAE', 'opacity=".5"')}`,
    /** Its palm, for waving. */
    palm: `<defs>${skin('fur', FUR)}</defs><path d="${ARM}" fill="url(#fur)"/><g fill="#FFB4C2"><ellipse cx="-99" cy="-82" rx="12" ry="11"/><circle cx="-114" cy="-70" r="4.5"/><circle cx="-104" cy="-63" r="4.8"/><circle cx="-92" cy="-65" r="4.5"/></g>`,
    /** A paw that holds on to something; it lies about the point 0, 0. */
    paw: `<defs>${skin('fur', FUR)}</defs><path d="M-27 6 C-30 -18 -16 -27 0 -27 C16 -27 30 -18 27 6 C25 22 12 26 0 26 C-12 26 -25 22 -27 6 Z" fill="url(#fur)"/>${stroke('M-9 12 V24 M9 12 V24', 4, '#2A5FAE', 'opacity=".55"')}`,
    scarf: `<defs>${fall('wool', '#FFDD63', '#F7A52B')}</defs><path d="M-74 -160 Q0 -130 74 -160 Q84 -146 74 -132 Q0 -98 -74 -132 Q-84 -146 -74 -160 Z" fill="url(#wool)"/>${stroke('M-62 -146 Q0 -120 62 -146', 5, '#FFF3B4', 'opacity=".8"')}`,
    end: `<defs>${fall('wool', '#FFD04E', '#F39A25')}</defs><path d="M14 -128 Q38 -126 42 -116 L48 -64 Q34 -56 14 -60 Z" fill="url(#wool)"/>${stroke('M18 -74 L44 -78 M17 -88 L42 -92', 6, '#FF7F57')}${stroke('M20 -60 v10 M31 -59 v10 M42 -62 v10', 4.5, '#F39A25')}<circle cx="28" cy="-122" r="17" fill="#FFC63F"/>${stroke('M19 -128 q6 -6 13 -3', 4, '#FFF3B4')}`,
    cheeks: both((x) => cheek(x * 1.82, -202, 21, '#FF8FA6')),
    eyes: both((x) => eye(x, EYE.y, EYE.r, '#1D2447', '#4C68A8')),
    'eyes-closed': both((x) => inked(eyeClosed(x, EYE.y, EYE.r))),
    'eyes-happy': both((x) => inked(eyeHappy(x, EYE.y, EYE.r))),
    muzzle: `<defs>${skin('soft', SOFT)}</defs><ellipse cx="0" cy="-194" rx="49" ry="37" fill="url(#soft)"/>`,
    nose: `<path d="M-19 -222 Q0 -232 19 -222 Q22 -206 0 -198 Q-22 -206 -19 -222 Z" fill="${NOSE}"/><ellipse cx="-6" cy="-219" rx="7" ry="4" fill="#fff" opacity=".7"/>`,
    mouth: line('M0 -200 V-190 M-20 -190 Q-10 -176 0 -190 Q10 -176 20 -190', 5.5),
    'mouth-open': inked(laugh(0, -192, 21, 26, 5)),
    'mouth-round': `<ellipse cx="0" cy="-180" rx="9" ry="11" fill="#9E2F35" stroke="${INK}" stroke-width="5"/>`,
    /** All that is seen of it in the dark. */
    'eyes-dark': both(
      (x) =>
        `<ellipse cx="${x}" cy="${EYE.y}" rx="23" ry="28" fill="#FFF9D8"/><ellipse cx="${x}" cy="${EYE.y + 2}" rx="13" ry="17" fill="#1D2447"/><circle cx="${x + 5}" cy="${EYE.y - 6}" r="5.5" fill="#fff"/>`,
    ),
    heart: `<defs>${fall('love', '#FFA3B4', '#F0566E')}</defs><path d="M0 26 C-34 4 -42 -16 -30 -28 C-19 -39 -5 -32 0 -20 C5 -32 19 -39 30 -28 C42 -16 34 4 0 26 Z" fill="url(#love)"/><ellipse cx="-19" cy="-18" rx="7" ry="4.5" fill="#fff" opacity=".8" transform="rotate(-40 -19 -18)"/>`,
  },
  PIXELS_PER_UNIT,
);

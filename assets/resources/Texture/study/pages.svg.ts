import { fall, stroke } from '../creature.ts';
import heads from '../heads/grades.svg.ts';
import { standing } from '../mascot/whole.ts';
import { blur, box, fade, inner, SHADOW, slab, svg, TONES } from '../shapes.ts';

/** A flat field with a line around it; the chosen one is blue. */
const field = (ground: string, line: string, radius = 24, width = 4) =>
  svg(
    80,
    80,
    box(
      width / 2,
      width / 2,
      80 - width,
      80 - width,
      radius,
      `fill="${ground}" stroke="${line}" stroke-width="${width}"`,
    ),
    { slice: `${radius + 6}` },
  );

/** A tab with the head that stands for its grade; its name is written below. */
function tab(grade: 0 | 1 | 2 | 3, chosen: boolean): string {
  const tone = chosen ? TONES.white : { ...TONES.white, light: '#E3F1F8', dark: '#D8EAF3', edge: '#C2DAE7' };
  const size = chosen ? 1 : 0.86;
  const head = `<g transform="translate(${84 - 64 * size} ${chosen ? -18 : 4}) scale(${size})" ${chosen ? '' : 'opacity=".72"'}>${inner(heads[`grade-${grade}`])}</g>`;
  return svg(168, 172, `${slab(tone, { width: 168, height: 172, radius: 36, edge: 8 })}${head}`, {
    bleed: '26 16 26 16',
  });
}

const METALS = {
  1: ['#FFF09A', '#FFB620', '#D9820C', '#F0604F'],
  2: ['#FFFFFF', '#B9CBDA', '#7F97AB', '#42AFE3'],
  3: ['#FFD9AE', '#DE8F4E', '#A85F2A', '#58C23F'],
} as const;
const starPath = 'M0 -30 L8.800 -11.500 29 -9 14 4.800 18 25 0 15 -18 25 -14 4.800 -29 -9 -8.800 -11.500 Z';

/** Hangs on its ribbon; three grades of metal. */
function medal(kind: 1 | 2 | 3): string {
  const [light, face, edge, ribbon] = METALS[kind];
  return svg(
    150,
    184,
    `<defs>${fade('metal', light, face)}${fade('dent', face, light)}${blur('soft', 5)}</defs>
     <path d="M40 4 H72 L88 84 L60 96 Z" fill="${ribbon}"/><path d="M110 4 H78 L62 84 L90 96 Z" fill="${ribbon}"/><path d="M110 4 H78 L62 84 L90 96 Z" fill="#fff" fill-opacity=".25"/><path d="M50 4 H58 L76 90 L70 92 Z M100 4 H92 L74 90 L80 92 Z" fill="#fff" fill-opacity=".5"/>
     <circle cx="75" cy="124" r="54" fill="#2B4A5A" fill-opacity=".25" filter="url(#soft)"/><circle cx="75" cy="122" r="55" fill="${edge}"/><circle cx="75" cy="116" r="55" fill="url(#metal)"/><circle cx="75" cy="116" r="42" fill="url(#dent)" stroke="${edge}" stroke-opacity=".35" stroke-width="3"/>
     <path d="${starPath}" transform="translate(75 118)" fill="#fff" stroke="#fff" stroke-width="9" stroke-linejoin="round"/>${stroke('M32 96 Q44 72 68 67', 7, '#fff', 'opacity=".85"')}`,
    { scale: 2 },
  );
}

/** For the start of the way: nobody goes without. */
const sprout = svg(
  150,
  184,
  `<defs>${fall('pot', '#FFB07A', '#DB6F3E')}${fall('leaf', '#B4F06E', '#3FA03C')}</defs><ellipse cx="75" cy="176" rx="50" ry="7" fill="#2B4A5A" fill-opacity=".2"/>
   ${stroke('M75 116 Q71 84 77 60', 11, '#4CAA38')}<path d="M76 66 C52 66 22 56 18 22 C52 16 78 34 76 66 Z" fill="url(#leaf)"/><path d="M77 62 C78 30 100 10 134 12 C134 46 106 64 77 62 Z" fill="url(#leaf)"/>${stroke('M66 56 Q48 44 34 34 M88 52 Q104 38 118 26', 4, '#2F8A33', 'opacity=".5"')}
   <path d="M30 116 H120 L110 166 Q108 176 98 176 H52 Q42 176 40 166 Z" fill="url(#pot)"/><rect x="22" y="106" width="106" height="24" rx="10" fill="#FFC193"/>${stroke('M34 114 H78', 5, '#fff', 'opacity=".6"')}`,
  { scale: 2 },
);

/** Stands where an invitation's own picture has not come yet. */
const banner = svg(
  696,
  232,
  `<defs>${fade('sky', '#8FDBFF', '#D9F5FF')}${fade('near', '#A4E06B', '#74C84C')}<clipPath id="box"><rect width="696" height="232" rx="32"/></clipPath></defs><g clip-path="url(#box)"><rect width="696" height="232" fill="url(#sky)"/>
   <g fill="#fff"><ellipse cx="420" cy="52" rx="62" ry="20"/><circle cx="404" cy="42" r="24"/><circle cx="440" cy="36" r="28"/><ellipse cx="84" cy="44" rx="46" ry="14"/><circle cx="90" cy="34" r="20"/></g>
   <path d="M0 150 Q170 96 360 148 T696 122 V232 H0 Z" fill="#C2EC92"/><path d="M0 184 Q220 134 430 180 T696 164 V232 H0 Z" fill="url(#near)"/><emoji name="wrapped-gift" x="492" y="92" size="104"/><emoji name="sunflower" x="420" y="132" size="64"/><emoji name="tulip" x="52" y="150" size="58"/>${standing(628, 214, 0.62, { arms: ['arm', 'arm-up'] })}</g>`,
  { scale: 1.6 },
);

/** A window into the open, for those who stand on a panel. */
const air = svg(
  300,
  248,
  `<defs>${fade('sky', '#74CEFA', '#C9F0FF')}${fade('near', '#A4E06B', '#74C84C')}<clipPath id="box"><rect width="300" height="248" rx="34"/></clipPath></defs><g clip-path="url(#box)"><rect width="300" height="248" fill="url(#sky)"/>
   <path d="M0 196 Q90 150 190 184 T300 172 V248 H0 Z" fill="#C2EC92"/><path d="M0 216 Q110 186 210 212 T300 204 V248 H0 Z" fill="url(#near)"/></g>`,
  { scale: 1 },
);

const ring = (colour: string) =>
  svg(220, 220, `<circle cx="110" cy="110" r="96" fill="none" stroke="${colour}" stroke-width="24"/>`);

/** A practice sheet as it comes out of the printer. */
const sheet = svg(
  92,
  116,
  `<defs>${blur('soft', 4)}</defs><rect x="5" y="8" width="84" height="106" rx="6" fill="#2B4A5A" fill-opacity=".24" filter="url(#soft)"/><rect x="2" y="2" width="86" height="110" rx="7" fill="#fff" stroke="#D5E4EC" stroke-width="2.500"/>
   ${stroke('M12 15 H40', 5, '#5B3A1E', 'opacity=".6"')}<path d="M70 19 q-10 -1 -10 -8 q9 0 10 8 Z M71 19 q0 -9 10 -9 q0 9 -10 9 Z" fill="#67BF45"/>${stroke('M12 27 H78', 2, '#D5E4EC')}
   ${[40, 56, 72, 88, 104].map((y) => [12, 50].map((x) => `${stroke(`M${x} ${y} h13`, 4, '#93A9B8')}${stroke(`M${x + 20} ${y} h5`, 4, '#F0A04B')}`).join('')).join('')}`,
  { scale: 1.8 },
);

const tabs = ([0, 1, 2, 3] as const).flatMap((grade) => [
  [`tab-${grade}`, tab(grade, false)],
  [`tab-${grade}-on`, tab(grade, true)],
]);

export default {
  ...Object.fromEntries(tabs),
  'badge-1': medal(1),
  'badge-2': medal(2),
  'badge-3': medal(3),
  'badge-4': sprout,
  air,
  banner,
  sheet,
  /** Around a share of a hundred; the filled one is turned up as far as it goes. */
  'ring-track': ring('#E4F1E0'),
  ring: ring('#5CC243'),
  field: field('#F6FAFC', '#DCE8EF'),
  'field-on': field('#E6F7FF', '#25BFFF', 24, 5),
  /** Of a list with the grades' names. */
  'grade-tab': svg(
    96,
    90,
    slab(
      { ...TONES.white, light: '#EAF6FC', dark: '#DDF0F9', edge: '#C5E0EE' },
      { width: 96, height: 90, radius: 36, edge: 7 },
    ),
    { slice: '40 42 47 42', bleed: SHADOW },
  ),
  'grade-tab-on': svg(
    96,
    90,
    slab(
      { light: '#FFE389', dark: '#FFC93F', edge: '#E59A1B', ink: '#C65F00' },
      { width: 96, height: 90, radius: 36, edge: 7 },
    ),
    { slice: '40 42 47 42', bleed: SHADOW },
  ),
  /** Over a picture that moves when it is tapped. */
  play: svg(
    92,
    92,
    `<circle cx="46" cy="50" r="42" fill="#16364A" fill-opacity=".3"/><circle cx="46" cy="46" r="42" fill="#fff" fill-opacity=".95"/><path d="M37 29 L64 46 L37 63 Z" fill="#FF9A2E" stroke="#FF9A2E" stroke-width="8" stroke-linejoin="round"/>`,
  ),
  copy: svg(
    44,
    44,
    `<rect x="15" y="14" width="22" height="24" rx="6" fill="none" stroke="#3E93BC" stroke-width="4.500"/><path d="M9 29 V13 Q9 7 15 7 H27" fill="none" stroke="#3E93BC" stroke-width="4.500" stroke-linecap="round"/>`,
  ),
  /** Behind the pages for parents: the sky of the game, far away. */
  ground: svg(
    768,
    1664,
    `<defs><linearGradient id="air" x2="0" y2="1"><stop stop-color="#BDE8FB"/><stop offset=".2" stop-color="#E4F5FB"/><stop offset=".4" stop-color="#F4F9F9"/><stop offset="1" stop-color="#F7F8F3"/></linearGradient></defs><rect width="768" height="1664" fill="url(#air)"/>`,
    { scale: 0.125 },
  ),
  /** The farm in the distance, at the foot of a page that may hold little. */
  hills: svg(
    768,
    320,
    `<defs>${fade('far', '#E2F3DC', '#EDF6E6')}${fade('near', '#CDEBBD', '#DDF1CF')}</defs>
     <path d="M0 150 Q190 40 400 128 T768 96 V320 H0 Z" fill="url(#far)"/>
     <g fill="#BFE0B4"><circle cx="196" cy="92" r="34"/><circle cx="232" cy="104" r="26"/><circle cx="164" cy="106" r="24"/></g><path d="M196 112 V146" stroke="#C9B294" stroke-width="9" stroke-linecap="round"/>
     <g transform="translate(590 66)"><path d="M-44 6 H44 V66 H-44 Z" fill="#FBEBD9"/><path d="M-58 10 L0 -36 L58 10 Z" fill="#F3BFAE" stroke="#F3BFAE" stroke-width="8" stroke-linejoin="round"/><path d="M-13 66 V34 Q0 20 13 34 V66 Z" fill="#E6C9A6"/></g>
     <path d="M0 216 Q170 130 380 196 T768 168 V320 H0 Z" fill="url(#near)"/>
     <g fill="#B4DCA4"><circle cx="668" cy="160" r="30"/><circle cx="700" cy="172" r="23"/><circle cx="640" cy="174" r="21"/></g><path d="M668 178 V206" stroke="#C9B294" stroke-width="8" stroke-linecap="round"/>
     <g fill="#fff" fill-opacity=".9"><circle cx="92" cy="226" r="7"/><circle cx="126" cy="246" r="6"/><circle cx="300" cy="222" r="6"/><circle cx="458" cy="240" r="7"/><circle cx="530" cy="222" r="6"/></g>
     <g fill="#FBD98A"><circle cx="92" cy="226" r="3"/><circle cx="126" cy="246" r="2.500"/><circle cx="300" cy="222" r="2.500"/><circle cx="458" cy="240" r="3"/><circle cx="530" cy="222" r="2.500"/></g>`,
  ),
};

import { cut } from '../cut.ts';
import { dice } from '../land.ts';
import { fade } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };

const COATS = {
  red: ['#FFC0AE', '#F97B68', '#D9484C'],
  blue: ['#C2EEFF', '#63C3F1', '#2F8BCB'],
  yellow: ['#FFF3AE', '#FFD047', '#EE9F22'],
} as const;
type Coat = keyof typeof COATS;

/** A round of soft locks, none like the next. */
function fur(x: number, y: number, r: number, locks: number): string {
  const roll = dice(7);
  const at = (turn: number, reach: number) => {
    const a = (turn * 2 * Math.PI) / locks - Math.PI / 2;
    return `${(x + reach * Math.cos(a)).toFixed(1)} ${(y + reach * Math.sin(a)).toFixed(1)}`;
  };
  const parts = Array.from({ length: locks }, (_, i) => {
    const tall = 9 + roll() * 7;
    const tip = i + 0.42 + roll() * 0.2;
    return `Q${at(i + 0.08, r + tall * 0.95)} ${at(tip, r + tall)} Q${at(i + 0.94, r + tall * 0.85)} ${at(i + 1, r)}`;
  });
  return `M${at(0, r)} ${parts.join(' ')} Z`;
}

/** Little curls in the fur. */
const curls = (light: string, dark: string) =>
  `<g fill="none" stroke-linecap="round" stroke-linejoin="round" stroke-width="5"><path d="M-70 -76 q5 9 13 6 q3 9 12 7 M52 -52 q7 6 13 1 q7 4 12 -3 M-34 -38 q6 7 13 3 q6 6 13 1" stroke="${dark}" stroke-opacity=".4"/><path d="M40 -168 q8 -2 11 5 q9 0 10 8 M62 -134 q7 1 8 9" stroke="${light}" stroke-opacity=".8"/></g>`;

const paint = (coat: Coat) => {
  const [light, middle, dark] = COATS[coat];
  return `<defs><radialGradient id="coat" cx=".36" cy=".26" r=".86"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>${fade('limb', middle, dark)}</defs>`;
};
const soft = 'fill="url(#coat)" stroke="url(#coat)" stroke-width="7" stroke-linejoin="round"';

const TOPS: Record<Coat, (dark: string) => string> = {
  red: () =>
    `<circle cx="-58" cy="-192" r="27" fill="url(#limb)"/><circle cx="58" cy="-192" r="27" fill="url(#limb)"/><circle cx="-58" cy="-192" r="14" fill="#FFD3C2"/><circle cx="58" cy="-192" r="14" fill="#FFD3C2"/>`,
  blue: (dark) =>
    `<path d="M-24 -190 Q-28 -226 -48 -238 M24 -190 Q28 -226 48 -238" fill="none" stroke="${dark}" stroke-width="10" stroke-linecap="round"/><circle cx="-52" cy="-242" r="16" fill="#F3A81F"/><circle cx="52" cy="-242" r="16" fill="#F3A81F"/><circle cx="-53" cy="-244" r="14.500" fill="#FFD04A"/><circle cx="51" cy="-244" r="14.500" fill="#FFD04A"/><circle cx="-58" cy="-249" r="4.500" fill="#fff"/><circle cx="46" cy="-249" r="4.500" fill="#fff"/>`,
  yellow: () =>
    `<path d="M-38 -186 Q-52 -228 -30 -244 Q-18 -228 -10 -216 Q-10 -250 14 -258 Q24 -234 22 -216 Q36 -238 52 -234 Q54 -206 36 -186 Z" fill="url(#limb)" stroke="url(#limb)" stroke-width="6" stroke-linejoin="round"/><path d="M-26 -228 Q-32 -216 -28 -206 M12 -242 Q4 -230 4 -218" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="5" stroke-linecap="round"/>`,
};

/** A ball of fur; with its limbs drawn in it can roll. */
export const drawings: Record<string, string> = Object.fromEntries(
  (Object.keys(COATS) as Coat[]).flatMap((coat) => {
    const [light, , dark] = COATS[coat];
    const own = (body: string) => paint(coat) + body;
    return [
      [
        `ball-${coat}`,
        own(
          `<path d="${fur(0, -104, 89, 17)}" ${soft}/>${curls(light, dark)}<path d="M-62 -134 Q-50 -168 -18 -178" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" stroke-opacity=".55"/><circle cx="-71" cy="-111" r="6" fill="#fff" fill-opacity=".5"/>`,
        ),
      ],
      [`top-${coat}`, own(TOPS[coat](dark))],
      [
        `foot-${coat}`,
        own(
          `<path d="M-62 -4 Q-68 -28 -42 -30 Q-16 -30 -18 -4 Q-20 1 -40 1 Q-60 1 -62 -4 Z" fill="${dark}"/><path d="M-54 -17 Q-50 -24 -40 -24" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round" stroke-opacity=".8"/>`,
        ),
      ],
      [
        `hand-${coat}`,
        own(
          `<path d="M-84 -98 Q-116 -98 -122 -74 Q-124 -56 -108 -55 Q-92 -54 -90 -70 Q-88 -78 -78 -80 Z" fill="url(#limb)" stroke="url(#limb)" stroke-width="4" stroke-linejoin="round"/><path d="M-114 -76 Q-108 -88 -96 -90" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round" stroke-opacity=".85"/>`,
        ),
      ],
    ];
  }),
);

/** Skins put these in each other's place. */
export const exchanged = [Object.keys(COATS).map((coat) => `top-${coat}`)];

export default cut(places, drawings);

import { cheeks, eyes, gleam, groundShadow, line, part, shaded, skin } from './character.ts';
import { layer, svg } from './shapes.ts';

/** Animals of herds and pens look to the left; all are drawn to one plan, so that they can move alike. */
const PIXELS = 1;
const small = (drawing: string) => part(drawing, PIXELS);

type Fur = readonly [light: string, middle: string, dark: string];

const leg = (fur: Fur, hoof: string) =>
  small(
    `<defs>${shaded('leg', fur[1], fur[2])}</defs><path d="M-16 -58 H16 V-10 Q16 2 0 2 Q-16 2 -16 -10 Z" fill="url(#leg)"/><path d="M-16 -16 Q0 -10 16 -16 V-10 Q16 2 0 2 Q-16 2 -16 -10 Z" fill="${hoof}"/>`,
  );

const face = (middle: number, y: number, r = 18, apart = 29) => ({
  ...eyes(middle, apart, y, r),
  cheeks: cheeks(middle, apart + 17, y + 27, 15),
});

const HEAD =
  'M-48 -206 C0 -206 24 -172 24 -134 C24 -92 -6 -68 -48 -68 C-90 -68 -120 -92 -120 -134 C-120 -172 -96 -206 -48 -206 Z';
const BODY =
  'M-50 -84 C-50 -128 -6 -146 34 -146 C84 -146 116 -118 116 -82 C116 -44 84 -26 32 -26 C-18 -26 -50 -44 -50 -84 Z';

const laugh = (x: number, y: number, w: number) =>
  `<path d="M${x - w} ${y} Q${x} ${y + w * 0.3} ${x + w} ${y} Q${x + w * 0.8} ${y + w * 1.35} ${x} ${y + w * 1.35} Q${x - w * 0.8} ${y + w * 1.35} ${x - w} ${y} Z" fill="#9E2F35"/><ellipse cx="${x}" cy="${y + w}" rx="${w * 0.5}" ry="${w * 0.3}" fill="#F57C74"/>`;

const smile = (x: number, y: number, w: number, ink = '#3A2A24') =>
  line(`M${x - w} ${y} Q${x} ${y + w * 0.9} ${x + w} ${y}`, 5, ink);

const shadow = groundShadow(104, 17, 20);

// ---- pig

const PINK: Fur = ['#FFE3EA', '#FFB3C6', '#EC7C9C'];
const snout = `<ellipse cx="-54" cy="-112" rx="28" ry="21" fill="#FF8FAC"/><ellipse cx="-54" cy="-115" rx="25" ry="17" fill="#FFA7BE"/><ellipse cx="-63" cy="-114" rx="5" ry="7.5" fill="#B8476A"/><ellipse cx="-45" cy="-114" rx="5" ry="7.5" fill="#B8476A"/>`;
export const pig = {
  ...face(-52, -142),
  shadow,
  leg: leg(PINK, '#B8607C'),
  tail: small(line('M108 -88 Q138 -86 132 -108 Q122 -122 116 -106 Q116 -92 140 -94', 9, '#EC7C9C')),
  body: small(`<defs>${skin('fur', ...PINK)}</defs><path d="${BODY}" fill="url(#fur)"/>`),
  ear: small(
    `<defs>${shaded('ear', '#FFB3C6', '#EC7C9C')}</defs><path d="M-104 -172 Q-132 -214 -120 -234 Q-88 -232 -70 -198 Z" fill="url(#ear)"/><path d="M-102 -186 Q-116 -208 -112 -222 Q-94 -218 -82 -200 Z" fill="#F2809E"/>`,
  ),
  head: small(
    `<defs>${skin('fur', ...PINK)}</defs><path d="${HEAD}" fill="url(#fur)"/>${gleam('M-100 -164 Q-88 -188 -64 -196', 9)}`,
  ),
  muzzle: small(smile(-54, -89, 13) + snout),
  'muzzle-open': small(laugh(-54, -92, 15) + snout),
};

// ---- cow

const WHITE: Fur = ['#FFFFFF', '#FFF6EA', '#D8C3B2'];
const PATCH = '#8A5A3C';
const nose = `<ellipse cx="-54" cy="-100" rx="43" ry="26" fill="#F2A2A4"/><ellipse cx="-54" cy="-104" rx="39" ry="20" fill="#FFC4C0"/><ellipse cx="-70" cy="-108" rx="5.5" ry="6.500" fill="#A85560"/><ellipse cx="-38" cy="-108" rx="5.5" ry="6.500" fill="#A85560"/>`;
export const cow = {
  ...face(-52, -146),
  cheeks: cheeks(-52, 52, -128, 13),
  shadow,
  leg: leg(WHITE, '#6B4632'),
  tail: small(
    `${line('M108 -100 Q140 -92 138 -58', 9, '#E2CDBB')}<path d="M126 -62 Q138 -74 150 -60 Q152 -34 138 -28 Q124 -36 126 -62 Z" fill="${PATCH}"/>`,
  ),
  body: small(
    `<defs>${skin('fur', ...WHITE)}<clipPath id="in"><path d="${BODY}"/></clipPath></defs><path d="${BODY}" fill="url(#fur)"/><g clip-path="url(#in)" fill="${PATCH}"><path d="M22 -160 Q72 -166 84 -128 Q78 -92 44 -100 Q12 -108 22 -160 Z"/><path d="M84 -70 Q120 -84 130 -50 L100 -16 Q70 -30 84 -70 Z"/></g>`,
  ),
  ear: small(
    `<defs>${shaded('horn', '#FFF3D2', '#E0B97C')}</defs><path d="M-88 -192 Q-108 -206 -104 -232 Q-82 -226 -70 -200 Z" fill="url(#horn)"/><path d="M-108 -166 Q-146 -188 -156 -168 Q-150 -142 -112 -146 Z" fill="${PATCH}"/><path d="M-114 -162 Q-140 -174 -146 -166 Q-140 -152 -116 -152 Z" fill="#F2A2A4"/>`,
  ),
  head: small(
    `<defs>${skin('fur', ...WHITE)}<clipPath id="in"><path d="${HEAD}"/></clipPath></defs><path d="${HEAD}" fill="url(#fur)"/><path d="M-40 -216 H40 V-120 Q-2 -108 -16 -130 Q-34 -160 -40 -216 Z" fill="${PATCH}" clip-path="url(#in)"/>${gleam('M-100 -164 Q-88 -188 -64 -196', 9)}`,
  ),
  muzzle: small(nose + smile(-54, -93, 11, '#A85560')),
  'muzzle-open': small(laugh(-54, -84, 15) + nose),
};

// ---- dog

const TAN: Fur = ['#FFE9C0', '#F6BE72', '#C98438'];
const dogNose = `<ellipse cx="-54" cy="-106" rx="35" ry="25" fill="#FFF8EA"/><path d="M-68 -122 Q-54 -131 -40 -122 Q-42 -106 -54 -104 Q-66 -106 -68 -122 Z" fill="#4A2F28"/><ellipse cx="-59" cy="-120" rx="4.500" ry="2.800" fill="#fff" opacity=".7"/>`;
export const dog = {
  ...face(-52, -146),
  shadow,
  leg: leg(TAN, '#FFF3DC'),
  tail: small(
    `<defs>${shaded('tail', '#F6BE72', '#C98438')}</defs><path d="M96 -104 Q132 -112 136 -152 Q158 -132 144 -102 Q126 -74 100 -80 Z" fill="url(#tail)"/>`,
  ),
  body: small(
    `<defs>${skin('fur', ...TAN)}</defs><path d="${BODY}" fill="url(#fur)"/><path d="M-42 -60 Q0 -40 52 -46 Q30 -26 10 -27 Q-28 -28 -42 -60 Z" fill="#FFF3DC" opacity=".8"/>`,
  ),
  ear: small(
    `<defs>${shaded('ear', '#B36E35', '#7C4620')}</defs><path d="M-96 -190 Q-138 -194 -142 -146 Q-142 -106 -120 -108 Q-102 -112 -100 -146 Z" fill="url(#ear)"/>`,
  ),
  head: small(
    `<defs>${skin('fur', ...TAN)}</defs><path d="${HEAD}" fill="url(#fur)"/><path d="M-66 -204 Q-54 -170 -54 -140 Q-52 -170 -40 -205 Q-54 -208 -66 -204 Z" fill="#FFF8EA" opacity=".9"/>${gleam('M-102 -160 Q-92 -184 -74 -194', 8)}
     <path d="M-84 -76 Q-48 -60 -10 -76" fill="none" stroke="#F0604F" stroke-width="12" stroke-linecap="round"/><circle cx="-48" cy="-58" r="10" fill="#FFCB3E"/>`,
  ),
  muzzle: small(dogNose + line('M-54 -104 V-96 M-68 -97 Q-61 -88 -54 -96 Q-47 -88 -40 -97', 4.5)),
  'muzzle-open': small(laugh(-54, -95, 14) + dogNose),
};

// ---- sheep

const WOOL: Fur = ['#FFFFFF', '#FFF9F0', '#D9CFE0'];
const SKIN: Fur = ['#FFEBD2', '#F3CFA6', '#CF9C6C'];
const curls = (list: readonly (readonly [number, number, number])[]) =>
  list.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('');
const fleece = curls([
  [-24, -92, 32],
  [-4, -124, 32],
  [34, -138, 32],
  [74, -128, 32],
  [100, -98, 30],
  [98, -64, 30],
  [66, -46, 30],
  [28, -42, 30],
  [-10, -54, 30],
  [36, -92, 52],
]);
const sheepNose =
  '<path d="M-64 -116 Q-54 -121 -44 -116 Q-46 -107 -54 -105 Q-62 -107 -64 -116 Z" fill="#B4705E"/>';
export const sheep = {
  ...face(-52, -138, 17, 27),
  shadow,
  leg: leg(['#8C6A5C', '#8C6A5C', '#62463C'], '#4A332C'),
  tail: small(`<defs>${skin('wool', ...WOOL)}</defs><circle cx="122" cy="-92" r="20" fill="url(#wool)"/>`),
  body: small(
    `<defs><linearGradient id="wool" gradientUnits="userSpaceOnUse" x1="0" y1="-170" x2="30" y2="-14"><stop stop-color="#FFFFFF"/><stop offset=".55" stop-color="#FFF6EC"/><stop offset="1" stop-color="#D3C6DC"/></linearGradient></defs><g fill="url(#wool)">${fleece}</g><g fill="none" stroke="#DCCFE0" stroke-width="5" stroke-linecap="round"><path d="M20 -112 q12 -12 22 0 M58 -86 q12 -12 22 0 M22 -70 q12 -12 22 0"/></g>`,
  ),
  ear: small(
    `<defs>${shaded('ear', '#F3CFA6', '#CF9C6C')}</defs><path d="M-102 -150 Q-140 -158 -148 -132 Q-136 -112 -106 -126 Z" fill="url(#ear)"/><path d="M-108 -144 Q-132 -148 -138 -132 Q-128 -122 -110 -130 Z" fill="#F3A08E"/>`,
  ),
  head: small(
    `<defs>${skin('fur', ...SKIN)}${skin('wool', ...WOOL)}</defs><path d="M-52 -196 C-8 -196 12 -164 10 -128 C8 -92 -20 -72 -52 -72 C-84 -72 -112 -92 -114 -128 C-116 -164 -96 -196 -52 -196 Z" fill="url(#fur)"/><g fill="url(#wool)">${curls(
      [
        [-96, -174, 24],
        [-68, -194, 27],
        [-34, -194, 27],
        [-6, -174, 24],
      ],
    )}</g>`,
  ),
  muzzle: small(sheepNose + line('M-54 -104 V-98 M-66 -98 Q-60 -90 -54 -98 Q-48 -90 -42 -98', 4.5)),
  'muzzle-open': small(laugh(-54, -97, 13) + sheepNose),
};

// ---- birds: two legs, wings

const foot = small(
  `${line('M0 -40 V-6', 10, '#F08A2A')}<path d="M-30 2 Q-26 -14 0 -14 Q14 -14 16 -4 Q16 2 8 2 Z" fill="#FF9F3C"/>`,
);
const wing = (fur: Fur) =>
  small(
    `<defs>${skin('wing', ...fur)}</defs><path d="M30 -104 Q84 -106 96 -66 Q76 -36 40 -52 Q18 -66 30 -104 Z" fill="url(#wing)"/>`,
  );

const YELLOW: Fur = ['#FFF9BE', '#FFDB4E', '#F0A01E'];
const beak = (open: boolean) =>
  small(
    `<defs>${shaded('beak', '#FFB45C', '#F07F1E')}</defs>${open ? '<path d="M-60 -94 Q-40 -62 -20 -94 Z" fill="#B8412E"/>' : ''}<path d="M-64 -98 Q-40 -124 -16 -98 Q-28 -${open ? 90 : 80} -40 -${open ? 88 : 78} Q-52 -${open ? 90 : 80} -64 -98 Z" fill="url(#beak)"/>${open ? '' : line('M-58 -97 Q-40 -90 -22 -97', 3.5, '#C9610F')}`,
  );
export const chick = {
  ...face(-40, -126, 18, 31),
  shadow: groundShadow(80, 15, 0),
  leg: foot,
  tail: small(
    `<defs>${skin('fur', ...YELLOW)}</defs><path d="M62 -92 Q104 -122 108 -88 Q110 -58 66 -56 Z" fill="url(#fur)"/>`,
  ),
  body: small(
    `<defs>${skin('fur', ...YELLOW)}</defs><path d="M-14 -190 C48 -190 84 -142 84 -92 C84 -42 46 -16 -10 -16 C-62 -16 -98 -44 -98 -94 C-98 -146 -66 -190 -14 -190 Z" fill="url(#fur)"/>${gleam('M-76 -128 Q-66 -160 -40 -172', 9)}`,
  ),
  ear: small(
    line('M-14 -186 Q-20 -206 -34 -212 M-8 -187 Q-6 -210 -10 -220 M-2 -186 Q8 -204 20 -206', 8, '#F0A01E'),
  ),
  wing: wing(['#FFF0A0', '#FFCB3A', '#E8931A']),
  muzzle: beak(false),
  'muzzle-open': beak(true),
};

const bill = (open: boolean) =>
  small(
    `<defs>${shaded('bill', '#FFC15C', '#F08A1E')}</defs>${open ? '<path d="M-92 -112 Q-64 -70 -30 -108 Z" fill="#B8412E"/><path d="M-84 -100 Q-62 -76 -38 -98 Q-62 -66 -84 -100 Z" fill="#F08A1E"/>' : ''}<path d="M-100 -112 Q-96 -128 -62 -132 Q-28 -128 -24 -112 Q-30 -96 -62 -95 Q-94 -96 -100 -112 Z" fill="url(#bill)"/><ellipse cx="-72" cy="-121" rx="3.500" ry="2.500" fill="#B86512"/><ellipse cx="-54" cy="-121" rx="3.500" ry="2.500" fill="#B86512"/>${open ? '' : line('M-92 -109 Q-62 -99 -32 -109', 3.5, '#C9610F')}`,
  );
const SNOW: Fur = ['#FFFFFF', '#FFFDF4', '#CFDDE6'];
export const duck = {
  ...face(-52, -152, 17, 27),
  cheeks: cheeks(-52, 46, -130, 12),
  shadow,
  leg: foot,
  tail: small(
    `<defs>${skin('fur', ...SNOW)}</defs><path d="M78 -92 Q116 -104 134 -142 Q148 -92 112 -56 Q88 -48 70 -60 Z" fill="url(#fur)"/>`,
  ),
  body: small(
    `<defs>${skin('fur', ...SNOW)}</defs><path d="M-56 -74 C-62 -112 -20 -126 26 -122 C78 -118 112 -100 112 -70 C112 -36 72 -20 26 -20 C-22 -20 -50 -38 -56 -74 Z" fill="url(#fur)"/>`,
  ),
  ear: small(line('M-46 -204 Q-52 -222 -66 -226 M-40 -205 Q-36 -224 -24 -230', 8, '#CFDDE6')),
  head: small(
    `<defs>${skin('fur', ...SNOW)}</defs><path d="M-50 -208 C-10 -208 10 -178 8 -146 C6 -116 0 -96 4 -74 H-74 C-92 -92 -108 -116 -108 -148 C-108 -180 -88 -208 -50 -208 Z" fill="url(#fur)"/>${gleam('M-90 -166 Q-80 -190 -58 -198', 8)}<path d="M-76 -76 Q-38 -56 6 -76 L4 -62 Q-38 -40 -74 -62 Z" fill="#4DB4E8"/><path d="M-2 -68 L26 -52 L6 -44 Z" fill="#2F8FC8"/>`,
  ),
  wing: wing(['#FFFFFF', '#F2F6F8', '#BFD0DC']),
  muzzle: bill(false),
  'muzzle-open': bill(true),
};

/** A whole animal in one picture, put together as its figure is. */
export function standing(parts: Record<string, string>): string {
  const bird = 'wing' in parts;
  const layers: [part: string, place?: string][] = [
    ...(bird ? [30, -12] : [-4, 88, -28, 64]).map((x): [string, string] => ['leg', `translate(${x} 0)`]),
    ['tail'],
    ['body'],
    ...(bird ? [] : [['ear', 'translate(-96 0) scale(-1 1)'] as [string, string]]),
    ...['head', 'ear', 'cheeks', 'eyes', 'muzzle', 'wing'].map((name): [string] => [name]),
  ];
  const drawings = layers.map(
    ([name, place = ''], i) => `<g transform="${place}">${layer(parts[name] ?? '', i)}</g>`,
  );
  return svg(360, 288, `<g transform="translate(182 264)">${drawings.join('')}</g>`, { scale: 1 });
}

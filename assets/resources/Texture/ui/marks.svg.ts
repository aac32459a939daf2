import { blur, fade, svg } from '../shapes.ts';

/** A five-pointed star with rounded points, standing on its own box of 96. */
function starPath(cx: number, cy: number, outer: number, inner: number): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    const reach = i % 2 ? inner : outer;
    return `${(cx + reach * Math.cos(angle)).toFixed(2)} ${(cy + reach * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join(' L')} Z`;
}

const round = (colour: string, width: number) =>
  `fill="${colour}" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"`;

const star = svg(
  96,
  96,
  `<defs>${fade('face', '#FFE873', '#FFB21E')}${fade('top', '#fff/.9', '#fff/0')}</defs>
   <path d="${starPath(48, 54, 36, 20)}" ${round('#D97A0C', 16)}/>
   <path d="${starPath(48, 49, 36, 20)}" ${round('url(#face)', 16)}/>
   <path d="${starPath(48, 49, 32, 18)}" fill="none" stroke="url(#top)" stroke-width="5" stroke-linejoin="round"/>
   <ellipse cx="35" cy="36" rx="9" ry="5" transform="rotate(-42 35 36)" fill="#fff" opacity=".75"/>`,
);

/** An empty place for a star. */
const starOff = svg(
  96,
  96,
  `<defs>${fade('face', '#D5C19B', '#EBDDBF')}</defs>
   <path d="${starPath(48, 49, 36, 20)}" ${round('#fff', 20)} opacity=".85"/><path d="${starPath(48, 49, 36, 20)}" ${round('#C3AC82', 12)}/>
   <path d="${starPath(48, 52, 35, 19.5)}" ${round('url(#face)', 9)}/>`,
);

/** The coin bears the mascot's two leaves. */
const coin = svg(
  80,
  80,
  `<defs>${fade('face', '#FFE680', '#FFB928')}${fade('dent', '#F59A12', '#FFC53D')}</defs>
   <circle cx="40" cy="43" r="36" fill="#D8800F"/><circle cx="40" cy="38" r="36" fill="url(#face)"/>
   <circle cx="40" cy="38" r="27" fill="url(#dent)"/><circle cx="40" cy="39.5" r="25.5" fill="#FFCB42"/>
   <g fill="#E58A10"><path d="M40 56 q-3 -9 -1 -18 q3 0 4 2 q-2 8 1 16 z"/><path d="M40 39 q-22 -1 -20 -17 q19 0 20 17 z"/><path d="M41 39 q-1 -17 19 -18 q2 17 -19 18 z"/></g>
   <path d="M13 30 q6 -15 21 -20" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
);

const check = svg(
  96,
  96,
  `<defs>${fade('face', '#A6E65F', '#4DB839')}</defs>
   <path d="M20 53 L40 73 L77 29" fill="none" stroke="#fff" stroke-width="30" stroke-linecap="round" stroke-linejoin="round"/>
   <path d="M20 53 L40 73 L77 29" fill="none" stroke="#3A9A33" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>
   <path d="M20 50 L40 70 L77 26" fill="none" stroke="url(#face)" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>`,
);

const cross = svg(
  96,
  96,
  `<defs>${fade('face', '#FF9E8C', '#EF5C4B')}</defs>
   <path d="M26 27 L70 71 M70 27 L26 71" fill="none" stroke="#fff" stroke-width="30" stroke-linecap="round"/>
   <path d="M26 27 L70 71 M70 27 L26 71" fill="none" stroke="#C6402F" stroke-width="18" stroke-linecap="round"/>
   <path d="M26 24 L70 68 M70 24 L26 68" fill="none" stroke="url(#face)" stroke-width="18" stroke-linecap="round"/>`,
);

/** A white sign for coloured buttons. */
function sign(width: number, height: number, body: string): string {
  return svg(
    width,
    height,
    `<g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round">${body}</g>`,
  );
}

function burst(): string {
  const rays = Array.from(
    { length: 12 },
    (_, i) => `<path d="M0 0 L-34 -190 H34 Z" transform="rotate(${i * 30})"/>`,
  );
  return svg(
    400,
    400,
    `<defs><radialGradient id="light"><stop offset=".15" stop-color="#FFF6C8" stop-opacity=".95"/><stop offset="1" stop-color="#FFF0A0" stop-opacity="0"/></radialGradient>
     <mask id="round"><circle cx="200" cy="200" r="198" fill="url(#light)"/></mask></defs>
     <g mask="url(#round)"><circle cx="200" cy="200" r="198" fill="#FFF3B8" opacity=".45"/><g transform="translate(200 200)" fill="#FFF3B8">${rays.join('')}</g></g>`,
    { scale: 0.75 },
  );
}

export default {
  star,
  'star-off': starOff,
  coin,
  check,
  cross,
  burst: burst(),
  sparkle: svg(
    48,
    48,
    '<path d="M24 2 Q27 21 46 24 Q27 27 24 46 Q21 27 2 24 Q21 21 24 2 Z" fill="#FFF8D6"/>',
  ),
  'ground-shadow': svg(
    140,
    36,
    `<defs>${blur('soft', 4)}</defs><ellipse cx="70" cy="18" rx="58" ry="9" fill="#24542A" opacity=".34" filter="url(#soft)"/>`,
    { scale: 1 },
  ),
  'arrow-down': svg(
    30,
    22,
    '<path d="M5 5 H25 L15 17 Z" fill="#6B4423" stroke="#6B4423" stroke-width="6" stroke-linejoin="round"/>',
  ),
  'sign-erase': sign(
    92,
    60,
    '<path d="M30 5 H84 Q87 5 87 8 V52 Q87 55 84 55 H30 L6 30 Z M45 20 L67 40 M67 20 L45 40"/>',
  ),
  'sign-check': sign(72, 56, '<path d="M8 30 L27 48 L64 8" stroke-width="12"/>'),
  'bubble-tail': svg(44, 34, '<path d="M2 0 H42 Q32 14 12 33 Q17 14 2 0 Z" fill="#fff"/>'),
};

import { blur, box, fade, svg } from '../shapes.ts';

/** Stripes of an awning with round ends. */
function awning(): string {
  const [width, stripes] = [760, 10];
  const step = width / stripes;
  const stripe = (i: number, shade = false) => {
    const x = i * step;
    const top = 40 + x * 0.895;
    const path = `M${top.toFixed(1)} 0 H${(top + step * 0.895).toFixed(1)} L${x + step} 92 V112 A${step / 2} 30 0 0 1 ${x} 112 V92 Z`;
    return shade
      ? `<path d="${path}" fill="#5A3A1E" fill-opacity=".22" transform="translate(0 13)"/>`
      : `<path d="${path}" fill="url(#${i % 2 ? 'light' : 'coral'})"/>`;
  };
  const all = Array.from({ length: stripes }, (_, i) => i);
  return svg(
    width,
    146,
    `<defs>${fade('coral', '#FF8F78', '#E9534A', '#D8433F')}${fade('light', '#FFFFFF', '#FFF6E6', '#F2DFC2')}</defs>${all.map((i) => stripe(i, true)).join('')}${all.map((i) => stripe(i)).join('')}
     <path d="M4 96 H756" stroke="#8A2F2A" stroke-opacity=".16" stroke-width="7"/>${box(34, -7, 692, 16, 8, 'fill="#D9A05E"')}${box(34, -9, 692, 13, 6.5, 'fill="#F6C98B"')}`,
    { bleed: '12 2 14 2', scale: 1.3 },
  );
}

/** The stall behind the cook: posts, wall and a shelf. */
const back = svg(
  700,
  400,
  `<defs>${fade('wall', '#FFDDA6', '#F8C07A')}${fade('post', '#F4C188', '#C98748')}${fade('board', '#E8AC6C', '#BC7A3F')}</defs>
   ${box(14, 0, 672, 400, 10, 'fill="url(#wall)"')}${Array.from({ length: 9 }, (_, i) => `<path d="M${84 + i * 67} 0 V400" stroke="#E2A35F" stroke-opacity=".35" stroke-width="4"/>`).join('')}
   <rect x="14" y="0" width="672" height="56" fill="#A8622C" fill-opacity=".2"/>
   <ellipse cx="560" cy="352" rx="110" ry="9" fill="#A8622C" fill-opacity=".3"/><emoji name="honey-pot" x="446" y="268" size="88"/><emoji name="birthday-cake" x="544" y="250" size="108"/>
   ${box(0, 0, 30, 400, 12, 'fill="url(#post)"')}${box(670, 0, 30, 400, 12, 'fill="url(#post)"')}<path d="M8 14 V380 M678 14 V380" stroke="#fff" stroke-opacity=".45" stroke-width="5" stroke-linecap="round"/>`,
  { scale: 1.3 },
);

/** The counter in front of the cook. */
const counter = svg(
  752,
  330,
  `<defs>${fade('front', '#FFFDF4', '#FBE7C4')}${fade('top', '#F8CD92', '#D99650')}${blur('soft', 9)}</defs>
   <ellipse cx="376" cy="318" rx="366" ry="16" fill="#2E6B3F" fill-opacity=".4" filter="url(#soft)"/>
   ${box(26, 20, 700, 300, 26, 'fill="#D6AE78"')}${box(26, 16, 700, 294, 26, 'fill="url(#front)"')}
   ${Array.from({ length: 6 }, (_, i) => box(48 + i * 111, 70, 101, 218, 18, 'fill="#FFF3DA" stroke="#EBCF9F" stroke-width="4"')).join('')}
   <rect x="26" y="46" width="700" height="14" fill="#8A5A22" fill-opacity=".18"/>
   ${box(0, 6, 752, 46, 21, 'fill="#A9673A"')}${box(0, 0, 752, 40, 20, 'fill="url(#top)"')}${box(18, 7, 560, 6, 3, 'fill="#fff" opacity=".55"')}`,
  { bleed: '0 0 22 0', scale: 1.3 },
);

/** A thought: white, with soft bumps. */
function thought(size: number): string {
  const bumps = 9;
  const r = size / 2;
  const circles = (dy: number) =>
    `${Array.from({ length: bumps }, (_, i) => {
      const a = (i * 2 * Math.PI) / bumps;
      return `<circle cx="${(r + r * 0.68 * Math.cos(a)).toFixed(1)}" cy="${(r + dy + r * 0.68 * Math.sin(a)).toFixed(1)}" r="${(r * 0.32).toFixed(1)}"/>`;
    }).join('')}<circle cx="${r}" cy="${r + dy}" r="${(r * 0.78).toFixed(1)}"/>`;
  return svg(
    size,
    size,
    `<defs>${blur('soft', 6)}</defs><g fill="#7A5A34" fill-opacity=".28" filter="url(#soft)">${circles(9)}</g><g fill="#CFE6F0">${circles(4)}</g><g fill="#FFFFFF">${circles(0)}</g>`,
    { bleed: '6 12 22 12', scale: 1.8 },
  );
}

const dot = (light: string, dark: string) =>
  svg(
    40,
    40,
    `<defs><radialGradient id="ball" cx=".36" cy=".3" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient></defs><circle cx="20" cy="20" r="16" fill="url(#ball)"/><ellipse cx="14.500" cy="12.500" rx="5" ry="3.500" fill="#fff" fill-opacity=".8" transform="rotate(-35 14.500 12.500)"/>`,
  );

/** Says from afar what there is to eat. */
const sign = svg(
  150,
  150,
  `<defs>${fade('wood', '#F8CD92', '#D08C48')}${fade('face', '#FFFEF8', '#FFEFD0')}</defs><rect x="36" y="112" width="12" height="38" rx="5" fill="#A9673A"/><rect x="102" y="112" width="12" height="38" rx="5" fill="#A9673A"/>
   <circle cx="75" cy="71" r="66" fill="#A9673A"/><circle cx="75" cy="66" r="66" fill="url(#wood)"/><circle cx="75" cy="66" r="53" fill="url(#face)"/><path d="M20 50 Q30 20 60 9" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".6"/><emoji name="cupcake" x="33" y="22" size="84"/>`,
);

export default {
  sign,
  awning: awning(),
  'stall-back': back,
  'stall-counter': counter,
  'thought-big': thought(250),
  'thought-small': svg(
    44,
    40,
    '<ellipse cx="22" cy="22" rx="21" ry="17" fill="#CFE6F0"/><ellipse cx="22" cy="19" rx="21" ry="17" fill="#fff"/>',
  ),
  dot: dot('#B9F0F2', '#5CC3CC'),
  'dot-wrong': dot('#FFC2B8', '#FF7C70'),
  /** Lies on the table, deep enough to be tapped. */
  plate: svg(
    236,
    84,
    `<defs>${fade('china', '#FFFFFF', '#E9F4FA')}${fade('well', '#D3E6F0', '#F3FAFD')}${blur('soft', 6)}</defs>
     <ellipse cx="118" cy="58" rx="112" ry="27" fill="#8A5A22" fill-opacity=".35" filter="url(#soft)"/><path d="M2 36 Q4 78 118 80 Q232 78 234 36 Z" fill="#7FB9D3"/>
     <ellipse cx="118" cy="38" rx="117" ry="35" fill="#A9D3E6"/><ellipse cx="118" cy="35" rx="117" ry="34" fill="url(#china)"/><ellipse cx="118" cy="35" rx="101" ry="27" fill="none" stroke="#6CC4E8" stroke-width="5"/><ellipse cx="118" cy="36" rx="84" ry="20" fill="url(#well)"/>`,
    { bleed: '0 4 12 4' },
  ),
};

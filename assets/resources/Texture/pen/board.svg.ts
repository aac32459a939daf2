import { blur, box, fade, svg } from '../shapes.ts';

const stuff = `<defs>${fade('wood', '#F9D29B', '#DD9C55')}${fade('face', '#FFFEFA', '#FFF1D4')}${fade('post', '#E2A25C', '#A9673A')}${blur('soft', 7)}</defs>`;

/** Rails between posts, as on the hills. */
function fence(width: number): string {
  const posts = Math.round(width / 90);
  const step = (width - 30) / posts;
  const rail = (y: number) =>
    `${box(4, y + 3, width - 8, 15, 7, 'fill="#D3AE84"')}${box(4, y, width - 8, 14, 7, 'fill="#FFF6E6"')}`;
  return svg(
    width,
    86,
    `${stuff}<rect x="6" y="72" width="${width - 4}" height="16" rx="8" fill="#2E6B3F" fill-opacity=".3" filter="url(#soft)"/>${rail(20)}${rail(48)}${Array.from(
      { length: posts + 1 },
      (_, i) =>
        `${box(2 + i * step, 2, 26, 84, 12, 'fill="#D3AE84"')}${box(2 + i * step, 0, 23, 82, 11, 'fill="#FFFAF0"')}`,
    ).join('')}`,
    { bleed: '0 8 14 4' },
  );
}

export default {
  fence: fence(740),
  /** The trodden ground of the pen. */
  yard: svg(
    240,
    240,
    `${stuff}<rect x="0" y="6" width="240" height="234" rx="90" fill="#5FB04A"/><rect width="240" height="234" rx="90" fill="#F1CF92"/><rect x="8" y="7" width="224" height="219" rx="83" fill="#FBE6B8"/>`,
    { slice: '100' },
  ),
  board: svg(
    320,
    176,
    `${stuff}<rect x="10" y="20" width="300" height="158" rx="40" fill="#7A5A34" fill-opacity=".3" filter="url(#soft)"/>
     ${box(0, 6, 320, 170, 42, 'fill="#A9673A"')}${box(0, 0, 320, 164, 42, 'fill="url(#wood)"')}${box(14, 13, 292, 138, 31, 'fill="#C08143"')}${box(14, 17, 292, 134, 30, 'fill="url(#face)"')}
     <path d="M26 34 Q30 8 62 6 H220" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".6"/>`,
    { bleed: '4 12 16 8' },
  ),
  'board-glow': svg(
    356,
    212,
    '<rect x="12" y="12" width="332" height="188" rx="54" fill="none" stroke="#FFF6C4" stroke-width="22" stroke-opacity=".6"/><rect x="12" y="12" width="332" height="188" rx="54" fill="none" stroke="#FFD23F" stroke-width="11"/>',
  ),
  'board-right': svg(
    356,
    212,
    '<rect x="12" y="12" width="332" height="188" rx="54" fill="none" stroke="#D9F7AF" stroke-width="22" stroke-opacity=".7"/><rect x="12" y="12" width="332" height="188" rx="54" fill="none" stroke="#58C23F" stroke-width="11"/>',
  ),
};

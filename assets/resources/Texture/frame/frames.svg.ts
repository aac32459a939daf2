import { gleam, skin } from '../character.ts';
import { blur, box, fade, svg } from '../shapes.ts';

const [W, H] = [250, 590];

/** A raft of water lilies' green around bright water: what lies on it can be counted. */
const water = svg(
  W,
  H,
  `<defs>${blur('soft', 8)}${fade('face', '#FFFFFF', '#E2F7FE')}${fade('rim', '#FFFFFF', '#CBEFFB')}</defs>
   ${box(6, 20, W - 12, H - 10, 62, 'fill="#14668C" fill-opacity=".32" filter="url(#soft)"')}${box(0, 0, W, H, 64, 'fill="#6CC6E6"')}${box(0, 0, W, H - 14, 64, 'fill="url(#rim)"')}
   ${box(11, 11, W - 22, H - 36, 53, 'fill="url(#face)"')}${gleam(`M30 96 Q30 34 92 32`, 9, 0.95)}
   <g transform="translate(212 26) rotate(12)"><path d="M-48 12 Q-30 -16 2 4 Q-22 30 -48 12 Z M46 18 Q30 -14 0 6 Q20 34 46 18 Z" fill="#6CBF4C"/>${[0, 60, 120, 180, 240, 300].map((turn) => `<ellipse cy="-17" rx="11" ry="19" fill="#FFA9CB" stroke="#F27FAE" stroke-width="2" transform="rotate(${turn})"/>`).join('')}<circle r="10" fill="#FFD84E"/></g>`,
  { bleed: '30 26 26 14' },
);

/** A vegetable or fruit as large as a plate, with a light place for its number. */
const food = (shape: string, middle = 300, r = 84) =>
  svg(
    W,
    H,
    `<defs>${blur('soft', 8)}${skin('leaf', '#C9F27C', '#7ACB4E', '#3C9139')}</defs><ellipse cx="125" cy="446" rx="112" ry="20" fill="#14668C" fill-opacity=".3" filter="url(#soft)"/>${shape}
     <ellipse cx="125" cy="${middle}" rx="${r}" ry="${r * 0.82}" fill="#FFFDF2"/><ellipse cx="125" cy="${middle}" rx="${r - 3}" ry="${r * 0.82 - 3}" fill="none" stroke="#F1DFB4" stroke-width="6"/>`,
    { bleed: '4 14 26 14' },
  );

const ball = (fill: string, extra = '') =>
  `<defs>${fill}</defs><ellipse cx="125" cy="306" rx="125" ry="134" fill="url(#ball)"/>${extra}${gleam('M34 254 Q52 206 96 192', 13)}`;

const melon = ball(
  skin('ball', '#BFEF86', '#68BF55', '#2C8446'),
  `<g fill="none" stroke="#23753F" stroke-width="15" stroke-linecap="round" stroke-opacity=".75"><path d="M125 178 Q112 300 125 434 M70 196 Q22 300 72 418 M180 196 Q228 300 178 418"/></g><path d="M125 176 q-4 -30 20 -36" fill="none" stroke="#4C8A3A" stroke-width="11" stroke-linecap="round"/>`,
);
const pumpkin = `<defs>${skin('ball', '#FFD486', '#FF9F3C', '#DA6A17')}</defs><path d="M118 184 Q112 150 138 138 L152 150 Q138 162 140 186 Z" fill="#5E9A3E"/>
  <ellipse cx="62" cy="310" rx="62" ry="114" fill="url(#ball)"/><ellipse cx="188" cy="310" rx="62" ry="114" fill="url(#ball)"/><ellipse cx="125" cy="310" rx="76" ry="128" fill="url(#ball)"/>${gleam('M26 268 Q32 232 54 216', 12)}`;
const aubergine = `<defs>${skin('ball', '#D6A6F2', '#8E55C8', '#55298E')}</defs><path d="M125 150 C190 160 200 226 226 282 C256 352 212 440 125 440 C38 440 -6 352 24 282 C50 226 60 160 125 150 Z" fill="url(#ball)"/>${gleam('M48 284 Q70 236 78 204', 13)}
  <path d="M125 136 Q190 140 196 204 Q172 190 160 216 Q142 188 125 222 Q108 188 90 216 Q78 190 54 204 Q60 140 125 136 Z" fill="url(#leaf)"/><path d="M125 142 q-4 -34 18 -44" fill="none" stroke="#3C9139" stroke-width="15" stroke-linecap="round"/>`;
const pineapple = `<defs>${skin('ball', '#FFE88A', '#FFC23C', '#DE8A14')}<clipPath id="in"><ellipse cx="125" cy="316" rx="112" ry="126"/></clipPath></defs>
  <path d="M125 206 Q60 190 34 130 Q72 138 92 158 Q80 112 92 74 Q116 104 124 134 Q130 96 160 74 Q172 112 158 158 Q184 136 218 130 Q190 190 125 206 Z" fill="url(#leaf)"/>
  <ellipse cx="125" cy="316" rx="112" ry="126" fill="url(#ball)"/><g clip-path="url(#in)" stroke="#C97A12" stroke-opacity=".5" stroke-width="6"><path d="M-40 300 L140 120 M-40 360 L200 120 M-20 400 L250 130 M20 420 L280 160 M60 440 L290 210 M110 450 L290 270 M290 300 L110 120 M290 360 L50 120 M270 400 L0 130 M230 420 L-30 160 M190 440 L-40 210 M140 450 L-40 270" fill="none"/></g>${gleam('M34 274 Q50 232 84 214', 12)}`;
const cabbage = `<defs>${skin('ball', '#F3FFC2', '#B6E86F', '#5BB04A')}${skin('inner', '#FFFFF0', '#DDF6A6', '#93D264')}</defs>
  <path d="M125 150 Q220 130 240 220 Q262 320 216 388 Q180 440 125 440 Q70 440 34 388 Q-12 320 10 220 Q30 130 125 150 Z" fill="url(#ball)"/><path d="M125 172 Q188 160 204 240 Q218 330 180 400 Q160 434 125 436 Q90 434 70 400 Q32 330 46 240 Q62 160 125 172 Z" fill="url(#inner)"/>
  <g fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="8" stroke-linecap="round"><path d="M125 430 V190 M34 372 Q16 300 30 230 M216 372 Q234 300 220 230"/></g>`;

export default {
  shui: water,
  xigua: food(melon, 310, 86),
  nangua: food(pumpkin, 318, 86),
  qiezi: food(aubergine, 336, 82),
  boluo: food(pineapple, 322, 82),
  baicai: food(cabbage, 320, 82),
};

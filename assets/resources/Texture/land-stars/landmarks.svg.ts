import { creature, flat, glow, type Leaves, leafDefs, pine, thing, thingDefs, together } from '../land.ts';
import { svg } from '../shapes.ts';

const SHADOW = '#5A62B8';
const FIRS: Leaves = { light: '#9FC0F5', middle: '#5F7FD6', dark: '#3F4FA8' };

/** Colours of its own buildings. */
export const defs = `${thingDefs(SHADOW)}${leafDefs('leaf', FIRS)}
      <radialGradient id="dome" cx=".32" cy=".2" r=".95"><stop stop-color="#FFFFFF"/><stop offset=".45" stop-color="#DCE8FF"/><stop offset="1" stop-color="#8FA6EE"/></radialGradient>
      <radialGradient id="warm" cx=".5" cy=".9" r=".9"><stop stop-color="#FFE08A"/><stop offset="1" stop-color="#F08A3C"/></radialGradient>
      <linearGradient id="metal" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#F3F6FF"/><stop offset=".5" stop-color="#BCC8EE"/><stop offset="1" stop-color="#7F8CCB"/></linearGradient>`;

const landmark = (body: string) =>
  svg(380, 360, `<defs>${defs}</defs>${together(body)}`, { bleed: '0 90 10 0' });

export const igloo = `${flat('<ellipse cx="214" cy="282" rx="158" ry="26" fill="#5A62B8" fill-opacity=".3"/>')}
  <path d="M62 284 Q54 150 190 138 Q326 150 318 284 Q190 308 62 284 Z" fill="url(#dome)"/>
  <path d="M70 240 Q190 262 310 240 M84 196 Q190 214 296 196 M122 160 Q190 170 258 160 M130 208 V244 M190 214 V252 M250 208 V244 M160 168 V208 M222 168 V208 M100 246 V288 M284 246 V286" fill="none" stroke="#8FA6EE" stroke-opacity=".65" stroke-width="5" stroke-linecap="round"/>
  <path d="M92 186 Q116 154 160 146" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round"/>
  <path d="M128 302 Q124 214 190 210 Q256 214 252 302 Q190 314 128 302 Z" fill="url(#dome)"/><path d="M146 303 Q142 232 190 228 Q238 232 234 303 Q190 311 146 303 Z" fill="#8C9DE8"/><path d="M152 303 Q150 240 190 236 Q230 240 228 303 Q190 310 152 303 Z" fill="url(#warm)"/>`;

export const pad = `${flat('<ellipse cx="212" cy="296" rx="118" ry="26" fill="#5A62B8" fill-opacity=".3"/>')}<path d="M84 280 V292 A106 28 0 0 0 296 292 V280 Z" fill="#6A78C6"/><ellipse cx="190" cy="280" rx="106" ry="28" fill="url(#metal)"/><ellipse cx="190" cy="279" rx="78" ry="19" fill="#FFC24A"/><ellipse cx="190" cy="281" rx="64" ry="14" fill="url(#metal)"/>`;

export default {
  'landmark-1': landmark(
    `${pine('leaf', 326, 236, 130, '#fff')}${igloo}` +
      thing({ name: 'penguin', x: 82, y: 322, size: 92 }) +
      thing({ name: 'penguin', x: 292, y: 330, size: 68, flip: true }),
  ),
  'landmark-2': landmark(
    `${pad}${glow(190, 268, 90, 40, '#FFE58A', 0.9)}` +
      '<g transform="translate(190 152) rotate(-45)"><emoji name="rocket" x="-112" y="-112" size="224"/></g>' +
      thing({ name: 'telescope', x: 60, y: 322, size: 100 }) +
      thing({ name: 'satellite-antenna', x: 318, y: 308, size: 100 }),
  ),
  'landmark-3': landmark(
    pine('leaf', 72, 236, 150, '#fff') +
      thing({ name: 'seal', x: 190, y: 292, size: 168 }) +
      thing({ name: 'ice', x: 312, y: 308, size: 84 }) +
      thing({ name: 'penguin', x: 78, y: 320, size: 88 }),
  ),
  'landmark-4': landmark(
    pine('leaf', 300, 240, 170, '#fff') +
      thing({ name: 'snowman', x: 180, y: 296, size: 184 }) +
      thing({ name: 'sled', x: 300, y: 322, size: 104 }) +
      pine('leaf', 62, 290, 120, '#fff'),
  ),
  'landmark-5': landmark(
    pine('leaf', 310, 232, 150, '#fff') +
      thing({ name: 'telescope', x: 186, y: 294, size: 176 }) +
      thing({ name: 'satellite', x: 84, y: 254, size: 110, free: true }) +
      thing({ name: 'glowing-star', x: 290, y: 316, size: 60 }),
  ),
  'landmark-6': landmark(
    pine('leaf', 70, 238, 160, '#fff') +
      thing({ name: 'flying-saucer', x: 206, y: 238, size: 190, free: true }) +
      thing({ name: 'rabbit', x: 120, y: 318, size: 76 }) +
      thing({ name: 'gem-stone', x: 296, y: 314, size: 62 }),
  ),
  'landmark-7': landmark(
    pine('leaf', 316, 236, 160, '#fff') +
      thing({ name: 'mammoth', x: 178, y: 288, size: 180 }) +
      thing({ name: 'snowflake', x: 296, y: 318, size: 56 }),
  ),
  'landmark-8': landmark(
    pine('leaf', 64, 240, 140, '#fff') +
      pine('leaf', 320, 232, 160, '#fff') +
      thing({ name: 'otter', x: 170, y: 294, size: 132 }) +
      thing({ name: 'ice-skate', x: 276, y: 316, size: 74 }) +
      thing({ name: 'telescope', x: 92, y: 316, size: 84 }),
  ),
  cave: landmark(
    pine('leaf', 326, 236, 130, '#fff') + igloo + thing({ name: 'penguin', x: 62, y: 314, size: 84 }),
  ),
  'creature-1': creature('alien-monster', 118, SHADOW),
  'creature-2': creature('robot', 112, SHADOW),
  'creature-3': creature('alien', 110, SHADOW),
  'creature-4': creature('ghost', 116, SHADOW),
  planet: svg(150, 150, '<emoji name="ringed-planet" x="5" y="5" size="140"/>'),
  comet: svg(110, 110, '<emoji name="comet" x="5" y="5" size="100"/>'),
};

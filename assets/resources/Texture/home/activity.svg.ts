import bear from '../bear/parts.svg.ts';
import bird from '../bird/parts.svg.ts';
import { layer, svg } from '../shapes.ts';

const SIZE = 84;
const BEAR = ['ear', '-ear', 'tuft', 'head', 'cheeks', 'muzzle', 'mouth', 'nose', 'eyes'];
const BIRD = ['tail-pink', 'foot', '-foot', 'tuft-pink', 'body-pink', 'wing-pink', '-wing-pink'];
const FACE = ['cheek', '-cheek', 'beak', 'eye'];
/** Both eyes look the same way. */
const EYE = `<g transform="translate(36 0)">${layer(bird.eye!, 99)}</g>`;

/** Parts upon each other; those with a dash before their name are mirrored. */
const pile = (parts: Record<string, string>, names: string[]) =>
  names
    .map((name, i) => {
      const own = layer(parts[name.replace(/^-/, '')]!, i);
      return name.startsWith('-') ? `<g transform="scale(-1 1)">${own}</g>` : own;
    })
    .join('');

const seal = (box: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}" width="${SIZE}" height="${SIZE}" data-scale="2">${drawing}</svg>`;

export default {
  /** Slides over what is of gold. */
  gleam: svg(
    56,
    100,
    '<defs><linearGradient id="light"><stop stop-color="#FFF4B8" stop-opacity="0"/><stop offset=".5" stop-color="#FFF9D2" stop-opacity=".8"/><stop offset="1" stop-color="#FFF4B8" stop-opacity="0"/></linearGradient></defs><path d="M30 0 H56 L26 100 H0 Z" fill="url(#light)"/>',
  ),
  /** The face of the bear that is looked for. */
  'activity-bear': seal('-138 -384 276 276', pile(bear, BEAR)),
  /** One of the little birds that wait to be saved. */
  'activity-bird': seal('-68 -124 136 136', pile(bird, [...BIRD, ...FACE]) + EYE),
};

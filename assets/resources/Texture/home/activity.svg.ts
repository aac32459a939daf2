import bear from '../bear/parts.svg.ts';
import bird from '../bird/parts.svg.ts';
import { layer } from '../shapes.ts';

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
  /** The face of the bear that is looked for. */
  'activity-bear': seal('-138 -384 276 276', pile(bear, BEAR)),
  /** One of the little birds that wait to be saved. */
  'activity-bird': seal('-68 -124 136 136', pile(bird, [...BIRD, ...FACE]) + EYE),
};

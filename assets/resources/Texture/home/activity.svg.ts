import bear from '../bear/parts.svg.ts';
import { layer } from '../shapes.ts';

const SIZE = 84;
const HEAD = ['ear', '-ear', 'tuft', 'head', 'cheeks', 'muzzle', 'mouth', 'nose', 'eyes'];

const layers = HEAD.map((name, i) => {
  const own = layer(bear[name.replace('-', '')]!, i);
  return name.startsWith('-') ? `<g transform="scale(-1 1)">${own}</g>` : own;
});

export default {
  /** The face of the bear that is looked for. */
  'activity-bear': `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-138 -384 276 276" width="${SIZE}" height="${SIZE}" data-scale="2">${layers.join('')}</svg>`,
};

import { drawings as boss } from '../boss/parts.svg.ts';
import { svg } from '../shapes.ts';
import { COATS } from './coats.ts';
import { drawings } from './parts.svg.ts';

const SIZE = 84;

/** Parts of a creature as one small picture; `box` is the part of their sheet that is seen. */
function head(parts: Record<string, string>, names: readonly string[], box: string): string {
  const drawn = names.map((name) => {
    const [part = '', turned] = name.split(' ');
    return turned ? `<g transform="${turned}">${parts[part]}</g>` : parts[part];
  });
  return svg(SIZE, SIZE, drawn.join('')).replace(
    /viewBox="[^"]*"/,
    `viewBox="${box}" width="${SIZE}" height="${SIZE}"`,
  );
}

const twice = (name: string, shift: number) => [name, `${name} translate(${shift},0)`];

/** Of all opponents, for the bar that shows who is next. */
export default {
  ...Object.fromEntries(
    Object.keys(COATS).map((colour) => [
      `head-${colour}`,
      head(
        drawings,
        [`top-${colour}`, `body-${colour}`, 'cheek', 'cheek scale(-1,1)', ...twice('eye', 58), 'mouth'],
        '-116 -226 232 232',
      ),
    ]),
  ),
  'head-boss': head(
    boss,
    ['horns-usual', 'body-usual', 'cheek', 'cheek scale(-1,1)', ...twice('eye', 76), 'mouth', 'crown'],
    '-135 -326 270 270',
  ),
};

import { drift, figure, keys, loop } from '#engine/figures/art';
import { burst } from './parts/burst.ts';

/** When the bean's finger, which pokes every 1.4 seconds, is out for the second time. */
const POP = 1.75;

const drops = burst('drop', {
  pictures: ['Texture/effects/drop', 'Texture/effects/star-gold', 'Texture/effects/dot'],
  count: 12,
  reach: 190,
  from: POP,
  to: POP + 0.8,
  scale: 1.2,
});

/** A soap bubble floats down to the bean, which pops it. */
export default figure({
  parts: { bubble: { picture: 'Texture/party/bubble' }, ...drops.parts },
  animations: {
    pop: loop(2.8, {
      bubble: [
        drift(5, 4),
        keys({
          y: [
            [0, 150],
            [1.3, 0, 'sineOut'],
          ],
          scale: [
            [0, 0.5],
            [0.5, 0.82, 'sineOut'],
            [POP - 0.1, 0.82],
            [POP, 0.96, 'quadOut'],
          ],
          opacity: [
            [0, 0],
            [0.25, 1],
            [POP, 1],
            [POP + 0.06, 0],
          ],
        }),
      ],
      ...drops.moves,
    }),
  },
});

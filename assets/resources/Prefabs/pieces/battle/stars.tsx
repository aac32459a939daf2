import { type NodeProps, ref } from '#engine';
import { StarRow } from '#script/battle/StarRow';

const PLACES = [0, 1, 2, 3, 4];

/** The stars of a level of the ladder; `places` and `stars` are names of nodes. */
export function Stars({
  places,
  stars,
  size = 84,
  ...place
}: NodeProps & { places: string; stars: string; size?: number }) {
  return (
    <node {...place}>
      <StarRow places={ref(places)} stars={ref(stars)} />
      {[places, stars].map((name) => (
        <layout type="row" name={name} resize="container" spacingX={size / 7}>
          {PLACES.map(() => (
            <sprite
              picture={name === places ? 'Texture/ui/star-off' : 'Texture/ui/star'}
              width={size}
              height={size}
            />
          ))}
        </layout>
      ))}
    </node>
  );
}

import { Button, type NodeProps } from '#engine';

export type MapNodeState = 'locked' | 'unlocked' | 'complete';

const STARS = [
  { x: -40, y: 12, angle: 12 },
  { x: 0, y: 26, angle: 0 },
  { x: 40, y: 12, angle: -12 },
];

/** A level on the map, with the stars that it earned. */
export function MapNode({ state, stars = 0, ...place }: NodeProps & { state: MapNodeState; stars?: number }) {
  return (
    <sprite name="MapNode" picture={`Texture/PageHomeNewDecoration/img_travel_${state}`} {...place}>
      <Button />
      {STARS.slice(0, stars).map((star, index) => (
        <sprite name={`Star${index + 1}`} picture="Texture/ui/star" width={46} height={46} {...star} />
      ))}
    </sprite>
  );
}

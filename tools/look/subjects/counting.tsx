import { Ask, low, Picture, ROOM, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

/** Parts of the field's half width and half height. */
const PLACES = [
  [-0.68, 0.52, -10],
  [-0.1, 0.62, 8],
  [0.6, 0.46, -6],
  [-0.42, -0.1, 6],
  [0.2, -0.06, -12],
  [-0.7, -0.62, 10],
  [0.68, -0.54, 8],
] as const;

const field = low
  ? { width: 484, height: Math.min(500, ROOM), x: -74, y: 0 }
  : { width: 632, height: 560, x: 0, y: 84 };
const answer = low ? { x: 246, y: 0 } : { x: 0, y: -292 };

export default (
  <Screen title={'数一数，\n一共有几个？'} done={1} all={5} content={low ? field.height : 728} tray="digits">
    <sprite picture="Texture/art/grass" {...field} />
    {PLACES.map(([x, y, angle]) => (
      <Picture
        picture="Texture/animals/ladybird"
        size={low ? 120 : 140}
        x={field.x + (x * field.width) / 2}
        y={field.y + (y * field.height) / 2}
        angle={angle}
      />
    ))}
    <Ask kind="a" state="next" {...answer} />
  </Screen>
);

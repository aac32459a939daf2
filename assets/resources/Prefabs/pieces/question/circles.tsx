import { type NodeProps, ref } from '#engine';
import { circleBlank, circleNumber } from './cells.tsx';

type Point = readonly [x: number, y: number];

/** Joins numbers; golden where they make a ten or take from it. */
export function Line({ from, to, kind = 'soft' }: { from: Point; to: Point; kind?: 'soft' | 'gold' }) {
  const [x, y] = [to[0] - from[0], to[1] - from[1]];
  return (
    <sprite
      name="Line"
      picture={`Texture/art/rule-${kind}`}
      width={Math.hypot(x, y)}
      height={10}
      x={from[0] + x / 2}
      y={from[1] + y / 2}
      angle={(Math.atan2(y, x) * 180) / Math.PI}
    />
  );
}

/** Of a part from the middle. */
const AWAY = { x: 132, y: 92 };
/** What the circles take. */
export const CIRCLES = { width: 2 * AWAY.x + 132, height: 2 * AWAY.y + 132 };

/** A whole that splits into two parts below it, or two parts that merge into the whole below them. */
export function Circles({ merges = false, ...place }: NodeProps & { merges?: boolean }) {
  const y = merges ? -AWAY.y : AWAY.y;
  const places: Point[] = [
    [0, y],
    [-AWAY.x, -y],
    [AWAY.x, -y],
  ];
  return (
    <node name="circles" {...CIRCLES} {...place}>
      <Line from={places[0]!} to={places[1]!} />
      <Line from={places[0]!} to={places[2]!} />
      {/* Its children are the circles only. */}
      <node name="numbers">
        {places.map(([x, y], i) => (
          <node name={`circlePos_${i}`} x={x} y={y} />
        ))}
      </node>
    </node>
  );
}

/** Fields for pictures: a long one for the whole, and two for the parts. */
const WHOLE = { width: 632, height: 120 };
const PART = { width: 300, height: 196 };
const GAP = 34;
export const FIELDS_HEIGHT = WHOLE.height + GAP + PART.height;
const NAMES = ['background_top', 'background_bottom_left', 'background_bottom_right'];

/** One group of pictures that splits into two below it, or two groups that merge into the one below them. */
export function PictureFields({ merges = false, ...place }: NodeProps & { merges?: boolean }) {
  const side = merges ? -1 : 1;
  const whole = { ...WHOLE, x: 0, y: (side * (FIELDS_HEIGHT - WHOLE.height)) / 2 };
  const parts = [-1, 1].map((to) => ({
    ...PART,
    x: (to * (WHOLE.width - PART.width)) / 2,
    y: (-side * (FIELDS_HEIGHT - PART.height)) / 2,
  }));
  const fields = merges ? [...parts, whole] : [whole, ...parts];
  return (
    <node name="pictures" {...place}>
      {parts.map(({ x, y }) => (
        <Line from={[x / 3, whole.y]} to={[x, y]} />
      ))}
      {fields.map((field) => (
        <sprite picture="Texture/art/grass" {...field} />
      ))}
      {fields.map((field, i) => (
        <node name={NAMES[i]!} {...field} />
      ))}
    </node>
  );
}

/** Pictures to count, and below them the circles that say the same in numbers. */
export function PicturesAndCircles({ picturesMerge = false, numbersMerge = false }) {
  return (
    <>
      <PictureFields merges={picturesMerge} y={135} />
      <Circles merges={numbersMerge} y={-186} scale={0.78} />
    </>
  );
}

/** Where a view finds them. */
export const picturesAndCircles = {
  currentTopic_node: ref('circles/numbers'),
  background_top_node: ref('pictures/background_top'),
  background_bottom_left_node: ref('pictures/background_bottom_left'),
  background_bottom_right_node: ref('pictures/background_bottom_right'),
  originalNumber_prefab: circleNumber,
  playerNumber_prefab: circleBlank,
};

import type { PicturePath } from '#engine/assets/pictures';
import type { Motion, Part } from '#engine/figures/art';

/** The sheet on which the parts are drawn in their places: x and y are counted from the ground, y up. */
interface Sheet {
  width: number;
  height: number;
  below: number;
}

type Point = readonly [x: number, y: number];

/** All parts of a figure that its own animations name. */
export type Parts<Name extends string> = Record<Name, Part<Name>>;

interface Joint<Name extends string> {
  in?: Name;
  /** The picture's name; the part's own by default, none when empty. */
  picture?: string;
  /** About which it turns, on the drawing. */
  pivot?: Point;
  /** Where the pivot stands, if not where it was drawn. */
  at?: Point;
  /** The same on the other side. */
  mirrored?: boolean;
  opacity?: number;
  scale?: number;
  angle?: number;
}

/** Puts a character together from pictures that were drawn in place. */
export function puppet<Name extends string>(
  folder: string,
  sheet: Sheet,
  joints: Record<Name, Joint<NoInfer<Name>>>,
): Parts<Name> {
  const all = joints as Record<Name, Joint<Name>>;
  const place = ({ pivot = [0, 0], at = pivot, mirrored }: Joint<Name>): Point =>
    mirrored && at === pivot ? [-at[0], at[1]] : at;
  const parts = {} as Parts<Name>;
  for (const name in all) {
    const joint = all[name];
    const { pivot = [0, 0], picture = name, mirrored, opacity, scale, angle } = joint;
    const [x, y] = place(joint);
    const [cx, cy] = joint.in ? place(all[joint.in]) : [0, 0];
    parts[name] = {
      ...(joint.in && { in: joint.in }),
      ...(picture && { picture: `Texture/${folder}/${picture}` as PicturePath }),
      x: x - cx,
      y: y - cy,
      anchorX: pivot[0] / sheet.width + 0.5,
      anchorY: (pivot[1] + sheet.below) / sheet.height,
      ...(mirrored && { scaleX: -(scale ?? 1), scaleY: scale ?? 1 }),
      ...(!mirrored && scale !== undefined && { scale }),
      ...(opacity !== undefined && { opacity }),
      ...(angle !== undefined && { angle }),
    };
  }
  return parts;
}

/** The looks that a puppet's eyes and mouth change to. */
export function looks(folder: string) {
  /** Another picture of the same sheet, from one moment to another (seconds). */
  function wear(name: string, from = 0, to = Number.POSITIVE_INFINITY): Motion {
    const picture = (name && `Texture/${folder}/${name}`) as PicturePath;
    const motion: Motion = (pose, time) => {
      if (time >= from && time < to) pose.picture = picture;
    };
    return Object.assign(motion, { pictures: picture ? [picture] : [] });
  }
  /** Closes the eye for a moment at each of the times. */
  function blink(closed: string, ...times: number[]): Motion {
    const picture = `Texture/${folder}/${closed}` as PicturePath;
    const motion: Motion = (pose, time) => {
      if (times.some((at) => time >= at && time < at + 0.13)) pose.picture = picture;
    };
    return Object.assign(motion, { pictures: [picture] });
  }
  return { wear, blink };
}

import type { PicturePath } from '#engine/assets/pictures';
import type { Motion, Part } from '#engine/figures/art';
import { SHEET } from '../../Texture/sheet.ts';

interface Piece<Name extends string> extends Omit<Part<Name>, 'picture' | 'anchorX' | 'anchorY'> {
  /** Its picture in the character's folder; the part's own name by default, '' for a place that carries others. */
  draw?: string;
  /** The point of the drawing about which it turns, y down from the ground. */
  at?: readonly [x: number, y: number];
  /** The same drawing on the other side. */
  mirror?: boolean;
  /** Only animations show it. */
  hidden?: boolean;
}

/** Parts whose pictures are drawn in their places on the character; x and y move them from there. */
export function character<Name extends string>(
  folder: string,
  pieces: Record<Name, Piece<NoInfer<Name>>>,
): Record<Name, Part<Name>> {
  const pivot = (name: Name): readonly [number, number] => {
    const { at: [x, y] = [0, 0], mirror } = pieces[name] ?? {};
    return [mirror ? -x : x, y];
  };
  const parts = Object.entries<Piece<Name>>(pieces).map(
    ([name, { draw = name, at, mirror, hidden, ...rest }]) => {
      const [px, py] = at ?? [0, 0];
      const [x, y] = pivot(name as Name);
      const [cx, cy] = rest.in ? pivot(rest.in) : [0, 0];
      return [
        name,
        {
          ...rest,
          ...(draw && !hidden && { picture: `Texture/${folder}/${draw}` }),
          ...(draw && {
            anchorX: (SHEET.x + px) / SHEET.size,
            anchorY: 1 - (SHEET.y + py) / SHEET.size,
          }),
          ...(mirror && { scaleX: -(rest.scale ?? 1), scaleY: rest.scale ?? 1 }),
          x: x - cx + (rest.x ?? 0),
          y: cy - y + (rest.y ?? 0),
        },
      ];
    },
  );
  return Object.fromEntries(parts) as Record<Name, Part<Name>>;
}

/** Shows another picture of the same part from one moment to another (seconds). */
export function wear(picture: string, from = 0, to = Number.POSITIVE_INFINITY): Motion {
  const path = `Texture/${picture}` as PicturePath;
  const motion: Motion = (pose, time) => {
    if (time >= from && time < to) pose.picture = path;
  };
  return Object.assign(motion, { pictures: [path] });
}

/** Closes the eyes for a moment at each of the times (seconds). */
export function blink(folder: string, ...times: number[]): Motion {
  const closed = times.map((at) => wear(`${folder}/eyes-closed`, at, at + 0.13));
  const motion: Motion = (pose, time, length) => {
    for (const close of closed) close(pose, time, length);
  };
  return Object.assign(motion, { pictures: closed[0]?.pictures });
}

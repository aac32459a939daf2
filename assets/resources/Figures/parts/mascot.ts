import type { Motion, Part } from '#engine/figures/art';
import places from '../../Texture/mascot/parts.json' with { type: 'json' };

type Piece = keyof typeof places;

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  pivot?: number[];
}

const GROUND = [0, 0] as const;

function pivotOf(piece: Piece): readonly [number, number] {
  const { x, y, pivot: [px = x, py = y] = [] }: Place = places[piece];
  return [px, py];
}

/** A piece where the drawing has it, carried by another that turns about its own pivot. */
function piece(name: Piece, carrier?: Piece): Part<never> {
  const { x, y, width, height }: Place = places[name];
  const [px, py] = pivotOf(name);
  const [cx, cy] = carrier ? pivotOf(carrier) : GROUND;
  return {
    picture: `Texture/mascot/${name}`,
    x: px - cx,
    y: py - cy,
    anchorX: (px - x) / width + 0.5,
    anchorY: (py - y) / height + 0.5,
  };
}

/** The same on the right side. */
function mirrored(part: Part<never>): Part<never> {
  return { ...part, x: -part.x!, scaleX: -1 };
}

const eye = piece('eye', 'body');

/** The green bean, standing on its figure's origin: 250 high with its leaves. */
export const mascotParts = {
  shadow: { picture: 'Texture/mascot/shadow', y: -1 },
  root: {},
  footLeft: { in: 'root', ...piece('foot') },
  footRight: { in: 'root', ...mirrored(piece('foot')) },
  stem: { in: 'body', ...piece('stem', 'body') },
  leafLeft: { in: 'stem', ...piece('leaf-left', 'stem') },
  leafRight: { in: 'stem', ...piece('leaf-right', 'stem') },
  body: { in: 'root', ...piece('body') },
  face: { in: 'body' },
  cheekLeft: { in: 'face', ...piece('cheek', 'body') },
  cheekRight: { in: 'face', ...mirrored(piece('cheek', 'body')) },
  mouth: { in: 'face', ...piece('mouth', 'body') },
  eyeLeft: { in: 'face', ...eye },
  eyeRight: { in: 'face', ...eye, x: -eye.x! },
  armLeft: { in: 'body', ...piece('arm', 'body') },
  armRight: { in: 'body', ...mirrored(piece('arm', 'body')) },
} as const satisfies Record<string, Part<string>>;

/** Another eye or mouth, at its own place, from one moment to another (seconds). */
export function wear(name: Piece, from = 0, to = Number.POSITIVE_INFINITY): Motion {
  const usual = name.startsWith('eye') ? 'eye' : 'mouth';
  const higher = places[name].y - places[usual].y;
  const picture = `Texture/mascot/${name}` as const;
  const motion: Motion = (pose, time) => {
    if (time < from || time >= to) return;
    pose.picture = picture;
    pose.y += higher;
  };
  return Object.assign(motion, { pictures: [picture] });
}

/** Closes the eye for a moment at each of the times (seconds). */
export function blink(...times: number[]): Motion {
  const closed = times.map((at) => wear('eye-closed', at + 0.03, at + 0.15));
  const motion: Motion = (pose, time, length) => {
    for (const close of closed) close(pose, time, length);
    if (times.some((at) => time >= at && time < at + 0.18) && pose.picture.endsWith('eye'))
      pose.scaleY *= 0.7;
  };
  return Object.assign(motion, { pictures: closed[0]?.pictures });
}

/** Degrees by which an arm turns until it points sideways. */
const SIDEWAYS = 51;

/** Comes last among an arm's motions: raised higher than sideways, it bends upwards. */
export const bend: Motion = (pose) => {
  if (Math.abs(pose.angle) < SIDEWAYS) return;
  pose.scaleY *= -1;
  pose.angle -= 2 * SIDEWAYS * Math.sign(pose.angle);
};

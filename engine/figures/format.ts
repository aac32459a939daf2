import type { PicturePath } from '../assets/pictures.ts';
import type { Motion } from './motions.ts';

/** A piece of a figure: a picture, or just a place that carries others. */
export interface Part<Name extends string = string> {
  /** The part that carries this one along; without it the part stands on the figure's own origin. */
  in?: Name;
  picture?: PicturePath;
  /** The point of the picture that stands at x, y and about which the part turns; 0.5 by default, as on nodes. */
  anchorX?: number;
  anchorY?: number;
  x?: number;
  y?: number;
  angle?: number;
  scale?: number;
  /** -1 mirrors it. */
  scaleX?: number;
  scaleY?: number;
  /** 0 to 1. */
  opacity?: number;
  tint?: string;
}

/** What a skin changes in a part; an empty picture hides it. */
export interface Look {
  picture?: PicturePath | '';
  tint?: string;
}

export interface Animation<Name extends string = string> {
  /** Seconds. */
  readonly duration: number;
  /** Whether it repeats where the player isn't told. */
  readonly loop: boolean;
  readonly moves: readonly (readonly [part: Name, motions: readonly Motion[]])[];
  readonly events: readonly (readonly [name: string, at: number])[];
}

export interface Plan<Name extends string = string, Played extends string = string> {
  /** Drawn in this order, the first one at the back, whatever carries what. */
  parts: Record<Name, Part<NoInfer<Name>>>;
  animations: Record<Played, Animation<NoInfer<Name>>>;
  skins?: Record<string, { [K in NoInfer<Name>]?: Look }>;
  /** Seconds in which one animation passes into the next; 0 by default. */
  mix?: number;
  /** What game code waits for: animations that must end by themselves, and the events it needs from each. */
  awaited?: { [K in NoInfer<Played>]?: readonly string[] };
}

/** A character or effect, as the default export of its own file. */
export function figure<Name extends string, Played extends string>(
  plan: Plan<Name, Played>,
): Plan<Name, Played> {
  return plan;
}

type Moves<Name extends string> = { [K in Name]?: Motion | readonly Motion[] };
/** Seconds from the start of the animation, by the event's name. */
type Events = Record<string, number | readonly number[]>;

/** An animation that repeats; its motions end as they begin. */
export function loop<Name extends string>(
  seconds: number,
  moves: Moves<Name>,
  events?: Events,
): Animation<Name> {
  return animation(seconds, true, moves, events);
}

/** An animation that ends and keeps its last pose. */
export function once<Name extends string>(
  seconds: number,
  moves: Moves<Name>,
  events?: Events,
): Animation<Name> {
  return animation(seconds, false, moves, events);
}

function animation<Name extends string>(
  duration: number,
  loop: boolean,
  moves: Moves<Name>,
  events: Events = {},
): Animation<Name> {
  return {
    duration,
    loop,
    moves: Object.entries<Motion | readonly Motion[] | undefined>(moves).map(([part, motions]) => [
      part as Name,
      [motions ?? []].flat() as Motion[],
    ]),
    events: Object.entries(events)
      .flatMap(([name, times]) => [times].flat().map((at) => [name, at as number] as const))
      .sort((a, b) => a[1] - b[1]),
  };
}

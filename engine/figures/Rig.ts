import { type Matrix, multiply, placement } from '../core/geometry.ts';
import type { Animation, Look, Part, Plan } from './format.ts';
import type { Pose } from './motions.ts';

/** An animation at one of its moments. */
export interface Layer {
  animation: Animation;
  time: number;
}

/** A part as it stands now. */
export interface Limb {
  readonly name: string;
  readonly part: Part;
  readonly carrier: Limb | null;
  readonly pose: Pose;
  look: Look | undefined;
  /** From the part's space to the figure's. */
  matrix: Matrix;
  /** With the opacity of what carries it. */
  opacity: number;
}

type Numbers = [x: number, y: number, angle: number, scaleX: number, scaleY: number, opacity: number];

const ORIGIN: Matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

/** Works out how all parts of one figure stand; needs no display. */
export class Rig {
  /** In the order of drawing. */
  readonly limbs: readonly Limb[];
  private readonly byName = new Map<string, Limb>();
  /** Carriers before what they carry. */
  private readonly ordered: Limb[] = [];
  /** The pose from which the present one emerges. */
  private former: Numbers[] = [];
  private mixTime = 0;
  private mixLeft = 0;

  constructor(plan: Plan) {
    this.limbs = Object.keys(plan.parts).map((name) => this.addLimb(plan, name, []));
  }

  /** By its name, or by a path of names that ends with it. */
  find(path: string): Limb | undefined {
    return this.byName.get(path.slice(path.lastIndexOf('/') + 1));
  }

  dress(skin: Record<string, Look | undefined>): void {
    for (const limb of this.limbs) limb.look = skin[limb.name];
  }

  /** Lets the next poses emerge from the present one within so many seconds. */
  mix(seconds: number): void {
    this.mixTime = seconds;
    this.mixLeft = seconds;
    this.former = seconds > 0 ? this.ordered.map(({ pose }) => numbers(pose)) : [];
  }

  advance(dt: number): void {
    this.mixLeft = Math.max(0, this.mixLeft - dt);
  }

  pose(layers: readonly Layer[]): void {
    for (const limb of this.ordered) rest(limb);
    for (const { animation, time } of layers)
      for (const [name, motions] of animation.moves) {
        const limb = this.byName.get(name);
        if (limb) for (const motion of motions) motion(limb.pose, time, animation.duration);
      }
    if (this.mixLeft > 0) {
      const left = this.mixLeft / this.mixTime;
      const part = left * left * (3 - 2 * left);
      this.ordered.forEach(({ pose }, i) => {
        blend(pose, this.former[i]!, part);
      });
    }
    for (const limb of this.ordered) place(limb);
  }

  private addLimb(plan: Plan, name: string, carried: readonly string[]): Limb {
    const known = this.byName.get(name);
    if (known) return known;
    const part = plan.parts[name];
    if (!part || carried.includes(name)) throw new Error(`part "${carried.at(-1)}" can't stand in "${name}"`);
    const carrier = part.in === undefined ? null : this.addLimb(plan, part.in, [...carried, name]);
    const pose: Pose = { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1, opacity: 1, picture: '' };
    const limb: Limb = { name, part, carrier, pose, look: undefined, matrix: ORIGIN, opacity: 1 };
    this.byName.set(name, limb);
    this.ordered.push(limb);
    return limb;
  }
}

function rest({ part, look, pose }: Limb): void {
  pose.x = part.x ?? 0;
  pose.y = part.y ?? 0;
  pose.angle = part.angle ?? 0;
  pose.scaleX = part.scaleX ?? part.scale ?? 1;
  pose.scaleY = part.scaleY ?? part.scale ?? 1;
  pose.opacity = part.opacity ?? 1;
  pose.picture = look?.picture ?? part.picture ?? '';
}

function numbers({ x, y, angle, scaleX, scaleY, opacity }: Pose): Numbers {
  return [x, y, angle, scaleX, scaleY, opacity];
}

function blend(pose: Pose, [x, y, angle, scaleX, scaleY, opacity]: Numbers, part: number): void {
  pose.x += (x - pose.x) * part;
  pose.y += (y - pose.y) * part;
  // Full turns don't count: a spun wheel need not turn back.
  pose.angle += (((((angle - pose.angle) % 360) + 540) % 360) - 180) * part;
  pose.scaleX += (scaleX - pose.scaleX) * part;
  pose.scaleY += (scaleY - pose.scaleY) * part;
  pose.opacity += (opacity - pose.opacity) * part;
}

function place(limb: Limb): void {
  const { pose, carrier } = limb;
  const own = placement(pose.x, pose.y, pose.angle, pose.scaleX, pose.scaleY);
  limb.matrix = carrier ? multiply(carrier.matrix, own) : own;
  limb.opacity = Math.max(0, Math.min(1, pose.opacity)) * (carrier?.opacity ?? 1);
}

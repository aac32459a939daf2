import type { Container, Sprite } from 'pixi.js';
import type { SpriteFrame } from '../assets/index.ts';
import { findPicture, type PicturePath } from '../assets/pictures.ts';
import { RADIANS } from '../core/geometry.ts';
import { display } from '../display.ts';
import { textureOf } from '../pixi/textures.ts';
import { Painter } from './Painter.ts';

type Range = readonly [least: number, most: number];

/** A handful of small pictures that fly up from the node's middle and come down. */
export interface Spray {
  /** Their pixels have to be in memory. */
  pictures: readonly PicturePath[];
  /** Colours for white pictures. */
  tints?: readonly string[];
  count: number;
  /** Seconds until the last one is gone. */
  life: number;
  /** Units a second at the start. */
  speed: Range;
  /** Degrees to either side of straight up. */
  spread: number;
  gravity: number;
  /** How fast the air slows a bit down: 0 for a stone, 3 for a leaf. */
  drag: number;
  size: Range;
  /** How often a second a bit shows its narrow side. */
  flutter?: number;
  /** Most degrees that one turns in a second, 240 by default; with 0 all stay upright. */
  spin?: number;
}

/** Part of its life in which a bit fades. */
const FADE = 0.3;
const GROWN_AFTER = 0.08;

class Bit {
  x = 0;
  y = 0;
  speedX = 0;
  speedY = 0;
  size = 1;
  life = 1;
  /** Degrees a second. */
  turn = 0;
  phase = 0;
  sprite: Sprite | null = null;
}

/** Draws one spray after the other with the same display objects, and raises "sprayed" on its node when one is over. */
export class Particles extends Painter {
  private readonly bits: Bit[] = [];
  private spray: Spray | null = null;
  private frames: SpriteFrame[] = [];
  private time = 0;

  play(spray: Spray): void {
    this.release();
    this.spray = spray;
    this.frames = spray.pictures.flatMap((path) => findPicture(path)?.addRef() ?? []);
    this.time = 0;
    while (this.bits.length < spray.count) this.bits.push(new Bit());
    this.bits.forEach((bit, i) => {
      if (i < spray.count) launch(bit, spray);
    });
    if (this.body) this.dress(this.body);
  }

  createBody(): Container | null {
    const { pixi } = display;
    if (!pixi) return null;
    const body = new pixi.Container();
    for (const bit of this.bits) bit.sprite = null;
    this.dress(body);
    return body;
  }

  refit(): void {}

  protected override update(dt: number): void {
    const { spray, bits } = this;
    if (!spray) return;
    this.time += dt;
    if (this.time >= spray.life) {
      this.release();
      this.node.emit('sprayed');
      return;
    }
    const slower = Math.max(0, 1 - spray.drag * dt);
    for (let i = 0; i < spray.count; i++) {
      const bit = bits[i]!;
      bit.speedX *= slower;
      bit.speedY = (bit.speedY - spray.gravity * dt) * slower;
      bit.x += bit.speedX * dt;
      bit.y += bit.speedY * dt;
      if (bit.sprite) this.show(bit, bit.sprite, spray);
    }
  }

  override _dispose(): void {
    super._dispose();
    this.release();
  }

  private release(): void {
    this.spray = null;
    for (const frame of this.frames.splice(0)) frame.decRef();
  }

  private show(bit: Bit, sprite: Sprite, { flutter = 0 }: Spray): void {
    const { time } = this;
    const size = bit.size * Math.min(1, time / GROWN_AFTER);
    const side = flutter ? Math.cos((bit.phase + time * flutter) * 2 * Math.PI) : 1;
    sprite.position.set(bit.x, -bit.y);
    sprite.scale.set(size * side, size);
    sprite.angle = bit.turn && (bit.phase * 360 + bit.turn * time) % 360;
    sprite.alpha = Math.max(0, Math.min(1, (bit.life - time) / (bit.life * FADE)));
  }

  /** Gives every bit its picture; those that this spray doesn't need are hidden. */
  private dress(body: Container): void {
    const { spray, bits, frames } = this;
    bits.forEach((bit, i) => {
      bit.sprite ??= body.addChild(new display.pixi!.Sprite({ anchor: 0.5 }));
      const { sprite } = bit;
      sprite.visible = !!spray && i < spray.count;
      if (!spray || !sprite.visible) return;
      const { tints = ['#ffffff'] } = spray;
      sprite.texture = textureOf(frames[i % frames.length]!);
      sprite.tint = tints[i % tints.length]!;
      this.show(bit, sprite, spray);
    });
  }
}

function launch(bit: Bit, { speed, spread, size, life, spin = 240 }: Spray): void {
  const direction = (90 + between(-spread, spread)) * RADIANS;
  const pace = between(...speed);
  bit.x = 0;
  bit.y = 0;
  bit.speedX = pace * Math.cos(direction);
  bit.speedY = pace * Math.sin(direction);
  bit.size = between(...size);
  bit.life = life * between(0.7, 1);
  bit.turn = between(-spin, spin);
  bit.phase = Math.random();
}

function between(least: number, most: number): number {
  return least + Math.random() * (most - least);
}

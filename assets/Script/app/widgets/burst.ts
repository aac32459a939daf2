import { assets, Node, Particles, type Spray } from '#engine';
import type { Point } from '#engine/core/geometry';

const PAPER = ['#ff9a2e', '#58c23f', '#f0705f', '#42afe3', '#ffd24d', '#ffffff'];

const SPRAYS = {
  stars: {
    pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
    count: 14,
    life: 1.1,
    speed: [380, 820],
    spread: 180,
    gravity: 900,
    drag: 1.6,
    size: [0.5, 1.1],
  },
  confetti: {
    pictures: ['Texture/effects/strip', 'Texture/effects/dot', 'Texture/effects/strip'],
    tints: PAPER,
    count: 36,
    life: 2.2,
    speed: [500, 1500],
    spread: 70,
    gravity: 1100,
    drag: 2.2,
    size: [0.7, 1.2],
    flutter: 1.6,
  },
  leaves: {
    pictures: ['Texture/effects/leaf', 'Texture/effects/leaf-light'],
    count: 12,
    life: 1.8,
    speed: [300, 750],
    spread: 110,
    gravity: 600,
    drag: 2.4,
    size: [0.6, 1.1],
    flutter: 0.8,
  },
  water: {
    pictures: ['Texture/effects/drop'],
    count: 18,
    life: 0.8,
    speed: [350, 950],
    spread: 55,
    gravity: 2400,
    drag: 0.3,
    size: [0.4, 1],
    spin: 0,
  },
} satisfies Record<string, Spray>;

export type BurstKind = keyof typeof SPRAYS;

const spare: Particles[] = [];

/** Throws stars, paper, leaves or water into the air at a place in the parent's space, above all that it holds. */
export async function burst(parent: Node, kind: BurstKind, at: Point = { x: 0, y: 0 }): Promise<void> {
  const spray = SPRAYS[kind];
  await Promise.all(spray.pictures.map((path) => assets.load(path)));
  if (!parent.isValid) return;
  const particles = spare.pop() ?? make();
  particles.node.setParent(parent).setPosition(at.x, at.y);
  particles.play(spray);
}

function make(): Particles {
  const node = new Node('Burst');
  const particles = node.addComponent(Particles);
  node.on('sprayed', () => {
    node.removeFromParent();
    spare.push(particles);
  });
  return particles;
}

import type { Point } from '#engine/core/geometry';
import { Node } from '#engine/core/Node';
import { type Tween, tween } from '#engine/core/tween';
import '../../data/tools/CoreExtension.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';

export * from '../../data/events/eventCenter.ts';

export interface HopCallbacks {
  onStart?(node: Node): void;
  /** After each step, once the node stands in its new place. */
  onUpdate?(): void;
  onComplete?(): void;
}

declare module '#engine/core/Node' {
  interface Node {
    /** The child of that name; a new empty one, the last, when there is none. */
    getOrAddChildByName(name: string): Node;
    resetPosition(): void;
    setPositionX(x: number): void;
    setPositionY(y: number): void;
    /** A hopping movement to a point in the parent's space; nothing moves until it is started. */
    qtJumpPosition(
      target: Point,
      height: number,
      hops: number,
      duration: number,
      callbacks?: HopCallbacks,
    ): Tween<{ part: number }>;
  }
}

Node.prototype.getOrAddChildByName = function (name) {
  return this.getChildByName(name) ?? this.addChild(new Node(name));
};

Node.prototype.resetPosition = function () {
  this.setPosition(0, 0);
};

Node.prototype.setPositionX = function (x) {
  this.x = x;
};

Node.prototype.setPositionY = function (y) {
  this.y = y;
};

Node.prototype.qtJumpPosition = function (target, height, hops, duration, callbacks = {}) {
  let from = this.position;
  let part = 0;
  const move = (done: number) => {
    part = done;
    const place = done === 1 ? target : hopPlace(from, target, height, hops, done);
    this.setPosition(place.x, place.y);
    callbacks.onUpdate?.();
  };
  const way = {
    get part() {
      return part;
    },
    set part(done) {
      move(done);
    },
  };
  return tween(way, this)
    .call(() => {
      from = this.position;
      callbacks.onStart?.(this);
    })
    .to(duration, { part: 1 })
    .call(() => callbacks.onComplete?.());
};

/** Where the hopping node is when a part of the time, 0 to 1, has passed. */
function hopPlace(from: Point, target: Point, height: number, hops: number, part: number): Point {
  const hop = (part * hops) % 1;
  // Up and down again: the height of a throw.
  const rise = height * (1 - (1 - 2 * hop) ** 2);
  const drift = (target.y - from.y) * (1 - (1 - part) ** 2);
  return { x: from.x + (target.x - from.x) * part, y: from.y + rise + drift };
}

if (!('eventCenter' in globalThis)) {
  Object.defineProperty(globalThis, 'eventCenter', { value: eventCenter, enumerable: true });
  console.log('engine_inited');
}

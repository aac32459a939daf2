import type { Node, Prefab } from '#engine';

/** Pieces of one kind. Those that went out of sight are used again for others. */
export class Shelf {
  private readonly spare: Node[] = [];

  constructor(
    private readonly holder: Node,
    private readonly prefab: Prefab,
  ) {}

  take(): Node {
    const piece = this.spare.pop() ?? this.holder.addChild(this.prefab.instantiate());
    piece.active = true;
    return piece;
  }

  give(piece: Node): void {
    piece.active = false;
    this.spare.push(piece);
  }
}

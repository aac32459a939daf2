import { DragScene } from '../../frame/drag/DragScene.ts';

/** A scene in which animals, carts or gophers answer back. While they do, the question can't be skipped. */
export abstract class LandScene extends DragScene {
  override get refusesSkip(): boolean {
    return this.locked;
  }

  /** The child tries again; the wrong-question book's practice goes on. */
  protected tellWrong(): void {
    this.locked = this.isInWrongPractice();
    this.report(false);
  }
}

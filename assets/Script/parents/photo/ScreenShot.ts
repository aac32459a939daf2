import { Component, captureScreen, director, type Node, Sprite } from '#engine';

/** Copies what the screen shows. */
export class ScreenShot extends Component {
  /** The piece of the screen that `targetNode` covers becomes the picture of `copyNode`, in its size. */
  capture(targetNode: Node | null | undefined, copyNode: Node | null | undefined): void {
    if (!targetNode || !copyNode) return;
    const { x, y, width, height } = targetNode.boxInWorld;
    const [left, bottom] = [Math.max(0, Math.round(x)), Math.max(0, Math.round(y))];
    const box = {
      x: left,
      y: bottom,
      width: Math.min(width, director.width - left),
      height: Math.min(height, director.height - bottom),
    };
    const picture = captureScreen(box);
    const sprite = copyNode.getComponent(Sprite);
    if (!picture || !sprite) return;
    sprite.spriteFrame = picture;
    copyNode.setSize(box.width, box.height);
  }
}

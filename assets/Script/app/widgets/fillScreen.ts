import { director, type Node } from '#engine';

/** Stretches a background picture to the whole screen, whatever it hangs on. */
export function fillScreen(picture: Node): void {
  const { width, height } = picture;
  if (!width || !height) return;
  const { x, y } = picture.worldScale;
  picture.setScale(
    (director.width / width / x) * picture.scaleX,
    (director.height / height / y) * picture.scaleY,
  );
}

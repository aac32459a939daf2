import { build, type Element } from '#engine';
import { Fragment } from '#engine/jsx/Element';
import { assetsIn } from '#engine/jsx/Prefab';

/** A scene whose top node is the element, or whose top nodes are what the fragment holds. */
export function sceneOf(element: Element) {
  return {
    build: () => {
      const node = build(element);
      return element.type === Fragment ? [...node.children] : [node];
    },
    needs: [...assetsIn(element)],
  };
}

/*
 * Builds the tokens of one or two things and spreads them over a room. `makeToken` sets value and
 * size through `init`; `setInRows` relies on that size to break the tokens into rows with `wrap`,
 * and changes their position and scale but not their parent.
 */
import { Component, Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { standPictures } from '../../../frame/pictures/groups.ts';

const SIZE = 58;
/** Of the place that each thing takes. */
const STEP = 64;

/** One thing, or two that are moved together. */
export class TopicItem78 extends Component {
  data = 1;

  init(img: PicturePath, num: number): void {
    this.data = num;
    this.node.setSize(num * STEP, STEP);
    const places = num === 1 ? [0] : [-STEP / 2, STEP / 2];
    standPictures(this.node, img, { size: SIZE, places: places.map((x) => ({ x, y: 0 })) });
  }
}

export function makeToken(img: PicturePath, num: number): Node {
  const token = new Node(`Token${num}`);
  token.addComponent(TopicItem78).init(img, num);
  return token;
}

/** Sets tokens in rows around the middle of a room, smaller where they are many. */
export function setInRows(
  tokens: readonly Node[],
  { width, height }: { width: number; height: number },
): void {
  for (let scale = 1; ; scale *= 0.95) {
    // The room is measured in unscaled units, so smaller tokens also get longer rows. Two pairs in
    // 200 by 100 first need two rows, 128 high; after five steps, at about 0.77, both fit into
    // one.
    const rows = wrap(tokens, width / scale);
    if (rows.length * STEP * scale > height) continue;
    rows.forEach((row, i) => {
      let x = -row.reduce((sum, token) => sum + token.width, 0) / 2;
      const y = ((rows.length - 1) / 2 - i) * STEP;
      for (const token of row) {
        token.setPosition((x + token.width / 2) * scale, y * scale).scale = scale;
        x += token.width;
      }
    });
    return;
  }
}

function wrap(tokens: readonly Node[], width: number): Node[][] {
  const rows: Node[][] = [];
  let free = 0;
  for (const token of tokens) {
    // A token wider than a whole row still gets a row of its own; `free` then falls below 0.
    if (token.width > free) {
      rows.push([]);
      free = width;
    }
    rows.at(-1)!.push(token);
    free -= token.width;
  }
  return rows;
}

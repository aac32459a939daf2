import { director, frame, ImageAsset, Node, Sprite, SpriteFrame, Texture2D } from '#engine';
import { Screen } from '#engine/pixi/screen';

// Nodes are changed at random; then what the screen shows is compared with what the nodes say of themselves.

const SIZE = 400;
const FAR_OFF = 24;

/** Numbers that look random and are the same in every run. */
function dice(seed: number) {
  let state = seed;
  const next = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    between: (least: number, most: number) => least + next() * (most - least),
    below: (count: number) => Math.floor(next() * count),
    often: (part: number) => next() < part,
  };
}

type Dice = ReturnType<typeof dice>;

function whitePicture(): SpriteFrame {
  const image = document.createElement('canvas');
  image.width = image.height = 16;
  const pen = image.getContext('2d')!;
  pen.fillStyle = '#ffffff';
  pen.fillRect(0, 0, 16, 16);
  const picture = new SpriteFrame();
  picture.texture = new Texture2D();
  picture.texture.image = new ImageAsset('', image);
  return picture;
}

function makeCard(picture: SpriteFrame, random: Dice): Node {
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  sprite.spriteFrame = picture;
  sprite.color = `#${(random.below(0x1000000) | 0x404040).toString(16).padStart(6, '0')}`;
  node.setSize(random.between(20, 160), random.between(20, 160));
  return node;
}

/** One of the things that screens do to their nodes. */
function change(canvas: Node, picture: SpriteFrame, random: Dice): void {
  const nodes = [...canvas.walk()];
  const parent = nodes[random.below(nodes.length)]!;
  const node = nodes[1 + random.below(nodes.length - 1)] ?? parent.addChild(makeCard(picture, random));
  const changes = [
    () => parent.addChild(makeCard(picture, random)),
    () => parent.insertChild(makeCard(picture, random), 0),
    () => node.setPosition(random.between(-90, 90), random.between(-90, 90)),
    () => node.setScale(random.between(-1.5, 1.5), random.between(0.4, 1.5)),
    () => (node.angle = random.between(-180, 180)),
    () => node.setAnchor(random.between(0, 1), random.between(0, 1)),
    () => node.setSize(random.between(20, 160), random.between(20, 160)),
    () => {
      node.active = random.often(0.7);
      node.shown = random.often(0.7);
    },
    () => (node.opacity = random.often(0.6) ? 255 : random.between(0, 255)),
    () => (node.siblingIndex = random.below(5)),
    () => node === parent || parent.isBelow(node) || node.setParent(parent, random.often(0.5)),
    () => (node.getComponent(Sprite)!.enabled = random.often(0.7)),
    () => nodes.length > 20 && node.destroy(),
  ];
  changes[random.below(changes.length)]!();
}

/** Paints what a node says of itself, then its children in their order. */
function paint(pen: CanvasRenderingContext2D, node: Node, opacity: number): void {
  if (!node.active || !node.shown) return;
  const own = (opacity * node.opacity) / 255;
  const sprite = node.getComponent(Sprite);
  if (sprite?.enabled) {
    const { a, b, c, d, tx, ty } = node.worldMatrix;
    const { x, y, width, height } = node.box;
    pen.setTransform(a, -b, c, -d, tx, SIZE - ty);
    pen.globalAlpha = own;
    pen.fillStyle = sprite.color;
    pen.fillRect(x, y, width, height);
  }
  for (const child of node.children) paint(pen, child, own);
}

function pixelsOf(draw: (pen: CanvasRenderingContext2D) => void): Uint8ClampedArray {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SIZE;
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.fillRect(0, 0, SIZE, SIZE);
  draw(pen);
  return pen.getImageData(0, 0, SIZE, SIZE).data;
}

/** Pixels that differ clearly, without the edges, which each draws in its own way. */
function differences(drawn: Uint8ClampedArray, told: Uint8ClampedArray): number {
  const differ = (pixels: Uint8ClampedArray, at: number, others: Uint8ClampedArray, other: number) =>
    [0, 1, 2].some((part) => Math.abs(pixels[at + part]! - others[other + part]!) > FAR_OFF);
  let count = 0;
  for (let y = 2; y < SIZE - 2; y++) {
    for (let x = 2; x < SIZE - 2; x++) {
      const at = 4 * (y * SIZE + x);
      if (!differ(drawn, at, told, at)) continue;
      const around = [-8, 8, -8 * SIZE, 8 * SIZE].map((step) => at + step);
      if (!around.some((near) => differ(told, at, told, near))) count++;
    }
  }
  return count;
}

/** Changes nodes `rounds` times by a handful; gives the differing pixels of each round. */
async function compare(seed: number, rounds: number): Promise<number[]> {
  const random = dice(seed);
  const picture = whitePicture();
  const screenCanvas = document.createElement('canvas');
  const screen = await Screen.open(screenCanvas);
  director.resize(SIZE, SIZE);
  screen.resize(SIZE, SIZE, 1, 1);
  screen.show(director.world);
  const canvas = new Node('Canvas');
  director.launch('Drawing', [canvas]);
  const found: number[] = [];
  for (let round = 0; round < rounds; round++) {
    for (let i = 0; i < 12; i++) change(canvas, picture, random);
    frame.advance(1 / 60);
    screen.render();
    const drawn = pixelsOf((pen) => pen.drawImage(screenCanvas, 0, 0));
    found.push(
      differences(
        drawn,
        pixelsOf((pen) => paint(pen, canvas, 1)),
      ),
    );
  }
  return found;
}

Object.assign(window, { compare });

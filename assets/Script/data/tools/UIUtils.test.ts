/*
 * Tests fitting, scattering and hit checks on real engine nodes without a running scene. Where
 * places depend on chance, a test feeds its own draws and works out the resulting coordinates; the
 * source is reset after each test, also after a failed one.
 */
import { afterEach, expect, test } from 'vitest';
import { Layout, Node } from '#engine';
import { setRandomSource } from './random.ts';
import { UIUtils } from './UIUtils.ts';

afterEach(() => setRandomSource());

/**
 * The position is the middle of the box: a width of 100 at x 200 reaches from 150 to 250.
 */
function box(x: number, y: number, width: number, height: number): Node {
  const node = new Node();
  node.setSize(width, height).setPosition(x, y);
  return node;
}

function layoutOf(...children: Node[]): Layout {
  const layout = new Node('Layout').addComponent(Layout);
  for (const child of children) layout.node.addChild(child);
  return layout;
}

test('a layout fits its children, with or without its own origin', () => {
  const layout = layoutOf(box(200, 0, 100, 50), box(0, 900, 10, 10));
  // At y 900 this child would stretch the height far beyond 50 if it still counted.
  layout.node.children[1]!.destroy();
  // The origin at 0 widens the span of 150 to 250 to 0 to 250; the second way of fitting leaves it
  // at 100.
  expect(UIUtils.fitLayout(layout)).toEqual({ width: 250, height: 50 });
  UIUtils.fitLayout2(layout);
  expect(layout.node).toMatchObject({ width: 100, height: 50 });

  const empty = layoutOf();
  Object.assign(empty, { paddingLeft: 20, paddingRight: 20, paddingTop: 20, paddingBottom: 20 });
  expect(UIUtils.fitLayout(empty)).toEqual({ width: 40, height: 40 });
});

test('scattered children lie all over the node, and apart while there is room', () => {
  const { node } = layoutOf(box(0, 0, 30, 30), box(0, 0, 30, 30), box(0, 0, 30, 30));
  // With the anchor in the corner the node spans 0 to 600, so a draw of 0.9 means 540.
  node.setSize(600, 600).setAnchor(0);
  // The second child falls on the first, the third on both; then there is no other place left.
  const chances = [0, 0.5, 0, 0.52, 0.9, 0.5, 0, 0.5, 0.9, 0.5];
  setRandomSource(() => chances.shift() ?? 0.9);
  UIUtils.randomLayout(node);
  expect(node.children.map(({ x, y }) => [x, y])).toEqual([
    [0, 300],
    [540, 300],
    [540, 540],
  ]);
  node.addChild(box(0, 0, 30, 30));
  // Every try now hits the same point, so the tries run out and the overlap is accepted.
  setRandomSource(() => 0.5);
  UIUtils.randomLayout(node);
  expect(node.children.map(({ x, y }) => [x, y])).toEqual(Array(4).fill([300, 300]));
  // An active layout could move the scattered children back into line.
  expect(node.getComponent(Layout)!.type).toBe('none');
});

test('each child takes one of the given places, whose list ends in the new order', () => {
  // Ten places for three children: a fair shuffle leaves ten in order only about once in 3.6
  // million runs.
  const places = Array.from({ length: 10 }, (_, i) => ({ x: i, y: -i }));
  const { node } = layoutOf(box(0, 0, 1, 1), box(0, 0, 1, 1), box(0, 0, 1, 1));
  UIUtils.randomLayout2(places, node);
  expect(node.children.map((child) => child.position)).toEqual(places.slice(0, 3));
  const order = places.map((place) => place.x);
  expect(order).not.toEqual(order.toSorted((a, b) => a - b));
  // Shuffling must neither lose nor double a place.
  expect(new Set(order).size).toBe(10);
});

test('a point on the edge is inside, and nothing is inside a destroyed node', () => {
  const node = box(0, 0, 100, 100);
  expect(UIUtils.nodeContainsPos(node, { x: 50, y: 0 })).toBe(true);
  expect(UIUtils.nodeContainsPos(node, { x: 50.1, y: 0 })).toBe(false);
  node.destroy();
  // The point is the node's very centre, so only its destruction can make this false.
  expect(UIUtils.nodeContainsPos(node, { x: 0, y: 0 })).toBe(false);
});

test('the curve leads from its start by the control point to its end', () => {
  const curve = (t: number) => UIUtils.bezier2CP(t, { x: 0, y: 0 }, { x: 10, y: 20 }, { x: 20, y: 0 });
  // Half way, the control point's height of 20 counts by 2 * 0.5 * 0.5, which gives 10; the curve
  // doesn't touch the control point.
  expect([curve(0), curve(0.5), curve(1)]).toEqual([
    { x: 0, y: 0 },
    { x: 10, y: 10 },
    { x: 20, y: 0 },
  ]);
});

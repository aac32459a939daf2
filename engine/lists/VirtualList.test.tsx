/*
 * Checks a virtual list by its geometry: `show` mounts a page with a list in a window 1000 high, a
 * test sets `itemCount`, scrolls or resizes, then compares the world boxes of items and window.
 * `Page.onRender` records in `rendered` which indices the list fills. Stage and record are made
 * anew before each test. Jumps without a duration are checked at once; timed scrolls and tweens
 * need `stage.advance` first.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, handler, ListItem, Node, ref, ScrollView, tween, VirtualList } from '../index.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;
let rendered: number[];

class Row extends ListItem {}

class Page extends Component {
  /**
   * Holds for used nodes too, as the list sets the index of each `ListItem` before it runs the
   * handler.
   */
  onRender(item: Node, index: number): void {
    expect(item.getComponent(Row)!.index).toBe(index);
    rendered.push(index);
  }
}

const row = (
  <node name="Row" width={300} height={100}>
    <Row />
  </node>
);

function show(settings: { fromBottom?: boolean; horizontal?: boolean } = {}): VirtualList {
  const { horizontal = false, fromBottom = false } = settings;
  const page = stage.show(
    <node name="Page">
      <Page />
      <node name="List" width={400} height={1000}>
        <ScrollView content={ref('view/content')} horizontal={horizontal} vertical={!horizontal} />
        <VirtualList item={row} render={handler('/', Page, 'onRender')} fromBottom={fromBottom} />
        <mask name="view" width={400} height={1000}>
          <node name="content" width={300} height={100} />
        </mask>
      </node>
    </node>,
  );
  return page.getComponentInChildren(VirtualList)!;
}

/**
 * World heights grow upward, so `y` is the lower edge. Throws for an item that has no node now.
 */
const edge = (list: VirtualList, index: number) => {
  const { y, height } = list.itemAt(index)!.boxInWorld;
  return { bottom: y, top: y + height };
};

beforeEach(() => {
  stage = new Stage();
  rendered = [];
});

test('items stay below each other when the window gets its size after them', async () => {
  const list = show();
  list.itemCount = 3;
  list.scrollView.view.height = 1400;
  list.itemCount = 3;
  await stage.advance(0.1);
  const window = list.scrollView.view.boxInWorld;
  const tops = [0, 1, 2].map((index) => window.y + window.height - edge(list, index).top);
  expect(tops).toEqual([0, 100, 200]);
  // `itemCount` is not set again here, so the items keep their place only if the list follows the
  // window's size itself.
  list.scrollView.view.height = 1000;
  await stage.advance(0.1);
  const { y, height } = list.scrollView.view.boxInWorld;
  expect(y + height - edge(list, 0).top).toBe(0);
});

test('of thousands of items only those in sight exist, and their nodes are used again', async () => {
  const list = show();
  // `maxOffset` is read before there are items, to show below that it is a snapshot which later
  // growth leaves at 0.
  const { content, maxOffset } = list.scrollView;
  list.itemCount = 5000;
  expect(list.scrollView.maxOffset.y).toBe(499_000);
  expect(maxOffset.y).toBe(0);
  const window = list.scrollView.view.boxInWorld;
  expect(edge(list, 0).top).toBe(window.y + window.height);
  const most = content.children.length;
  // The window and 150 beyond it reach to 1150, which is in row 11: rows 0 to 11 take 12 nodes.
  expect(most).toBeLessThan(14);

  list.scrollToItem(2500);
  expect(edge(list, 2500).top).toBe(window.y + window.height);
  list.scrollToItem(4999, 1);
  await stage.advance(1.1);
  // The last item can't rise to the upper edge, as the scroll ends at 499000; it rests on the
  // lower one.
  expect(edge(list, 4999).bottom).toBe(window.y);
  expect(list.itemAt(2500)).toBeNull();
  expect(content.children.length).toBeLessThan(16);

  rendered = [];
  const node = list.itemAt(4999);
  list.itemCount = 5000;
  expect(new Set(rendered)).toContain(4999);
  expect(rendered.length).toBe(new Set(rendered).size);
  expect(list.itemAt(4999)).toBe(node);
  list.itemCount = 0;
  expect(content.children.some((child) => child.active)).toBe(false);
});

test('a node that is used again does not go on with what it did for its former item', async () => {
  const list = show();
  list.itemCount = 50;
  const node = list.itemAt(0)!;
  const mark = node.addChild(new Node('Mark'));
  tween(mark).by(1, { x: 100 }).repeatForever().start();
  await stage.advance(0.1);
  list.scrollToItem(40);
  // Rows 38 to 49 need 12 nodes, just as many as rows 0 to 11 gave back, so this one must be among
  // them.
  expect(node.getComponent(Row)!.index).toBeGreaterThan(30);
  mark.x = 0;
  await stage.advance(0.1);
  expect([node.active, mark.x]).toEqual([true, 0]);
});

test('a list from the bottom with heights of its own tells its window from the lower end', async () => {
  const list = show({ fromBottom: true });
  // Has to come before `itemCount`, whose setter measures: the items begin at 0, 200 and 5200.
  list.sizes = { 0: 200, 1: 5000 };
  list.itemCount = 3;
  const window = list.scrollView.view.boxInWorld;
  expect([list.viewBottom, list.viewTop]).toEqual([0, 1000]);
  expect(edge(list, 0).bottom).toBe(window.y);
  expect(edge(list, 1).bottom).toBe(window.y + 200);

  list.scrollToItem(1, 0, -700);
  // 200 + 700 puts the window's lower end at 900, which is 700 above the beginning of item 1.
  expect(edge(list, 1).bottom).toBe(window.y - 700);
  expect(list.viewBottom).toBe(900);
  // New items above leave what is in sight where it is.
  list.itemCount = 30;
  // The content grows from 5300 to 8000, so the offset from the top has to grow by 2700 as well.
  expect(list.viewBottom).toBe(900);
  list.scrollToItem(0);
  await stage.drag({ x: 384, y: 700 }, { x: 384, y: 1000 }, 0.5);
  expect(list.viewBottom).toBeLessThan(-80);
});

test('a short list starts at its own end of the window; a list may run sideways', () => {
  const list = show({ fromBottom: true });
  list.itemCount = 1;
  expect(edge(list, 0).bottom).toBe(list.scrollView.view.boxInWorld.y);
  const tabs = show({ horizontal: true });
  tabs.itemCount = 10;
  const { x } = tabs.scrollView.view.boxInWorld;
  // Sideways the prefab's width of 300 counts, not its height.
  expect(tabs.itemAt(1)!.boxInWorld.x).toBe(x + 300);
  tabs.scrollToItem(3);
  expect(tabs.itemAt(3)!.boxInWorld.x).toBe(x);
});

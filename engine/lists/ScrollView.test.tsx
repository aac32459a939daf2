import { beforeEach, expect, test } from 'vitest';
import { Button, type Node, PageView, ref, ScrollView, touches } from '../index.ts';
import { turnWheel } from '../input/wheel.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;
let heard: string[];

const NOTICES = ['scroll-began', 'scroll-ended', 'bounce-top', 'bounce-bottom', 'page-turned'];

function listen(node: Node): void {
  for (const notice of NOTICES) node.on(notice, () => heard.push(notice));
}

beforeEach(() => {
  stage = new Stage();
  heard = [];
});

/** A window of 400 × 400 over 1000 units of buttons. */
function showList(): ScrollView {
  const node = stage.show(
    <node name="List" width={400} height={400}>
      <ScrollView content={ref('view/content')} />
      <mask name="view" width={400} height={400}>
        <layout name="content" type="column" resize="container" width={400}>
          {Array.from({ length: 10 }, (_, i) => (
            <button name={`Row${i}`} width={400} height={100} />
          ))}
        </layout>
      </mask>
    </node>,
  );
  listen(node);
  for (const button of node.getComponentsInChildren(Button))
    button.node.on('click', () => heard.push(button.node.name));
  return node.getComponent(ScrollView)!;
}

const middle = { x: 384, y: 1663 / 2 };
const at = (y: number) => ({ ...middle, y: middle.y + y });

test('a list starts at its top, and a drag scrolls it instead of tapping', async () => {
  const list = showList();
  expect(list.content.boxInParent.y + 1000).toBe(200);
  expect(list.maxOffset.y).toBe(600);
  await stage.tap(at(150));
  expect(heard).toEqual(['Row0']);
  heard = [];
  await stage.drag(at(-100), at(100), 0.5);
  await stage.drag(at(-100), at(100), 0.5);
  expect(heard).not.toContain('Row3');
  await stage.advance(2);
  list.scrollToTop();
  heard = [];
  await stage.drag(at(-100), at(0), 1);
  expect(heard).toEqual(['scroll-began']);
  await stage.until(() => heard.includes('scroll-ended'), 4);
  // Slower than a flick it goes a little further than the finger, less the way that told it from a tap.
  expect(list.offset.y).toBeGreaterThan(80);
  expect(list.offset.y).toBeLessThan(200);
});

test('a flick runs on, a finger on the running list only stops it', async () => {
  const list = showList();
  await stage.drag(at(-150), at(50), 0.1);
  const left = list.offset.y;
  await stage.advance(0.1);
  expect(list.offset.y).toBeGreaterThan(left + 50);
  heard = [];
  await stage.tap(middle);
  const stopped = list.offset.y;
  await stage.advance(0.5);
  expect(list.offset.y).toBeCloseTo(stopped, 0);
  expect(heard.filter((notice) => notice.startsWith('Row'))).toEqual([]);
});

test('pulled beyond an end it tells so while it is there, and comes back', async () => {
  const list = showList();
  let pulled = 0;
  list.node.on('bounce-top', () => {
    pulled = list.offset.y;
  });
  await stage.drag(at(100), at(-150), 0.5);
  expect(pulled).toBeLessThan(-100);
  await stage.advance(0.5);
  expect(list.offset.y).toBe(0);
  expect(heard).toEqual(['scroll-began', 'bounce-top', 'scroll-ended']);
  list.elastic = false;
  await stage.drag(at(100), at(-150), 0.5);
  expect(list.offset.y).toBe(0);
});

test('timed and immediate scrolls stop at the ends; content that grows keeps its place', async () => {
  const list = showList();
  list.scrollToBottom(0.5);
  await stage.advance(0.25);
  expect(list.offset.y).toBeGreaterThan(100);
  expect(list.offset.y).toBeLessThan(600);
  await stage.advance(0.3);
  expect(list.offset.y).toBe(600);
  list.scrollTo({ y: 300 });
  expect(list.content.boxInParent.y + 1000).toBe(500);
  list.content.children[9]!.height = 500;
  await stage.advance(0.02);
  expect(list.offset.y).toBe(300);
  expect(list.content.boxInParent.y + 1400).toBe(500);
  for (const row of list.content.children.slice(2)) row.active = false;
  await stage.advance(1);
  expect(list.offset.y).toBe(0);
});

test('the mouse wheel scrolls the list under the pointer, as far as it goes', async () => {
  const list = showList();
  turnWheel(middle, 0, 100);
  turnWheel(middle, 0, 100);
  turnWheel({ x: 5, y: 5 }, 0, 100);
  await stage.advance(0.3);
  expect(list.offset.y).toBe(200);
  turnWheel(middle, 0, 5000);
  await stage.advance(0.3);
  expect(list.offset.y).toBe(600);
  turnWheel(middle, 0, -100);
  await stage.advance(0.3);
  expect(list.offset.y).toBe(500);
});

test('switched off in the middle of a drag it lets go and stays within its ends', async () => {
  const list = showList();
  touches.start(1, middle.x, middle.y);
  for (const y of [-20, -100, -200]) {
    touches.move(1, middle.x, middle.y + y);
    await stage.advance(0.02);
  }
  expect(list.offset.y).toBeLessThan(0);
  list.enabled = false;
  expect(list.offset.y).toBe(0);
  list.enabled = true;
  touches.move(1, middle.x, middle.y + 100);
  await stage.advance(0.1);
  expect(list.offset.y).toBe(0);
  touches.end(1, middle.x, middle.y);
  await stage.drag(at(-100), at(100), 0.5);
  expect(list.offset.y).toBeGreaterThan(100);
});

test('pages turn one at a time, by a swipe or by code, and scroll their own lists', async () => {
  const node = stage.show(
    <node name="Book" width={400} height={400}>
      <PageView content={ref('view/content')} />
      <mask name="view" width={400} height={400}>
        <node name="content" />
      </mask>
    </node>,
  );
  const book = node.getComponent(PageView)!;
  const list = showList();
  listen(node);
  book.addPage(list.node);
  for (let i = 0; i < 2; i++) book.addPage(stage.show(<node width={400} height={400} />));
  expect(book.maxOffset.x).toBe(800);

  await stage.drag(at(-100), { x: 384 + 20, y: middle.y + 50 }, 0.3);
  expect([book.offset.x, list.offset.y > 100]).toEqual([0, true]);
  await stage.advance(2);
  heard = [];
  await stage.drag(middle, { x: 384 - 100, y: middle.y + 20 }, 0.1);
  expect(book.currentPage).toBe(1);
  expect(heard).toEqual(['scroll-began']);
  await stage.advance(0.5);
  expect(heard).toEqual(['scroll-began', 'scroll-ended', 'page-turned']);
  expect(book.offset.x).toBe(400);
  // Too little, too slowly.
  await stage.drag(middle, { x: 384 - 100, y: middle.y }, 1);
  await stage.advance(0.5);
  expect(book.offset.x).toBe(400);
  heard = [];
  book.scrollToPage(7, 0);
  expect([book.currentPage, book.offset.x]).toEqual([2, 800]);
  book.removeAllPages();
  await stage.advance(0.1);
  expect([book.pages.length, book.currentPage, book.offset.x, heard]).toEqual([0, 0, 0, []]);
});

import { beforeEach, expect, test } from 'vitest';
import { build, Layout, type Node } from '../index.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
});

const cells = (count: number) =>
  Array.from({ length: count }, (_, i) => <node name={`${i}`} width={20} height={10} />);

const places = (node: Node) => node.children.map(({ x, y }) => [x, y]);

test.each([
  [
    'row',
    { type: 'row', spacingX: 5, paddingLeft: 10 },
    100,
    40,
    [
      [-30, 0],
      [-5, 0],
      [20, 0],
    ],
  ],
  [
    'row from the right',
    { type: 'row', rightToLeft: true },
    100,
    40,
    [
      [40, 0],
      [20, 0],
      [0, 0],
    ],
  ],
  [
    'column',
    { type: 'column', spacingY: 5, paddingTop: 5 },
    100,
    100,
    [
      [0, 40],
      [0, 25],
      [0, 10],
    ],
  ],
  [
    'column from the bottom',
    { type: 'column', bottomToTop: true },
    100,
    40,
    [
      [0, -15],
      [0, -5],
      [0, 5],
    ],
  ],
  [
    'grid by rows',
    { type: 'grid', spacingY: 10 },
    40,
    40,
    [
      [-10, 15],
      [10, 15],
      [-10, -5],
    ],
  ],
  [
    'grid by columns',
    { type: 'grid', byColumns: true, perLine: 2 },
    40,
    20,
    [
      [-10, 5],
      [-10, -5],
      [10, 5],
    ],
  ],
] as const)('%s', (_, settings, width, height, expected) => {
  const node = stage.show(
    <layout width={width} height={height} {...settings}>
      {cells(3)}
    </layout>,
  );
  expect(places(node)).toEqual(expected);
});

test('the container takes the size of what it holds, and so does the one around it', async () => {
  const outer = stage.show(
    <layout type="column" resize="container" spacingY={10} width={200}>
      <layout name="Row" type="row" resize="container" height={30} paddingLeft={5} paddingRight={5}>
        {cells(3)}
      </layout>
      <layout name="Grid" type="grid" resize="container" perLine={2} spacingX={4}>
        {cells(3)}
      </layout>
    </layout>,
  );
  const [row, grid] = outer.children as [Node, Node];
  expect([row.width, row.height, grid.width, grid.height]).toEqual([70, 30, 44, 20]);
  expect([outer.width, outer.height]).toEqual([200, 60]);
  expect(grid.y).toBe(-20);

  row.children[1]!.active = false;
  grid.addChild(build(<node width={20} height={40} />));
  expect(row.width).toBe(70);
  await stage.advance(0.02);
  expect(row.width).toBe(50);
  expect(outer.height).toBe(30 + 10 + 50);
});

test('equal parts for the children; a layout that is off leaves them where they are', async () => {
  const node = stage.show(
    <layout type="row" resize="children" width={110} height={20} spacingX={10}>
      {cells(2)}
    </layout>,
  );
  expect(node.children.map((child) => child.width)).toEqual([50, 50]);
  const layout = node.getComponent(Layout)!;
  layout.spacingX = 30;
  layout.updateLayout();
  expect(node.children.map((child) => child.width)).toEqual([40, 40]);
  layout.enabled = false;
  node.children[0]!.x = 7;
  layout.spacingX = 0;
  layout.updateLayout();
  await stage.advance(0.1);
  expect(node.children[0]!.x).toBe(7);
  layout.enabled = true;
  await stage.advance(0.02);
  expect(node.children[0]!.x).toBe(-27.5);
});

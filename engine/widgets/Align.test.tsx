import { expect, test } from 'vitest';
import { Align, director, type Node, tween } from '../index.ts';
import { Stage } from '../testing/stage.ts';

const box = ({ x, y, width, height }: Node) => ({ x, y, width, height });

test('margins place or stretch the node, and hold when the screen changes', async () => {
  const stage = new Stage({ width: 768, height: 1600 });
  const page = stage.show(
    <node name="Page">
      <Align left={0} right={0} top={0} bottom={100} />
      <node name="Bar" width={100} height={50} scale={0.5}>
        <Align right={10} top={-20} />
      </node>
      <node name="Half" width={100} height={50}>
        <Align relative centerX={0.25} bottom={0.5} />
      </node>
      <node name="Hidden" width={100} height={50} scale={0}>
        <Align bottom={0} />
      </node>
      <node name="Mirrored" width={100} height={50} anchorX={0} scaleX={-1}>
        <Align left={0} />
      </node>
    </node>,
  );
  expect(box(page)).toEqual({ x: 0, y: 50, width: 768, height: 1500 });
  expect(box(stage.find('Bar'))).toEqual({ x: 384 - 10 - 25, y: 750 + 20 - 12.5, width: 100, height: 50 });
  expect(box(stage.find('Half'))).toMatchObject({ x: 192, y: 25 });
  expect(stage.find('Hidden').y).toBe(-750 + 25);
  expect(stage.find('Mirrored').x).toBe(-384 + 100);

  director.resize(768, 1000);
  await stage.advance(0.02);
  expect(page.height).toBe(900);
  expect(stage.find('Bar').y).toBe(450 + 20 - 12.5);
});

test('an edge can be changed for another one, tweened, and applied at once', async () => {
  const stage = new Stage();
  const node = stage.show(
    <node width={100} height={100}>
      <Align top={-100} />
    </node>,
  );
  const align = node.getComponent(Align)!;
  const top = 1663 / 2;
  expect(node.y).toBe(top + 50);
  tween(align).to(0.1, { top: 0 }).start();
  await stage.advance(0.2);
  expect(node.y).toBe(top - 50);
  align.top = null;
  align.bottom = 5;
  align.updateAlignment();
  expect(box(node)).toMatchObject({ y: -top + 55, height: 100 });
  node.y = 0;
  await stage.advance(0.1);
  expect(node.y).toBe(0);
});

test('another target is met through all scales between', () => {
  const stage = new Stage({ width: 768, height: 1600 });
  stage.show(
    <node x={30} y={-40} scale={0.5}>
      <node name="View" width={10} height={10}>
        <Align />
      </node>
    </node>,
  );
  const view = stage.find('View');
  const align = view.getComponent(Align)!;
  align.target = stage.canvas;
  align.left = align.right = align.top = align.bottom = 0;
  align.updateAlignment();
  expect(view.boxInWorld).toEqual({ x: 0, y: 0, width: 768, height: 1600 });
});

test('pictures that end at the screen go on behind a notch, and nothing else moves there', async () => {
  const stage = new Stage();
  const page = stage.show(
    <node name="Page">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite name="Ground">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <node name="List">
        <Align left={0} right={0} top={150} bottom={0} />
        <mask name="Window">
          <Align left={0} right={0} top={0} bottom={0} />
        </mask>
      </node>
      <sprite name="Sky" width={0}>
        <Align top={0} centerX={0} />
      </sprite>
      <sprite name="Flower" width={80} height={80}>
        <Align bottom={0} />
      </sprite>
    </node>,
  );
  director.resize(768, 1500, { top: 80, bottom: 40 });
  await stage.advance(0.02);
  expect(page.height).toBe(1500);
  expect(stage.find('Ground').overhang).toEqual({ top: 80, bottom: 40 });
  expect(stage.find('Window').overhang).toEqual({ top: 0, bottom: 40 });
  stage.find('Sky').setSize(768, 300);
  expect(stage.find('Sky').overhang).toEqual({ top: 80, bottom: 0 });
  expect(stage.find('Flower').overhang).toEqual({ top: 0, bottom: 0 });
});

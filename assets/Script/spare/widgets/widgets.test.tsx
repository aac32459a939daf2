import { beforeEach, expect, test, vi } from 'vitest';
import { Align, Button, Handler, Label, Node, ref } from '#engine';
import { ScrollView } from '#engine/lists/ScrollView';
import { Stage } from '#engine/testing/stage';
import { PadFitNodes } from '../../app/widgets/PadFitNodes.ts';
import { CommonBg } from './CommonBg.ts';
import { NodeFollow } from './NodeFollow.ts';
import { PadFitNodesOnlyY } from './PadFitNodesOnlyY.ts';
import { SaftBtn } from './SaftBtn.ts';
import { TouchNode } from './TouchNode.ts';

let stage: Stage;
const tablet = { width: 768, height: 1024 };

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  stage = new Stage();
});

test('on a tablet each node is made smaller once, whoever lists it', async () => {
  stage = new Stage(tablet);
  const node = stage.show(
    <node>
      <PadFitNodes fitSelf padFitNode={[ref('A'), null, ref('A')]} />
      <PadFitNodesOnlyY padFitNode={[ref('A'), ref('B')]} fitScale={0.5} />
      <node name="A" />
      <node name="B" />
    </node>,
  );
  await stage.advance(0.1);
  const scales = [node, ...node.children].map(({ scaleX, scaleY }) => [scaleX, scaleY]);
  expect(scales).toEqual([
    [0.65, 0.65],
    [0.65, 0.65],
    [1, 0.5],
  ]);
});

test('a follower goes where its target is, and hides with it', async () => {
  const target = stage.show(<node x={50} y={-20} />);
  const follower = stage.show(<node scale={2} />).addChild(new Node());
  follower.addComponent(NodeFollow).target_node = target;
  await stage.advance(0.1);
  expect(follower.worldPosition).toEqual(target.worldPosition);
  target.destroy();
  await stage.advance(0.1);
  expect(follower.active).toBe(false);
});

test.each([
  { size: { width: 768, height: 1663 }, margins: [10, 20] },
  { size: { width: 768, height: 1365 }, margins: [-200, -400] },
  { size: tablet, margins: [-200, -400] },
])('the background makes room on a screen of $size.height', ({ size, margins }) => {
  stage = new Stage(size);
  const node = stage.show(
    <node width={768} height={size.height}>
      <CommonBg />
      <node name="Top">
        <Align top={10} />
      </node>
      <node name="Bottom">
        <Align bottom={20} />
      </node>
    </node>,
  );
  const [top, bottom] = node.children;
  expect([size.height / 2 - top!.y, bottom!.y + size.height / 2]).toEqual(margins);
});

class Counter extends Label {
  taps = 0;
  count(): void {
    this.taps++;
  }
}

test('a guarded button hears one tap, and the next only after its time', async () => {
  const node = stage.show(
    <button width={90} height={90} name="Btn">
      <SaftBtn />
      <node name="Count">
        <Counter />
      </node>
    </button>,
  );
  const counter = node.getChildByName('Count')!.getComponent(Counter)!;
  node.getComponent(Button)!.handlers = [new Handler(counter, 'count')];
  await stage.tap('Btn');
  await stage.advance(0.2);
  await stage.tap('Btn');
  expect(counter.taps).toBe(1);
  await stage.advance(0.4);
  await stage.tap('Btn');
  expect(counter.taps).toBe(2);
});

test('only a drag that goes up or down first keeps the scroll view still', async () => {
  const node = stage.show(
    <node width={400} height={400}>
      <ScrollView content={ref('Content')} horizontal vertical={false} elastic={false} />
      <node name="Content" width={300} height={300}>
        <node name="Cell" width={300} height={300}>
          <TouchNode Hor_scrollView={ref('/', ScrollView)} />
        </node>
      </node>
    </node>,
  );
  const scrollView = node.getComponent(ScrollView)!;
  const states: boolean[] = [];
  node.on('touch-move', () => states.push(scrollView.enabled));
  const { x, y } = node.worldPosition;
  await stage.advance(0.1);
  await stage.drag({ x, y }, { x: x + 10, y: y + 100 });
  expect(states).toContain(false);
  expect(scrollView.enabled).toBe(true);
  states.length = 0;
  await stage.drag({ x: x - 100, y }, { x: x + 100, y: y + 30 });
  expect(states).not.toContain(false);
});

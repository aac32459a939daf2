import { beforeEach, expect, test, vi } from 'vitest';
import { assets, Button, Node, Prefab, ref, Sprite, touches } from '#engine';
import { Stage } from '#engine/testing/stage';
import FlyCoin from '../../../resources/Prefabs/FlyCoin.tsx';
import { AudioController } from '../sound/AudioController.ts';
import { burst } from './burst.ts';
import { type CoinFlight, collectionAni } from './CoinCollect.ts';
import { CustomIndicator } from './CustomIndicator.ts';
import { Fluxay } from './Fluxay.ts';
import { GestureDetector, GestureType } from './GestureDetector.ts';
import { TabView } from './TabView.ts';

let stage: Stage;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  stage = new Stage();
});

test('bursts share what flies, and let it go when it has fallen or its parent is gone', async () => {
  const [parent, other] = [stage.show(new Node()), stage.show(new Node())];
  const star = assets.spriteFrame('Texture/effects/star-gold')!;
  await burst(parent, 'stars', { x: 5, y: 6 });
  await burst(other, 'stars');
  const [node] = parent.children;
  expect([node!.position, star.refCount]).toEqual([{ x: 5, y: 6 }, 2]);
  other.destroy();
  await stage.advance(1.2);
  expect([parent.children.length, star.refCount]).toEqual([0, 0]);
  await burst(parent, 'water');
  expect(parent.children).toEqual([node]);
});

test('an animal tells a tap from a stroke, and a stroke that is taken away ends silently', async () => {
  const animal = stage.show(<node width={200} height={200} />);
  const detector = animal.addComponent(GestureDetector);
  const gestures: string[] = [];
  for (const type of Object.values(GestureType)) animal.on(type, () => gestures.push(type));
  await stage.advance(0.1);
  await stage.tap(animal);
  await stage.drag({ x: 400, y: 850 }, animal, 0.3);
  expect([gestures.splice(0), detector.pressed]).toEqual([['Tap', 'LongPressStart', 'LongPressEnd'], false]);
  touches.start(1, 384, 832);
  await stage.advance(0.2);
  expect(detector.pressed).toBe(true);
  touches.cancelAll();
  expect([gestures, detector.pressed]).toEqual([['LongPressStart'], false]);
});

test('a reward of nothing is delivered at once', async () => {
  const complete = vi.fn();
  const startNode = stage.show(new Node());
  const prefab = new Prefab('Prefabs/FlyCoin', FlyCoin);
  expect(await collectionAni({ startNode, endNode: startNode, count: 0, prefab, complete })).toBe(0);
  expect(complete).toHaveBeenCalledOnce();
});

test.each([
  { count: 1, amounts: [1] },
  { count: 31, amounts: [...Array(15).fill(2), 1] },
  { count: 100, amounts: Array(25).fill(4) },
])('$count coins arrive one after another and add up', async ({ count, amounts }) => {
  const calls: unknown[] = [];
  const flight: CoinFlight = {
    startNode: stage.show(new Node('Start')),
    endNode: stage.show(<node name="End" x={200} y={300} />),
    count,
    prefab: new Prefab('Prefabs/FlyCoin', FlyCoin),
    startCallback: () => calls.push('start'),
    perComplete: (amount) => calls.push(amount),
    complete: () => calls.push('complete'),
  };
  const last = collectionAni(flight);
  await stage.advance(0.85);
  expect(calls).toEqual([]);
  await stage.until(() => calls.includes('complete'));
  expect(calls).toEqual(['start', ...amounts, 'complete']);
  expect(await last).toBe(amounts.at(-1));
  expect(flight.startNode.children).toHaveLength(0);
});

test('tabs switch picture and content, ask before, and tell', async () => {
  const click = vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  const node = stage.show(
    <node>
      <TabView
        tabButtons={[ref('First', Button), ref('Second', Button)]}
        spriteTabImages={[ref('First/Icon', Sprite), ref('Second/Icon', Sprite)]}
        tabContents={[ref('Page1'), null]}
        spriteFrameSelected={['Texture/ui/star', 'Texture/ui/star']}
        spriteFrameUnselected={['Texture/ui/star-off', null]}
      />
      <button name="First" y={-200} width={90} height={90}>
        <sprite name="Icon" picture="Texture/ui/star" />
      </button>
      <button name="Second" y={200} width={90} height={90}>
        <sprite name="Icon" picture="Texture/ui/coin" />
      </button>
      <node name="Page1" />
    </node>,
  );
  const tabs = node.getComponent(TabView)!;
  const switched: number[] = [];
  node.on('switch', (index: number) => switched.push(index));
  await stage.tap('Second');
  expect(tabs.spriteTabImages.map((sprite) => sprite?.picture)).toEqual([
    'Texture/ui/star-off',
    'Texture/ui/coin',
  ]);
  expect(node.getChildByName('Page1')!.active).toBe(false);
  await stage.tap('Second');
  tabs.excuteBeforeSwitch = () => false;
  await stage.tap('First');
  expect(switched).toEqual([1]);
  expect(tabs.currentIndex).toBe(1);
  expect(click).toHaveBeenCalledTimes(3);
});

test('the owner sets the number of dots and the chosen one', async () => {
  const indicator = stage.show(new Node()).addComponent(CustomIndicator);
  const alphas = () => indicator.dots.map((dot) => dot.opacity);
  indicator.refresh(5, 1);
  indicator.refresh(3, 0);
  expect(alphas()).toEqual([255, 127, 127]);
  indicator.refresh(4, 4);
  indicator.changedState(-1);
  expect(alphas()).toEqual([255, 127, 127, 255]);
});

test('the light runs from one side of the picture to the other and starts again', async () => {
  const node = stage.show(
    <node width={300} height={100}>
      <Fluxay content={ref('Content', Sprite)} light={ref('Light', Sprite)} fluxayTime={1} intervalTime={1} />
      <sprite name="Content" />
      <sprite name="Light" width={100} height={100} />
    </node>,
  );
  const light = node.getChildByName('Light')!;
  await stage.advance(0.02);
  expect(light.x).toBeLessThan(-180);
  await stage.advance(0.95);
  expect(light.x).toBeGreaterThan(180);
  await stage.advance(0.5);
  expect(light.x).toBe(-200);
  await stage.advance(1);
  expect(light.x).toBeGreaterThan(-200);
});

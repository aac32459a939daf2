import { describe, expect, test, vi } from 'vitest';
import {
  assets,
  build,
  Component,
  director,
  frame,
  Node,
  Prefab,
  ref,
  setPace,
  standStill,
  stopTweens,
  tween,
} from '../index.ts';
import { Stage } from '../testing/stage.ts';

let log: string[] = [];

class Spy extends Component {
  label = '';
  other: Spy | null = null;
  protected override onLoad(): void {
    log.push(`load ${this.label}`);
  }
  protected override onEnable(): void {
    log.push(`enable ${this.label}`);
  }
  protected override start(): void {
    log.push(`start ${this.label}`);
  }
  protected override update(): void {
    log.push(`update ${this.label}`);
  }
  protected override onDisable(): void {
    log.push(`disable ${this.label}`);
  }
  protected override onDestroy(): void {
    log.push(`destroy ${this.label}`);
  }
}

const family = (
  <node name="Parent">
    <Spy label="parent" other={ref('Child', Spy)} />
    <node name="Child">
      <Spy label="child" />
    </node>
    <node name="Hidden" active={false}>
      <Spy label="hidden" />
    </node>
  </node>
);

function taken(): string[] {
  const done = log;
  log = [];
  return done;
}

describe('life of a node', () => {
  test('loads parents first and at once, starts before the first update, hides, returns and goes', async () => {
    const stage = new Stage();
    taken();
    const parent = stage.show(family);
    expect(taken()).toEqual(['load parent', 'load child', 'enable parent', 'enable child']);
    expect(parent.getComponent(Spy)!.other).toBe(parent.getChildByName('Child')!.getComponent('Spy'));
    await stage.advance(0);
    expect(taken()).toEqual(['start parent', 'start child', 'update parent', 'update child']);
    parent.active = false;
    await stage.advance(0);
    parent.active = true;
    expect(taken()).toEqual(['disable parent', 'disable child', 'enable parent', 'enable child']);
    parent.destroy();
    expect(parent.isValid).toBe(false);
    expect(taken()).toEqual([]);
    await stage.advance(0);
    expect(parent.parent).toBeNull();
    expect(taken().slice(-4)).toEqual(['disable parent', 'disable child', 'destroy child', 'destroy parent']);
  });

  test('every onLoad of a scene comes before any start', async () => {
    new Stage();
    taken();
    director.launch('Two', [build(family), build(family)]);
    expect(taken().filter((line) => line.startsWith('start'))).toEqual([]);
  });

  test('a component that fails in every hook stops no other, and each failure is told once', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const fail = () => {
      throw new Error('broken');
    };
    class Broken extends Component {
      protected override onLoad = fail;
      protected override onEnable = fail;
      protected override start = fail;
      protected override update = fail;
      protected override lateUpdate = fail;
      protected override onDisable = fail;
      protected override onDestroy = fail;
    }
    const stage = new Stage();
    taken();
    const node = stage.show(
      <node>
        <Broken />
        <Spy label="sound" />
      </node>,
    );
    node.on('moved', fail);
    node.on('moved', async () => fail());
    tween(node).to(1, { x: 1 }, fail).start();
    tween(node).to(0.03, { y: 1 }).start();
    await stage.advance(0.05);
    expect(node.y).toBe(1);
    node.emit('moved');
    node.destroy();
    await stage.advance(0);
    expect(new Set(taken())).toEqual(
      new Set([
        'load sound',
        'enable sound',
        'start sound',
        'update sound',
        'disable sound',
        'destroy sound',
      ]),
    );
    expect(error).toHaveBeenCalledTimes(10);
    error.mockRestore();
  });

  test('a node taken off the stage rests, is not kept in memory by the frame, and goes on when it is back', async () => {
    const stage = new Stage();
    const node = stage.show(
      <node>
        <Spy label="guest" />
      </node>,
    );
    await stage.advance(0);
    node.removeFromParent();
    await stage.advance(0);
    expect(
      JSON.stringify(Object.values(frame), (key, value) => (key === 'node' ? undefined : value)),
    ).not.toContain('guest');
    taken();
    stage.show(node);
    await stage.advance(0.03);
    expect(taken()).toEqual(['enable guest', 'update guest', 'update guest']);
  });

  test('a hook may change the tree under it', () => {
    class Parent extends Component {
      protected override onLoad(): void {
        this.node.getChildByName('Child')!.active = false;
        this.node.addChild(
          build(
            <node name="New">
              <Spy label="new" />
            </node>,
          ),
        );
      }
    }
    const stage = new Stage();
    taken();
    stage.show(
      <node>
        <Parent />
        <node name="Child">
          <Spy label="child" />
        </node>
      </node>,
    );
    expect(taken()).toEqual(['load new', 'enable new']);
  });

  test('a node that switches itself on again while it goes off stays whole', () => {
    class Stubborn extends Component {
      protected override onDisable(): void {
        this.node.active = true;
      }
    }
    const stage = new Stage();
    const node = stage.show(
      <node>
        <Stubborn />
        <Spy label="second" />
        <node name="Child" />
      </node>,
    );
    node.active = false;
    expect(node.getComponent(Spy)!.enabledInHierarchy).toBe(true);
    expect(node.getChildByName('Child')!.activeInHierarchy).toBe(true);
  });

  test('kept nodes go on running in the next scene', async () => {
    const stage = new Stage();
    const kept = stage.show(
      <node name="Kept">
        <Spy label="kept" />
      </node>,
    );
    const left = stage.show(
      <node name="Left">
        <Spy label="left" />
      </node>,
    );
    await stage.advance(0);
    director.keep(kept);
    taken();
    director.launch('Next', [new Node('Canvas')]);
    expect(taken()).toEqual(['disable left', 'destroy left']);
    expect([kept.isValid, left.isValid, kept.activeInHierarchy]).toEqual([true, false, true]);
  });

  test('a scene that fails leaves the present one', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { canvas } = new Stage();
    const build = () => {
      throw new Error('broken');
    };
    director.defineScene('Broken', async () => ({ build, needs: [] }));
    director.defineScene('Lost', () => Promise.reject(new Error('offline')));
    for (const name of ['Broken', 'Lost', 'Unknown']) expect(await director.loadScene(name)).toBe(false);
    expect([canvas.activeInHierarchy, error.mock.calls.length]).toEqual([true, 3]);
    error.mockRestore();
  });

  test('what a scene names, also in cells that it makes later, stays loaded while it runs', async () => {
    const picture = 'Texture/intro/veil';
    const isLoaded = () => assets.get(picture) !== null;
    const cell = new Prefab('Cell', <sprite picture={picture} />);
    director.defineScene('List', async () => ({ build: () => [new Node('Canvas')], needs: [picture] }));
    new Stage().show(cell.instantiate());
    expect(await director.loadScene('List')).toBe(true);
    expect(isLoaded()).toBe(true);
    cell.addRef();
    director.launch('Next', [new Node('Canvas')]);
    expect(isLoaded()).toBe(true);
    cell.decRef();
    assets.releaseUnused();
    expect(isLoaded()).toBe(false);
  });

  test('a node that moves itself while its scene loads runs where it went', async () => {
    class Keeper extends Spy {
      protected override onLoad(): void {
        director.keep(this.node);
      }
    }
    const stage = new Stage();
    const keeper = build(
      <node name="Keeper">
        <Keeper label="keeper" />
      </node>,
    );
    taken();
    director.launch('Next', [new Node('Canvas'), keeper]);
    await stage.advance(0);
    expect(taken()).toEqual(['enable keeper', 'start keeper', 'update keeper']);
  });
});

test('out of sight the game stands still until each reason is gone', async () => {
  const stage = new Stage();
  const notices: string[] = [];
  for (const notice of ['hide', 'show']) director.events.on(notice, () => notices.push(notice));
  const begin = frame.time;
  director.hide('page');
  director.hide('film');
  await stage.advance(1);
  director.show('page');
  await stage.advance(1);
  expect([frame.time, notices]).toEqual([begin, ['hide']]);
  director.show('film');
  director.show('film');
  await stage.advance(1);
  expect([frame.time, notices]).toEqual([expect.closeTo(begin + 1), ['hide', 'show']]);
});

describe('time', () => {
  test('schedules run in the order in which they fall due, stand still with their node and die with it', async () => {
    const stage = new Stage();
    const node = stage.show(
      <node>
        <Spy label="timer" />
      </node>,
    );
    const spy = node.getComponent(Spy)!;
    const calls: string[] = [];
    spy.scheduleOnce(() => calls.push('late'), 0.099);
    spy.scheduleOnce(() => calls.push('early'), 0.09);
    spy.scheduleOnce(() => calls.push('next'));
    await stage.advance(0);
    expect(calls).toEqual(['next']);
    node.active = false;
    await stage.advance(1);
    expect(calls).toEqual(['next']);
    node.active = true;
    await stage.advance(0.1);
    expect(calls).toEqual(['next', 'early', 'late']);
    let ticks = 0;
    spy.schedule(() => ticks++, 0.1, 2);
    await stage.advance(1);
    expect(ticks).toBe(3);
    spy.scheduleOnce(() => calls.push('never'), 0.1);
    node.destroy();
    await stage.advance(1);
    expect(calls).not.toContain('never');
  });

  test('tweens chain, repeat, run side by side and end exactly', async () => {
    const stage = new Stage();
    const node = stage.show(<node />);
    const ended = vi.fn();
    tween(node)
      .to(0.5, { x: 100, position: { y: 50 } }, 'backOut')
      .by(0.5, { x: 10 })
      .call(ended)
      .start();
    await stage.advance(0.98);
    expect(ended).not.toHaveBeenCalled();
    await stage.advance(0.04);
    expect([node.x, node.y]).toEqual([110, 50]);
    expect(ended).toHaveBeenCalledOnce();

    node.setPosition(0, 0);
    const end = tween(node)
      .parallel(tween(node).by(0.2, { x: 10 }), tween(node).by(0.4, { y: 10 }))
      .repeat(2)
      .play();
    await stage.advance(0.85);
    expect(await end).toBe(true);
    expect([node.x, node.y]).toEqual([20, 20]);

    const heights: number[] = [];
    const count = vi.fn();
    tween(node)
      .run(0.1, (part) => heights.push(part), 'quadIn')
      .call(() => stopTweens(node))
      .call(count)
      .start();
    await stage.advance(0.2);
    expect(heights.at(-1)).toBe(1);
    expect(count).not.toHaveBeenCalled();

    const again = tween(node).by(0.1, { x: 1 });
    node.x = 0;
    again.call(() => again.start()).start();
    await stage.advance(0.55);
    expect(node.x).toBeGreaterThan(4);
    again.stop();

    const stopped = tween(node).to(1, { opacity: 0 }).play();
    stopTweens(node);
    expect(await stopped).toBe(false);
  });

  test.each([60, 11])('at %i frames a second chained tweens are where the clock says', (rate) => {
    new Stage();
    const target = { x: 0, turn: 0 };
    const step = () => tween(target).by(0.1, { x: 1 });
    tween(target)
      .parallel(step(), tween(target).by(0.05, { turn: 1 }).delay(0.02))
      .repeat(3)
      .call(() => {})
      .chain(step().chain(step()))
      .by(1, { x: 10 })
      .start();
    for (let i = 0; i < rate; i++) frame.advance(1 / rate);
    expect([target.x, target.turn]).toEqual([expect.closeTo(10), expect.closeTo(3)]);
  });
});

describe('space', () => {
  test('keeps its place in the world when moved to another parent', () => {
    const stage = new Stage();
    const a = stage.show(<node x={100} y={50} scale={2} angle={90} />);
    const b = stage.show(<node x={-30} scaleX={0.5} scaleY={4} />);
    const child = a.addChild(build(<node x={10} y={20} width={40} height={20} />));
    const before = child.worldPosition;
    expect(before.x).toBeCloseTo(384 + 100 - 40);
    expect(before.y).toBeCloseTo(831.5 + 50 + 20);
    child.setParent(b, true);
    expect(child.worldPosition.x).toBeCloseTo(before.x);
    expect(child.worldPosition.y).toBeCloseTo(before.y);
    expect(child.containsWorldPoint(before.x + 15, before.y + 35)).toBe(true);
    expect(child.containsWorldPoint(before.x + 35, before.y + 15)).toBe(false);
  });

  test('keeps its look below mirrored parents, and grows from nothing to a size in the world', () => {
    const stage = new Stage();
    const mirrored = stage.show(<node scaleX={-2} scaleY={2} angle={20} />);
    const child = mirrored.addChild(build(<node x={5} angle={30} width={10} height={30} />));
    const tip = child.toWorld(5, 15);
    child.setParent(stage.canvas, true);
    expect(child.toWorld(5, 15).x).toBeCloseTo(tip.x);
    expect(child.toWorld(5, 15).y).toBeCloseTo(tip.y);
    child.setParent(mirrored, true);
    expect(child.toWorld(5, 15).x).toBeCloseTo(tip.x);
    child.scale = 0;
    child.worldScale = { x: 1, y: 1 };
    expect([child.scaleX, child.scaleY]).toEqual([-0.5, 0.5]);
  });
});

test('time passes faster for a node with a pace of its own, and not at all while it stands still', async () => {
  const stage = new Stage();
  const outer = stage.show(<node />);
  const spy = outer.addChild(build(<node />)).addComponent(Spy);
  const due = vi.fn();
  setPace(outer, 2);
  void tween(spy.node).to(1, { x: 100 }).start();
  spy.scheduleOnce(due, 1);
  await stage.advance(0.25);
  standStill(stage.canvas, true);
  await stage.advance(1);
  expect([spy.node.x, due.mock.calls.length]).toEqual([expect.closeTo(50), 0]);
  standStill(stage.canvas, false);
  await stage.advance(0.25);
  expect([spy.node.x, due.mock.calls.length]).toEqual([expect.closeTo(100), 1]);
  setPace(outer, 1);
  void tween(spy.node).to(1, { x: 0 }).start();
  await stage.advance(0.5);
  expect(spy.node.x).toBeCloseTo(50);
});

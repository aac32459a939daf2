import { afterEach, beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest';
import { assets, defineFigures, Figure, FigureData, Node, playOnce, Socket } from '../index.ts';
import { Stage } from '../testing/stage.ts';
import { figure, keys, loop, once, sway } from './art.ts';

const bird = new FigureData(
  'Figures/bird',
  figure({
    parts: { root: { x: 10 }, wing: { in: 'root', y: 20 } },
    animations: {
      fly: loop(1, { wing: sway(30) }, { flap: [0.25, 0.75] }),
      land: once(
        0.5,
        {
          root: keys({
            y: [
              [0, 0],
              [0.5, -100, 'linear'],
            ],
          }),
        },
        { touch: 0.5 },
      ),
      sing: once(0.5, {}, { note: 0 }),
    },
    skins: { red: { wing: { tint: '#ff0000' } } },
  }),
);

let stage: Stage;
let player: Figure;
let log: string[];
let errors: MockInstance<typeof console.error>;

beforeEach(() => {
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  stage = new Stage();
  player = stage.show(<figure data={bird} />).getComponent(Figure)!;
  log = [];
  player.onStart = ({ name }) => log.push(`start ${name}`);
  player.onComplete = ({ name }) => log.push(`complete ${name}`);
  player.onEvent = (event, { name }) => log.push(`${event} of ${name}`);
});
afterEach(() => errors.mockRestore());

describe('notices', () => {
  test('come in their order, once a pass, and a queued animation waits for the end of the pass', async () => {
    player.play('sing');
    player.queue('fly');
    await stage.advance(1.6);
    player.queue('land');
    await stage.advance(2);
    expect(log).toEqual([
      ...['start sing', 'note of sing', 'complete sing'],
      ...[
        'start fly',
        'flap of fly',
        'flap of fly',
        'complete fly',
        'flap of fly',
        'flap of fly',
        'complete fly',
      ],
      ...['start land', 'touch of land', 'complete land'],
    ]);
    expect(player.animation).toBe('land');
  });

  test('an animation that another replaces never completes, even when its own notice replaces it', async () => {
    player.play('land');
    await stage.advance(0.3);
    player.onEvent = () => {
      player.onEvent = null;
      player.play('sing', { on: { note: () => log.push('own note') } });
    };
    await stage.advance(2);
    expect(log).toEqual(['start land', 'start sing', 'own note', 'complete sing']);
  });

  test('an unknown animation completes with one error line; a failing listener harms nothing', async () => {
    player.onComplete = ({ name }) => {
      log.push(name);
      throw new Error('listener');
    };
    for (const _ of [1, 2]) {
      player.play('dance', { loop: true });
      await stage.advance(0.1);
    }
    expect(log.filter((line) => line === 'dance')).toHaveLength(2);
    expect(
      errors.mock.calls.filter(([line]) => line === 'figure "Figures/bird" has no animation "dance"'),
    ).toHaveLength(1);
  });
});

describe('playOnce', () => {
  test.each([
    ['its end', () => stage.advance(0.6), true],
    ['its replacement', () => player.play('fly'), false],
    ['a cleared track', () => player.stop(), false],
    ['destruction', () => player.node.destroy(), false],
  ])('settles at %s', async (_, act, ended) => {
    const result = playOnce(player, 'land');
    await act();
    await stage.advance(0.1);
    expect(await result).toBe(ended);
  });

  test('settles at once where there is nothing to play, also on a figure that was never shown', async () => {
    expect(await playOnce(player, 'dance')).toBe(true);
    expect(await playOnce(null, 'land')).toBe(true);
    const hidden = stage.show(<figure data={bird} active={false} />);
    const waiting = playOnce(hidden.getComponent(Figure), 'land');
    hidden.destroy();
    await stage.advance(0.1);
    expect(await waiting).toBe(false);
    expect(await playOnce(hidden.getComponent(Figure) ?? player, 'dance')).toBe(true);
  });
});

test('cuts, speed, seeking and standing still', async () => {
  await Promise.all([player.play('fly', { from: 0.5, to: 0.8, loop: false }).ended, stage.advance(0.32)]);
  expect(log).toEqual(['start fly', 'flap of fly', 'complete fly']);

  player.play('fly').time = 5.9;
  expect(player.current()!.time).toBeCloseTo(0.9);
  player.timeScale = 3;
  await stage.advance(0.1);
  expect(player.current()!.time).toBeCloseTo(0.2);

  player.freeze('land', 0.25);
  await stage.advance(2);
  expect(player.current()!.moment).toBe(0.25);
});

test('a figure that comes late plays what was asked before; a missing one lets nothing wait', async () => {
  defineFigures({ './late.ts': async () => ({ default: bird.plan }) }, './');
  const late = stage.show(<figure source="late" animation="land" />).getComponent(Figure)!;
  const missing = stage.show(<figure source="missing" />).getComponent(Figure)!;
  const ended = late.current()!.ended;
  expect(late.duration('land')).toBe(0);
  expect(await playOnce(missing, 'land')).toBe(true);
  await stage.advance(0.6);
  expect(await ended).toBe(true);
  expect(late.duration('land')).toBe(0.5);
  expect(errors.mock.calls).toEqual([['no figure at "missing"']]);
  expect(assets.get('late', 'figure')!.refCount).toBe(1);

  player.source = 'late';
  expect(player.play('land').animation).not.toBeNull();
  player.source = 'lost';
  expect(await playOnce(player, 'sing')).toBe(true);
  expect(assets.get('late', 'figure')!.refCount).toBe(1);
});

test('sockets follow their part, wherever the node hangs', async () => {
  stage.show(
    <node x={50} scale={2}>
      <figure data={bird} animation="land" x={5}>
        <node name="Load">
          <Socket part="root/wing" />
        </node>
      </figure>
    </node>,
  );
  const holder = stage.show(<node name="Elsewhere" angle={90} />);
  const inner = stage.find('Load').parent!.getComponent(Figure)!;
  inner.attach('wing', holder);
  await stage.advance(0.6);
  expect(stage.find('Load').position).toEqual({ x: 10, y: -80 });
  expect(holder.worldPosition.x).toBeCloseTo(stage.find('Load').worldPosition.x);
  expect(holder.worldPosition.y).toBeCloseTo(stage.find('Load').worldPosition.y);
  expect([holder.worldAngle, holder.scaleX]).toEqual([0, 2]);
  expect(inner.sockets).toHaveLength(2);
});

test('animations on several tracks add up', async () => {
  const probe = player.node.addChild(new Node());
  player.attach('wing', probe);
  player.play('land', { track: 2 });
  await stage.advance(0.6);
  player.play('fly');
  await stage.advance(0.25);
  expect(probe.y).toBeCloseTo(-80);
  expect(probe.angle).toBeCloseTo(30);
  player.stop(2);
  await stage.advance(0.1);
  expect(probe.y).toBe(20);
});

test('one animation passes over into the next', async () => {
  const probe = stage.show(<node />);
  player.attach('root', probe);
  player.setMix('land', 'fly', 0.2);
  player.play('land');
  await stage.advance(0.6);
  expect(probe.worldPosition.y).toBeCloseTo(player.node.worldPosition.y - 100);
  player.play('fly');
  await stage.advance(0.1);
  expect(probe.worldPosition.y).toBeCloseTo(player.node.worldPosition.y - 50);
  await stage.advance(0.1);
  expect(probe.worldPosition.y).toBeCloseTo(player.node.worldPosition.y);
});

/*
 * Tests figures on a stage whose time moves only as far as `advance` takes it: notices, waiting,
 * late files, sockets, mixing, sizes and plans read from text. Most tests play one small bird, and
 * the seconds and positions they expect follow from its plan. Each test gets a new stage and
 * player, while listeners write to `log` and console errors are caught and counted.
 */
import { afterEach, beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest';
import {
  assets,
  copyNode,
  defineFigures,
  Figure,
  FigureData,
  ImageAsset,
  Node,
  playOnce,
  readFigure,
  Socket,
  SpriteFrame,
  Texture2D,
  tween,
} from '../index.ts';
import { delayFiles } from '../testing/delayFiles.ts';
import { Stage } from '../testing/stage.ts';
import { figure, keys, loop, once, sway } from './art.ts';

/**
 * At rest the wing stands at (10, 20) in the figure: the root's x and its own y. `land` takes the
 * root to y -100 in half a second, which brings the wing to -80, and its `touch` falls on the very
 * end. `sing` moves nothing and has its note at 0.
 */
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
  // Comes before the figure is shown, so that error lines from loading or playing it are caught
  // too.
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
    // `sing` takes 0.5 of this and `fly` the other 1.1, which is one whole pass and 0.1 of the
    // next. `land`, queued now, therefore has to sit through two more flaps and a second `complete
    // fly`.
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

  // `touch` lies at the end of `land`, so the replacement happens at the very moment when
  // `complete land` would be due. The line must still be missing from the log.
  test('an animation that another replaces never completes, even when its own notice replaces it', async () => {
    player.play('land');
    await stage.advance(0.3);
    player.onEvent = () => {
      // With the general listener gone, only the one given to `play` can report the note.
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
    // The second round shows that the error thrown in the first did not stop the player, and that
    // the missing name is not reported again. `loop` must not keep an unknown animation from
    // completing.
    for (const _ of [1, 2]) {
      player.play('dance', { loop: true });
      await stage.advance(0.1);
    }
    expect(log.filter((line) => line === 'dance')).toHaveLength(2);
    // Filtered by its text, since the mock may also hold lines about the failing listener.
    expect(
      errors.mock.calls.filter(([line]) => line === 'figure "Figures/bird" has no animation "dance"'),
    ).toHaveLength(1);
  });
});

// The number is the second at which the event must be heard. `land` has no `flap`, so its listener
// is called when the animation ends, at 0.5; where nothing can be played, 0 means the next
// `advance`, even one of no length.
test.each([
  ['that it has, at its moment', 'land', 'touch', 0.5],
  ['that it lacks, at its end', 'land', 'flap', 0.5],
  ['of an unknown animation, at once', 'dance', 'flap', 0],
  ['of a figure without data, at once', 'land', 'touch', 0, true],
])('whoever plays an animation hears an event %s, once', async (_, name, event, seconds, isBare = false) => {
  if (isBare) player.data = new FigureData('Figures/lost', { parts: {}, animations: {} });
  const heard = vi.fn();
  player.play(name, { on: { [event]: heard } });
  // Even an event due at once must not come from within `play`, before the caller has its result.
  expect(heard).not.toHaveBeenCalled();
  await stage.advance(Math.max(0, seconds - 0.1));
  expect(heard).toHaveBeenCalledTimes(seconds ? 0 : 1);
  await stage.advance(1);
  expect(heard).toHaveBeenCalledTimes(1);
});

// The result tells whether the animation reached its end. Where nothing can be played it is true
// as well, so what follows goes on as usual.
describe('playOnce', () => {
  test.each([
    ['its end', () => stage.advance(0.6), true],
    ['its replacement', () => player.play('fly'), false],
    ['a cleared track', () => player.stop(), false],
  ])('settles at %s', async (_, act, ended) => {
    const result = playOnce(player, 'land');
    await act();
    await stage.advance(0.1);
    expect(await result).toBe(ended);
  });

  test('settles at once where there is nothing to play', async () => {
    expect(await playOnce(player, 'dance')).toBe(true);
    expect(await playOnce(null, 'land')).toBe(true);
  });
});

test('what waits for a destroyed node waits for ever, however it waits', async () => {
  const after = vi.fn();
  const wait = (node: Node) => {
    const figure = node.getComponent(Figure)!;
    void figure.wait(0.1).then(after);
    void playOnce(figure, 'sing').then(after);
    void tween(node).to(0.1, { opacity: 0 }).play().then(after);
  };
  wait(player.node);
  wait(stage.show(<figure data={bird} />));
  player.node.destroy();
  await stage.advance(0.6);
  // The three waits of the second node, the longest being the 0.5 seconds of `sing`. Those of the
  // destroyed player would bring the count above three if they settled.
  expect(after).toHaveBeenCalledTimes(3);
});

test('cuts, speed, seeking and standing still', async () => {
  // `ended` settles only as the stage advances, so both are awaited together. The cut from 0.5 to
  // 0.8 lasts 0.3 seconds and contains the flap at 0.75 but not the one at 0.25.
  await Promise.all([player.play('fly', { from: 0.5, to: 0.8, loop: false }).ended, stage.advance(0.32)]);
  expect(log).toEqual(['start fly', 'flap of fly', 'complete fly']);

  // In a loop of one second, 5.9 comes to 0.9. At triple speed 0.1 seconds add 0.3, which passes
  // the end and arrives at 0.2.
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
  // Taken before the plan has arrived; this same promise must settle once the animation has really
  // played.
  const ended = late.current()!.ended;
  expect(late.duration('land')).toBe(0);
  expect(await playOnce(missing, 'land')).toBe(true);
  await stage.advance(0.6);
  expect(await ended).toBe(true);
  expect(late.duration('land')).toBe(0.5);
  expect(errors.mock.calls).toEqual([['no figure at "missing"']]);
  // One hold, that of the figure still on the stage. The player borrows the same plan below and
  // must give its hold back when it changes to another source.
  expect(assets.get('late', 'figure')!.refCount).toBe(1);

  player.source = 'late';
  expect(player.play('land').animation).not.toBeNull();
  player.source = 'lost';
  expect(await playOnce(player, 'sing')).toBe(true);
  expect(assets.get('late', 'figure')!.refCount).toBe(1);
});

test('nobody waits for a figure longer than five seconds; when it comes, it does what it was told', async () => {
  defineFigures({ './slow.ts': async () => ({ default: bird.plan }) }, './');
  // The file takes 8 seconds, longer than anyone waits. `ended` must settle between 4.9 and 5.1,
  // and by 8.6, after the file has come, the skin and the animation asked for at the start must be
  // in place.
  delayFiles((path) => path === 'slow', 8);
  const [idle, landed] = ['fly', 'land'].map(
    (animation) =>
      stage.show(<figure source="slow" skin="red" animation={animation} />).getComponent(Figure)!,
  );
  const ended = vi.fn();
  void landed!.current()!.ended.then(ended);
  await stage.advance(4.9);
  expect(ended).not.toHaveBeenCalled();
  await stage.advance(0.2);
  expect(ended).toHaveBeenCalledOnce();
  await stage.advance(3.5);
  expect([idle!.skin, idle!.animation, idle!.current()!.time > 0.3]).toEqual(['red', 'fly', true]);
  expect([landed!.skin, landed!.animation, landed!.current()!.moment]).toEqual(['red', 'land', 0.5]);
  // Puts the real loading functions back for the tests that follow.
  vi.mocked(assets.load).mockRestore();
  vi.mocked(assets.get).mockRestore();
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
  // `Load` is a child of the figure, so its position is in the figure's own units, untouched by
  // the outer x and scale.
  expect(stage.find('Load').position).toEqual({ x: 10, y: -80 });
  expect(holder.worldPosition.x).toBeCloseTo(stage.find('Load').worldPosition.x);
  expect(holder.worldPosition.y).toBeCloseTo(stage.find('Load').worldPosition.y);
  // The holder hangs elsewhere and was turned by 90, yet it takes over the angle and scale that
  // the part has in the world: 0, and 2 from the outer node.
  expect([holder.worldAngle, holder.scaleX]).toEqual([0, 2]);
  // One from the `Socket` component, one from `attach`; a part can be named by its path or by its
  // name alone.
  expect(inner.sockets).toHaveLength(2);
});

// `land` has ended on track 2 but still holds the root at -100, which gives the wing 20 - 100 =
// -80 while `fly` turns it to 30. Clearing that track lets the wing return to 20.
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
  // `fly` does not move the root, so the mix leads from -100 back to 0: after 0.1 of its 0.2
  // seconds the root is at -50.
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

describe('pictures', () => {
  const plan = figure({
    parts: { body: { picture: 'Texture/mascot/body', anchorY: 0, y: 20, scale: 2 }, hat: { in: 'body' } },
    animations: { idle: loop(1, {}) },
  });

  // The body is drawn at scale 2 from y 20 on and centred in x, so a picture of 30 by 10 gives a
  // box of 60 by 20 that starts at -30.
  test('a node without a size of its own takes the one of its figure, and of the next figure', () => {
    const [wide, high] = [
      [30, 10],
      [10, 40],
    ].map(([width = 0, height = 0]) => {
      const frame = new SpriteFrame();
      frame.texture = new Texture2D('', { width, height });
      return new FigureData('Figures/box', plan, () => frame);
    });
    const own = stage.show(<figure data={wide!} width={5} height={6} />);
    const taken = stage.show(<figure data={wide!} />);
    expect([own.width, own.height]).toEqual([5, 6]);
    expect(taken.box).toEqual({ x: -30, y: 20, width: 60, height: 20 });
    taken.getComponent(Figure)!.data = high!;
    expect(taken.box).toEqual({ x: -10, y: 20, width: 20, height: 80 });
    // From here on the size is the node's own, and new data must leave it alone.
    taken.setSize(7, 7);
    taken.getComponent(Figure)!.data = wide!;
    expect(taken.width).toBe(7);
  });

  test('pixels that come late are drawn, as long as the figure is there', async () => {
    const frame = new SpriteFrame();
    const page = new Texture2D();
    frame.texture = page;
    const node = stage.show(<figure data={new FigureData('Figures/late', plan, () => frame)} />);
    // Watched only after the node is shown, so the one call expected is the one caused by the
    // pixels.
    const draw = vi.spyOn(node, '_draw');
    page.image = new ImageAsset('', { width: 8, height: 8 } as HTMLImageElement);
    expect(draw).toHaveBeenCalledOnce();
    node.destroy();
    await stage.advance(0.1);
    page.image = null;
    expect(draw).toHaveBeenCalledOnce();
  });
});

test('a copy plays and wears the same', async () => {
  player.skin = 'red';
  player.timeScale = 0.5;
  const twin = copyNode(player.node).getComponent(Figure)!;
  expect([twin.data, twin.skin, twin.timeScale]).toEqual([bird, 'red', 0.5]);
});

describe('figures from files', () => {
  const page = new ImageAsset('fish.png', { width: 64, height: 32 } as HTMLImageElement);
  // Below the name of the page, each line gives a picture's x, y, width and height on it.
  const atlas = 'fish.png\nbody: 0, 0, 40, 32\nfin: 40, 0, 24, 16\n';
  const file = (moves: object) =>
    JSON.stringify({
      parts: { body: { picture: 'body' }, fin: { in: 'body', picture: 'fin', x: 10 } },
      animations: { swim: { seconds: 1, loop: true, moves, events: { splash: 0.5 } } },
    });

  test('move by keys and swap pictures', async () => {
    const fish = readFigure(
      'fish',
      file({
        fin: {
          x: [
            [0, 0],
            [1, 8, 'linear'],
          ],
          picture: [[0, '']],
        },
      }),
      atlas,
      page,
    )!;
    expect(fish.picture('fin')!.pixels).toEqual({ x: 40, y: 0, width: 24, height: 16 });
    player.data = fish;
    const probe = player.node.addChild(new Node());
    player.attach('fin', probe);
    player.play('swim');
    await stage.advance(0.5);
    // The key values are added to the place of the part: 10 at rest and half of 8 make 14.
    expect(probe.x).toBeCloseTo(14);
    expect(log).toContain('splash of swim');
  });

  // The name "constructor" is one that plain objects inherit, so a careless lookup in a table of
  // curves would find something. The other plans fail earlier or later: as text, by a parent that
  // does not exist, or by a number where a list of keys belongs.
  test.each([
    ['no JSON', '\u0000binary'],
    [
      'an unknown curve',
      file({
        fin: {
          x: [
            [0, 0],
            [1, 8, 'constructor'],
          ],
        },
      }),
    ],
    ['a part that hangs on nothing', JSON.stringify({ parts: { a: { in: 'b' } }, animations: {} })],
    ['a damaged motion', file({ fin: { x: 5 } })],
  ])('are refused with one line for %s', (_, plan) => {
    expect(readFigure('fish', plan, atlas, page)).toBeNull();
    expect(errors).toHaveBeenCalledOnce();
  });
});

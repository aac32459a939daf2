/*
 * Plays touches against nodes on a test stage and compares which node heard which phase, in order.
 * `listen` writes to the shared `heard`, which starts empty with a new stage before each test.
 * Touches come either from the stage's `tap` and `drag` or straight from `touches`, where the same
 * id ties start, move and end together.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Node, type Touch, touches } from '../index.ts';
import { Stage } from '../testing/stage.ts';

let stage: Stage;
let heard: string[];

beforeEach(() => {
  stage = new Stage();
  heard = [];
});

/**
 * Logs lines such as "top start", cutting the six characters of "touch-". The line is written
 * before `extra` runs, so a phase stands in the log ahead of whatever `extra` sets off.
 */
function listen(node: Node, extra?: (phase: string, touch: Touch) => void): Node {
  for (const phase of ['touch-start', 'touch-move', 'touch-end', 'touch-cancel']) {
    node.on(phase, (touch: Touch) => {
      heard.push(`${node.name} ${phase.slice(6)}`);
      extra?.(phase, touch);
    });
  }
  return node;
}

test('a touch belongs to the topmost node where it began and to the nodes around it', async () => {
  const outer = listen(
    stage.show(
      <node name="outer" width={300} height={300}>
        <node name="low" width={100} height={100} />
        <node name="top" width={50} height={50} />
      </node>,
    ),
  );
  listen(outer.getChildByName('low')!);
  const top = listen(outer.getChildByName('top')!);
  await stage.tap('top');
  expect(heard).toEqual(['top start', 'outer start', 'top end', 'outer end']);
  heard = [];
  // Let go elsewhere: the move is still the first node's, and the end is a cancel.
  await stage.drag('top', { x: 5, y: 5 }, 0);
  // Sets, because the number of moves in a drag doesn't matter here.
  expect(new Set(heard)).toEqual(
    new Set(['top start', 'outer start', 'top move', 'outer move', 'top cancel', 'outer cancel']),
  );
  heard = [];
  top.touchThrough = true;
  await stage.tap('top');
  expect(heard).toContain('low end');
  heard = [];
  top.touchThrough = false;
  top.active = false;
  // Without this pause the tap on `low` could count as the second of a double tap that began on
  // `top`.
  await stage.advance(0.5);
  await stage.tap('low');
  expect(heard).toContain('low end');
});

test('a blocking node swallows touches, a clipping node hides what lies outside it', async () => {
  listen(stage.show(<node name="below" width={200} height={200} />));
  const cover = stage.show(<node name="cover" width={200} height={200} blocksTouch />);
  await stage.tap('below');
  expect(heard).toEqual([]);
  cover.active = false;
  const mask = stage.show(
    <node name="mask" width={20} height={20} y={400}>
      <node name="inner" width={200} height={200} />
    </node>,
  );
  mask.clipsTouch = true;
  listen(mask.getChildByName('inner')!);
  // The mask reaches only 10 above its middle, so 50 above it lies outside, though still within
  // the 100 of `inner`. The point is also clear of `below`, which is listening too.
  await stage.tap({ x: 384, y: 831 + 400 + 50 });
  expect(heard).toEqual([]);
  await stage.tap('inner');
  expect(heard).toEqual(['inner start', 'inner end']);
});

test('whoever claims a touch cancels it for the others', () => {
  const list = listen(
    stage.show(
      <node name="list" width={300} height={300}>
        <node name="item" width={100} height={100} />
      </node>,
    ),
    (phase, touch) => phase === 'touch-move' && touch.claim(touch.current),
  );
  listen(list.getChildByName('item')!);
  touches.start(7, 384, 831);
  touches.move(7, 384, 860);
  touches.move(7, 384, 880);
  touches.end(7, 384, 880);
  // The item hears the first move before the list does, so it still gets that one. The list's
  // claim then brings it a cancel, and the second move and the end go to the list alone. Claiming
  // again on the second move cancels nothing more.
  expect(heard).toEqual([
    'item start',
    'list start',
    'item move',
    'list move',
    'item cancel',
    'list move',
    'list end',
  ]);
});

test.each(['moves to another parent', 'is destroyed'])(
  'the nodes around hear the end when the target %s',
  async (what) => {
    const list = listen(
      stage.show(
        <node name="list" width={300} height={300}>
          <node name="item" width={100} height={100} />
        </node>,
      ),
    );
    const layer = listen(stage.show(<node name="layer" />));
    const item = listen(list.getChildByName('item')!);
    touches.start(7, 384, 831);
    if (what === 'is destroyed') item.destroy();
    else item.setParent(layer, true);
    await stage.advance(0.1);
    heard = [];
    touches.end(7, 384, 831);
    // Only the item's own lines are left out: an end that went to the new parent would show up as
    // a `layer` line and fail.
    expect(heard.filter((line) => !line.startsWith('item'))).toEqual([
      expect.stringMatching(/^list (end|cancel)/),
    ]);
  },
);

test('the end of a touch says why it ended, also to a node that went away under the finger', async () => {
  const endings: unknown[] = [];
  const note = (phase: string, { ending }: Touch) =>
    (phase === 'touch-end' || phase === 'touch-cancel') && endings.push(ending);
  const card = listen(stage.show(<node name="card" width={100} height={100} />), note);
  // Starts a touch on the card, lets `what` disturb it and then lifts the finger. Where `what` has
  // already ended the touch, that lift must add no second ending. `splice` empties the list for
  // the next round.
  const during = async (what: () => void) => {
    touches.start(7, 384, 831);
    what();
    await stage.advance(0);
    touches.end(7, 384, 831);
    card.active = true;
    return endings.splice(0);
  };
  expect(await during(() => {})).toEqual(['lifted']);
  expect(await during(() => touches.end(7, 0, 0))).toEqual(['outside']);
  expect(await during(() => touches.cancelAll())).toEqual(['interrupted']);
  expect(await during(() => (card.active = false))).toEqual(['off']);
  expect(await during(() => (stage.canvas.active = false))).toEqual(['off']);
  // `during` turns only the card on again, not the canvas above it.
  stage.canvas.active = true;
  // Comes last, since the card is gone afterwards.
  expect(await during(() => card.destroy())).toEqual(['off']);
});

test('who ends a touch ends it for all that it reached', () => {
  listen(stage.show(<node name="low" width={100} height={100} />));
  const top = listen(stage.show(<node name="top" width={100} height={100} touchThrough />), (phase) => {
    if (phase === 'touch-move') touches.cancelAll();
  });
  touches.start(7, 384, 831);
  touches.move(7, 384, 840);
  touches.end(7, 384, 840);
  // `low` hears no move, because `top` is served first and cancels the touch from within its own
  // listener. The later `end` finds nothing left to tell. Checking `isValid` makes a destroyed
  // `top` fail the comparison.
  expect(top.isValid && heard).toEqual(['top start', 'low start', 'top move', 'top cancel', 'low cancel']);
});

test('what comes over the screen gets neither the finger that lies there nor the taps that go on there', async () => {
  const door = listen(stage.show(<node name="door" width={100} height={100} />));
  await stage.tap('door');
  const at = door.worldPosition;
  touches.start(1, at.x, at.y);
  const popup = listen(stage.show(<node name="popup" width={400} height={400} />));
  touches.coverBy(popup);
  touches.end(1, at.x, at.y);
  // Drops the start and end of the first tap and the start of the held touch, which leaves what
  // `coverBy` caused.
  heard = heard.slice(3);
  for (let taps = 0; taps < 2; taps++) {
    await stage.advance(0.1);
    await stage.tap('popup');
  }
  expect(heard).toEqual(['door cancel']);
  // The popup reaches 200 to each side, so 100 aside still hits it, but away from where the taps
  // went on.
  await stage.tap({ x: at.x + 100, y: at.y });
  expect(heard.slice(1)).toEqual(['popup start', 'popup end']);
});

test('the second tap of two doesn’t hit what lay beneath the first, but a later one does', async () => {
  listen(stage.show(<node name="below" width={100} height={100} />));
  const popup = stage.show(<node name="popup" width={100} height={100} />);
  popup.on('touch-end', () => popup.destroy());
  await stage.tap('popup');
  await stage.advance(0.2);
  await stage.tap('below');
  expect(heard).toEqual([]);
  // Now 0.5 seconds after the tap on the popup, a tap on `below` counts. The next follows at once
  // and counts as well, because both hit the same node.
  await stage.advance(0.3);
  await stage.tap('below');
  await stage.tap('below');
  expect(heard).toEqual(['below start', 'below end', 'below start', 'below end']);
});

import { beforeEach, expect, test } from 'vitest';
import { Align, build, Node, touches } from '#engine';
import { Stage } from '#engine/testing/stage';
import { Run } from '../Run.ts';
import { Drag } from './Drag.ts';

const FINGER = 1;

let stage: Stage;
let run: Run;
let drag: Drag;
let row: Node;
let slot: Node;
let cards: Node[];
let log: string[];
let keeps: boolean;

/** Three cards in a row that closes up, at half size, and a slot above them. */
beforeEach(async () => {
  stage = new Stage();
  const screen = stage.show(
    build(
      <node name="Question" scale={0.5}>
        <node name="Slot" width={200} height={200} y={600} />
        <layout type="row" name="Row" resize="container" spacingX={20}>
          {['A', 'B', 'C'].map((name) => (
            <node name={name} width={180} height={200} />
          ))}
        </layout>
        <node name="Above" width={900} height={300}>
          <Align centerX={0} />
        </node>
      </node>,
    ),
  );
  await stage.advance(0.05);
  row = screen.getChildByName('Row')!;
  slot = screen.getChildByName('Slot')!;
  cards = [...row.children];
  log = [];
  keeps = true;
  run = new Run(screen);
  drag = new Drag(run, {
    targets: () => [slot],
    scale: 1.1,
    hoverScale: 0.9,
    onPick: (card) => log.push(`pick ${card.name}`),
    onTap: (card) => log.push(`tap ${card.name}`),
    onHover: (target) => log.push(target ? 'over' : 'off'),
    onDrop: (card) => {
      log.push(`drop ${card.name}`);
      return keeps;
    },
  });
  for (const card of cards) drag.add(card);
});

const places = () => cards.map((card) => Math.round(card.worldPosition.x - 384));
const order = () =>
  row.children
    .filter((node) => node.isValid)
    .map((node) => node.name)
    .join('');

async function grab(card: Node, finger = FINGER): Promise<void> {
  const { x, y } = card.worldPosition;
  touches.start(finger, x, y);
  touches.move(finger, x, y + 100);
  await stage.advance(0.05);
}

test('a card leaves its row without a trace, rests on its target, and comes back to its place', async () => {
  const before = places();
  await stage.drag(cards[0]!, slot);
  expect(log).toEqual(['pick A', 'over', 'off', 'drop A']);
  expect([cards[0]!.parent, cards[0]!.worldScale.x, order()]).toEqual([slot, 0.5, 'GapBC']);
  expect(places().slice(1)).toEqual(before.slice(1));

  await stage.drag(cards[0]!, { x: 100, y: 100 });
  await stage.advance(0.3);
  expect([order(), places(), drag.isHome(cards[0]!)]).toEqual(['ABC', before, true]);
  expect(cards[0]!.scale).toBe(1);
});

test('a target may refuse', async () => {
  keeps = false;
  await stage.drag(cards[1]!, slot);
  await stage.advance(0.3);
  expect([log.at(-1), order()]).toEqual(['drop B', 'ABC']);
});

test('a thing can be carried by itself, and is smaller over its target', async () => {
  void drag.send(cards[0]!, slot.worldPosition, 0.1);
  await stage.advance(0.2);
  expect(cards[0]!.worldPosition).toEqual(slot.worldPosition);
  void drag.home(cards[0]!);
  await stage.advance(0.3);
  expect([order(), drag.isHome(cards[0]!)]).toEqual(['ABC', true]);
  await grab(cards[0]!);
  const inHand = cards[0]!.worldScale.x;
  const { x, y } = slot.worldPosition;
  touches.move(FINGER, x, y);
  expect([inHand, cards[0]!.worldScale.x]).toEqual([0.55, 0.45]);
});

test('a tap is no drag', async () => {
  await stage.tap(cards[2]!);
  expect([log, order(), cards[2]!.scale]).toEqual([['tap C'], 'ABC', 1]);
});

test('over its own place a card is put back, however large the targets are', async () => {
  slot.setSize(9000, 9000);
  const { x, y } = cards[2]!.worldPosition;
  const carry = async (end: number) => {
    await grab(cards[2]!);
    touches.move(FINGER, x + end, y);
    touches.end(FINGER, x + end, y);
    await stage.advance(0.3);
  };
  await carry(30);
  expect([log.splice(0), order()]).toEqual([['pick C', 'over', 'off'], 'ABC']);
  // Lifted where it began: a tap, however far the finger moved in between.
  await carry(12);
  expect([log, order()]).toEqual([['pick C', 'over', 'off', 'tap C'], 'ABC']);
});

test('popups lie above what is held', async () => {
  stage.canvas.addChild(new Node('PopupLayer'));
  await grab(cards[0]!);
  expect(stage.canvas.children.slice(-2).map(({ name }) => name)).toEqual(['A', 'PopupLayer']);
});

test('one finger at a time; the held card is above all', async () => {
  await grab(cards[0]!);
  expect(stage.canvas.children.at(-1)).toBe(cards[0]);
  await grab(cards[1]!, 2);
  expect(log).toEqual(['pick A']);
  touches.end(2, 400, 400);
  expect(cards[0]!.parent).toBe(stage.canvas);
});

test('a finger that only rests on a card gives way to another one', async () => {
  const { x, y } = cards[0]!.worldPosition;
  touches.start(2, x, y);
  await stage.drag(cards[1]!, slot);
  touches.end(2, x, y);
  expect(log.filter((line) => /pick|drop/.test(line))).toEqual(['pick B', 'drop B']);
});

test.each<[string, () => void]>([
  ['the page is hidden', () => touches.cancelAll()],
  ['the drag is locked', () => (drag.locked = true)],
  ['the game is paused', () => run.pause()],
  ['the question ends', () => run.end()],
])('a held card goes home without an answer when %s', async (_why, happen) => {
  await grab(cards[0]!);
  const { x, y } = slot.worldPosition;
  touches.move(FINGER, x, y);
  happen();
  await stage.advance(0.3);
  touches.end(FINGER, x, y);
  await stage.advance(0.3);
  expect([order(), log.filter((line) => line.startsWith('drop'))]).toEqual(['ABC', []]);
});

test('a card that is caught on its way home can be dragged again', async () => {
  await stage.drag(cards[0]!, { x: 100, y: 100 });
  await stage.advance(0.05);
  await stage.drag(cards[0]!, slot);
  await stage.advance(0.3);
  expect(cards[0]!.parent).toBe(slot);
});

test('what its question leaves behind goes with it', async () => {
  await grab(cards[0]!);
  row.parent!.destroy();
  await stage.advance(0.1);
  expect(stage.canvas.children).toEqual([]);
});

/*
 * Plays keys into answer boxes over the event hub and checks what they show, whose turn it is and
 * how they judge. The boxes find each other only through that hub, so the tests depend on frames:
 * a full box judges at once, but the next one wakes later. Verdicts are collected as
 * "place:text:isRight".
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { build } from '#engine';
import { Stage } from '#engine/testing/stage';
import { BlankCell } from '../../../../resources/Prefabs/pieces/question/cells.tsx';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT } from '../../../data/questions/keys.ts';
import { FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';

let stage: Stage;
const verdicts: unknown[] = [];

beforeEach(() => {
  stage = new Stage();
  verdicts.length = 0;
  eventCenter.on(
    'OnJudgeAnswer',
    (text, place, isRight) => verdicts.push(`${place}:${text}:${isRight}`),
    verdicts,
  );
});
// The array doubles as the listener's owner; left registered, it would record each later verdict
// twice.
afterEach(() => eventCenter.targetOff(verdicts));

/** Boxes for an answer text: blanks separated by ",", whole sets by "|". */
function boxesFor(answer: string): FormulaElementAnswerBox[] {
  const sets = answer.split('|').map((set) => set.split(','));
  return sets[0]!.map((value, place) => {
    const box = stage.show(build(<BlankCell />)).addComponent(FormulaElementAnswerBox);
    box.activeOrder = place;
    // With several sets, a set's position becomes its groupid, so all boxes number the sets alike.
    if (sets.length === 1) box.setAnswer(value);
    else box.setMultiAnswer(sets.map((set, groupid) => ({ groupid, value: set[place]! })));
    box.setActive(place === 0);
    return box;
  });
}

async function type(keys: string): Promise<void> {
  for (const key of keys) {
    eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.NUM, key);
    // The frame lets the scheduled turn change happen before the next key.
    await stage.advance(1 / 60);
  }
}

test('a full box judges itself, and the next one takes its turn only after the key', async () => {
  const [first, second] = boxesFor('15,4');
  await type('1');
  expect([first!.getInputLabel(), verdicts]).toEqual(['1', []]);
  // Emitted without a frame after it, so the second box must still be asleep although the verdict
  // is in.
  eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.NUM, '5');
  expect([verdicts, second!.isActive, second!.getInputLabel()]).toEqual([['0:15:true'], false, '']);
  await stage.advance(1 / 60);
  eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.OK);
  await type('9');
  expect([first!.getInputLabel(), second!.getInputLabel(), second!.isCorrect]).toEqual(['15', '9', false]);
});

test('a reset in the frame of a full box leaves only the first one waiting', async () => {
  const boxes = boxesFor('1,2,3');
  eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.NUM, '1');
  // Filling the first box has scheduled the second one's turn; reset has to cancel that.
  for (const box of boxes) box.reset();
  await stage.advance(0.1);
  expect(boxes.map((box) => [box.isActive, box.getInputLabel()])).toEqual([
    [true, ''],
    [false, ''],
    [false, ''],
  ]);
});

test('boxes that allow the same answers take each once, and all again after a reset', async () => {
  const boxes = boxesFor('3,6');
  for (const box of boxes) box.setAnswer(['3', '6']);
  // The first 6 is right and is struck from both lists, which leaves the second box only 3, so its
  // 6 is wrong.
  await type('66');
  expect(verdicts).toEqual(['0:6:true', '1:6:false']);
  for (const box of boxes) box.reset();
  await type('36');
  expect(verdicts.slice(2)).toEqual(['0:3:true', '1:6:true']);
});

// In 412 the 4 keeps both sets open, the 1 leaves only 4,1,3, and the final 2 fails. In 135 the 1
// waits because 10 may follow, then 13 is full and wrong.
test.each([
  ['3,6,18|6,3,18', '3618', true],
  ['3,6,18|6,3,18', '6318', true],
  ['3,6,18|6,3,18', '6618', false],
  // The first digit belongs to both sets.
  ['4,1,3|4,2,2', '413', true],
  ['4,1,3|4,2,2', '422', true],
  ['4,1,3|4,2,2', '412', false],
  // Sets of different lengths.
  ['2,1|10,5', '105', true],
  ['2,1|10,5', '21', true],
  ['2,1|10,5', '135', false],
  ['10,5|2,1', '21', true],
  ['10,5|2,1', '995', false],
])('of the answer sets %s, %s is %s', async (answer, keys, isRight) => {
  const boxes = boxesFor(answer);
  await type(keys);
  expect(verdicts).toHaveLength(boxes.length);
  expect(boxes.every((box) => box.isCorrect)).toBe(isRight);
  for (const box of boxes) box.reset();
  // Typing the second set after the reset shows that sets closed in the first round are open
  // again.
  await type(answer.split('|')[1]!.replaceAll(',', ''));
  expect(boxes.every((box) => box.isCorrect)).toBe(true);
});

test('only a wrong box gets the frame, and a longer stored answer is shown whole', async () => {
  const [right, wrong] = boxesFor('1,2');
  await type('13');
  for (const box of [right!, wrong!]) box.showBorder();
  expect([right, wrong].map((box) => box!.node.getChildByName('wrongFrame')!.active)).toEqual([false, true]);
  wrong!.reset();
  // Reset wakes only the box of order 0, so this one needs its turn given by hand.
  wrong!.setActive(true);
  wrong!.updateAnswer('234');
  expect([wrong!.getInputLabel(), wrong!.isInputFull]).toEqual(['234', false]);
});

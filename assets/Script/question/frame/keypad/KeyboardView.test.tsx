/*
 * Presses the keys of the real keypad prefab on a simulated stage and reads the events that reach
 * the event centre. Further tests check which pad a question type brings up, how keys are found by
 * their value, and that the layout holds when the screen changes its height. The stage and the
 * list of heard keys are shared, so every test has to set up a stage of its own, which the cleanup
 * then uses.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { build, director, touches } from '#engine';
import { Stage } from '#engine/testing/stage';
import element from '../../../../resources/Prefabs/TopicViews/KeyboardView.tsx';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { KEYBOARD } from '../../../data/questions/keys.ts';
import { KeyboardView } from './KeyboardView.ts';

/**
 * Also the owner under which the listener is registered and taken off. It is emptied in place,
 * because the listener goes on pushing into this same array.
 */
const heard: unknown[][] = [];
let stage: Stage;

function open(height = 1663): KeyboardView {
  stage = new Stage({ height });
  return stage.show(build(element)).getComponent(KeyboardView)!;
}

beforeEach(() => {
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  heard.length = 0;
  eventCenter.on('keyBoardClickEvent', (...key) => heard.push(key), heard);
});
afterEach(async () => {
  await stage.advance(0.2);
  vi.restoreAllMocks();
  eventCenter.targetOff(heard);
});

test('every key tells its kind and its sign, once for a bouncing finger and at once for a quick one', async () => {
  const keypad = open();
  await stage.tap('Number_7');
  // No time has passed since the first tap, so this one is dropped as a bounce. Number_2 follows
  // just as quickly but is another key, and counts.
  await stage.tap('Number_7');
  await stage.tap('Number_2');
  await stage.tap('Button_ok');
  await stage.advance(0.2);
  await stage.tap('Number_0');
  await stage.tap('Button_delete');
  keypad.switchKeyboard(1);
  await stage.tap('Button_dot');
  keypad.switchKeyboard(83);
  await stage.advance(0.2);
  await stage.tap('Symbol_4');
  // Confirm and delete carry no sign, only their kind; the dot counts as a symbol, not as a
  // number.
  expect(heard).toEqual([
    ['数字', '7'],
    ['数字', '2'],
    ['确定', undefined],
    ['数字', '0'],
    ['删除', undefined],
    ['符号', '.'],
    ['符号', '>'],
  ]);
});

test('two thumbs type in the order in which they press', async () => {
  open();
  const touch = (finger: number, key: string, phase: 'start' | 'end') => {
    const { x, y } = stage.find(key).worldPosition;
    touches[phase](finger, x, y);
  };
  // Finger 2 lifts first, yet 3 is expected before 0: the order of pressing decides, not that of
  // lifting.
  touch(1, 'Number_3', 'start');
  touch(2, 'Number_0', 'start');
  touch(2, 'Number_0', 'end');
  touch(1, 'Number_3', 'end');
  touch(1, 'Number_5', 'start');
  touch(2, 'Button_ok', 'start');
  // Finger 1 lifts over another key than it pressed. The 5 was already under way when the confirm
  // key went down, so it is heard, and no 7 is.
  touch(1, 'Number_7', 'end');
  touch(2, 'Button_ok', 'end');
  // Who holds the tablet there types with the other hand.
  touch(1, 'Number_8', 'start');
  // After 1.2 seconds the resting finger no longer types: 8 is missing from the expected keys
  // although it is released at the end.
  await stage.advance(1.2);
  touch(2, 'Number_6', 'start');
  touch(2, 'Number_6', 'end');
  touch(1, 'Number_8', 'end');
  expect(heard.map(([kind, sign]) => sign ?? kind)).toEqual(['3', '0', '5', '确定', '6']);
});

test.each([
  [97, 'NumberClick Button_ok'],
  [1, 'NumberClick Dot'],
  [27, 'NumberClick Dot'],
  [83, 'SymbolClickCompare Button_ok'],
  [81, 'SymbolClickPlusOrMinus Button_ok'],
])('type %i is answered with %s', (type, keys) => {
  const keypad = open();
  keypad.switchKeyboard(type);
  // Picks the parts that change with the type, by name, among the root's direct children. Their
  // order in the result is that of the siblings.
  const changing = /Click|Dot|ok/;
  const shown = keypad.RootNode.children.filter(({ name, active }) => active && changing.test(name));
  expect(shown.map(({ name }) => name).join(' ')).toBe(keys);
});

test('the pad that was chosen while the keypad was hidden stays', () => {
  stage = new Stage();
  const node = build(element);
  node.active = false;
  const keypad = stage.show(node).getComponent(KeyboardView)!;
  keypad.switchKeyboard(83);
  // Becoming active must not put a default pad in place of the one chosen before.
  node.active = true;
  expect(keypad.SymbbolClickCompare_node.active).toBe(true);
});

test('guides find the keys', () => {
  const keypad = open();
  const { NUM, SYMBOL, OK } = KEYBOARD;
  const keys = [
    [NUM, '7'],
    [SYMBOL, '='],
    [SYMBOL, '-'],
    [SYMBOL, '.'],
    [OK, ''],
    [NUM, '12'],
  ] as const;
  // A guide has to cope with undefined: the dot, the confirm key and a number of two digits, such
  // as 12, give no node here.
  expect(keys.map(([kind, value]) => keypad.getKeyNode(kind, value)?.name)).toEqual([
    'Number_7',
    'Symbol_5',
    'Symbol_2',
    undefined,
    undefined,
    undefined,
  ]);
});

test.each([
  [1024, 1024],
  [1365, 1365],
  [1024, 1663],
  [1663, 1024],
])(
  'on a screen %i high, then %i, all keys stand in the tray, apart from each other',
  async (before, height) => {
    const keypad = open(before);
    director.resize(768, height);
    await stage.advance(0);
    // Where the two heights differ, the scale has to follow the resize in either direction, not
    // just the height at opening.
    expect(keypad.RootNode.scaleX).toBe(height === 1024 ? 0.7 : 1);
    for (const type of [1, 2, 81]) {
      keypad.switchKeyboard(type);
      const tray = keypad.tray.boxInWorld;
      expect([tray.y, tray.width]).toEqual([0, expect.closeTo(768)]);
      expect(tray.height).toBeCloseTo(keypad.height);
      // Keys lie at different depths, so the whole tree is walked. Those of hidden pads are left
      // out, as they may share a place with visible ones.
      const keys = [...keypad.RootNode.walk()]
        .filter((node) => /^(Number_|Symbol_|Button_)/.test(node.name) && node.activeInHierarchy)
        .map((node) => node.boxInWorld);
      for (const [i, a] of keys.entries()) {
        // Keeps 15 from the sides and the foot, where 753 is 768 less 15, and 10 from the tray's
        // upper edge.
        expect(a.x > 15 && a.x + a.width < 753 && a.y > 15 && a.y + a.height < tray.height - 10).toBe(true);
        // Starts behind the current key, so that each pair is compared once and no key with
        // itself.
        for (const b of keys.slice(i + 1)) {
          // Two boxes are apart if one ends before the other begins in either direction. Touching
          // is allowed: a key from 100 to 180 may have a neighbour that begins at 180.
          const apart =
            a.x + a.width <= b.x || b.x + b.width <= a.x || a.y + a.height <= b.y || b.y + b.height <= a.y;
          expect(apart).toBe(true);
        }
      }
    }
  },
);

/*
 * Lets a finger point out the steps of a question and checks where it points, when it stays away
 * and when it counts as done. Each test asks a small question with two nodes as steps, then moves
 * the stage's time by hand, since the finger and the reminder depend on it. What a child has been
 * shown is read back from storage, which is emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets, director, type Node } from '#engine';
import { storage } from '#engine/storage';
import { delayFiles } from '#engine/testing/delayFiles';
import { defineResources } from '../../../../resources/index.ts';
import { Question } from '../../../../resources/Prefabs/pieces/level/frame.tsx';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { LocalDataManager } from '../../../data/storage/LocalDataManager.ts';
import { travelTable } from '../../../data/TravelTable.ts';
import { ask } from '../../testing/ask.tsx';
import type { QuestionContext } from '../viewData.ts';
import { TopicGuide } from './TopicGuide.ts';
import { TopicViewBaseGuide } from './TopicViewBaseGuide.ts';
import { TopicViewBaseGuideGrade1 } from './TopicViewBaseGuideGrade1.ts';

/**
 * Counts the reminders and still passes them on, so that a test can see both the count and the
 * spoken task.
 */
class Picture extends TopicViewBaseGuide {
  noActions = 0;
  override onNoAction() {
    super.onNoAction();
    this.noActions++;
  }
}
class Sum extends TopicViewBaseGuideGrade1 {}

const TYPE = 76;
/**
 * A is scaled by half, so the finger's hole has to follow the scale in the world: with unscaled
 * parents, 100 by 50 becomes 50 by 25. The cast only lets both kinds of view stand in the same
 * markup.
 */
const prefab = (view: typeof Picture | typeof Sum) => {
  const View = view as typeof Picture;
  return (
    <Question name="View" height={300}>
      <View />
      <node name="A" width={100} height={50} scale={0.5} x={-200} />
      <node name="B" width={100} height={50} x={200} />
    </Question>
  );
};

/**
 * The finished guides by question type; undefined as long as none was finished.
 */
const guided = () => LocalDataManager.Instance.getObjectValue('TopicGuide');

beforeEach(async () => {
  storage.clear();
  vi.restoreAllMocks();
  defineResources();
  await assets.load('Prefabs/TopicViews/TopicGuide');
});

function start<T extends Picture | Sum>(view: new () => T, context?: QuestionContext) {
  const asked = ask<T>(prefab(view as unknown as typeof Picture), TYPE, '1', '1', { context });
  const steps = ['A', 'B'].map((name) => asked.view.node.getChildByName(name)!);
  return { ...asked, steps };
}

const finger = () => director.world.getComponentInChildren(TopicGuide);
/**
 * Compares the hole in the dark with the target's box on all four sides, with room for rounding. A
 * finger that is hidden points at nothing.
 */
const pointsAt = (target: Node) => {
  const guide = finger();
  if (!guide?.node.active) return false;
  const [hole, box] = [guide.mask.boxInWorld, target.boxInWorld];
  return (['x', 'y', 'width', 'height'] as const).every((side) => Math.abs(hole[side] - box[side]) < 0.01);
};

test("a finger goes through the steps once in a child's life", async () => {
  const { view, stage, steps } = start(Picture);
  void view.guide.show(steps);
  await stage.advance(0.1);
  expect(pointsAt(steps[0]!)).toBe(true);
  // The finger hides at once and comes back at the second step only when time goes on.
  view.guide.next();
  expect(finger()!.node.active).toBe(false);
  await stage.advance(0.1);
  // Nothing is stored between the steps: only the last one makes the guide count as shown.
  expect([pointsAt(steps[1]!), guided()]).toEqual([true, undefined]);
  view.guide.next();
  await stage.advance(0.1);
  expect([guided(), view.guide.isOver, finger()]).toEqual([{ [TYPE]: 1 }, true, null]);

  // A new view of the same type, with the storage left as it is: the stored mark alone keeps the
  // finger away.
  const later = start(Picture);
  void later.view.guide.show(later.steps);
  await later.stage.advance(0.1);
  expect(finger()).toBe(null);
});

test('no question waits for a finger that does not come; the next one shows the way', async () => {
  // The file takes 4 seconds, longer than show is willing to wait.
  delayFiles((path) => path === 'Prefabs/TopicViews/TopicGuide', 4);
  const { view, stage, steps } = start(Picture);
  const isShown = view.guide.show(steps);
  await stage.advance(1.2);
  // The stage's time stands still during this await, so show must have settled within the 1.2
  // seconds before. It gives false without ending the guide, which leaves the way open for another
  // show.
  expect([await isShown, view.guide.isOver]).toEqual([false, false]);
  // Now 4.2 seconds have passed and the file is there.
  await stage.advance(3);
  void view.guide.show(steps);
  await stage.advance(0.1);
  expect(pointsAt(steps[0]!)).toBe(true);
});

test('waits while a dialog is open, and goes with its question', async () => {
  const hasDialog = vi.spyOn(PopupManager.Instance, 'hasDialog').mockReturnValue(true);
  const { view, stage, steps } = start(Picture);
  void view.guide.show(steps);
  await stage.advance(0.3);
  expect(finger()).toBe(null);
  // Closing the dialog is enough: the show that was called before goes on without a second call.
  hasDialog.mockReturnValue(false);
  await stage.advance(0.1);
  // Kept in hand, so that the node itself can be asked whether it is gone after its question has
  // left.
  const overlay = finger()!.node;
  expect(overlay.active).toBe(true);
  view.destroyAnim();
  await stage.advance(0.05);
  expect(overlay.isValid).toBe(false);
});

test.each([
  ['level', true],
  ['placement', false],
  ['practice', false],
  ['preview', false],
] as const)('%s: a finger helps %s', async (context, helps) => {
  const { view, steps, stage } = start(Picture, context);
  void view.guide.show(steps);
  await stage.advance(0.1);
  expect(!!finger()).toBe(helps);
});

test('every key is a step in the first grade', async () => {
  const { view, stage, steps } = start(Sum);
  void view.guide.show(steps);
  await stage.advance(0.1);
  // The two steps are passed in two ways: this event stands for boxes that take the keys
  // themselves, updateAnswerUI for an answer without them. Both call next, and the second call
  // finishes the guide.
  eventCenter.emit('KEYBOARD_CLICK_EVENT', '数字', '1');
  view.updateAnswerUI('1');
  expect(guided()).toEqual({ [TYPE]: 1 });
});

test('tells the task again when the child has done nothing for ten seconds', async () => {
  const { view, stage } = start(Picture);
  const say = vi.spyOn(AudioController.Instance, 'playUrlEffect2').mockResolvedValue();
  const title = { titleId: 7, name: '', audio: 'speech:1', target: '', targetAudio: '' };
  // Set after the start, which is early enough: the title's audio is looked up only when the task
  // is first said.
  vi.spyOn(travelTable, 'getTitleData').mockReturnValue(title);
  await stage.advance(8);
  // Starts the ten seconds anew. Without it the reminder would come 2 seconds later, well within
  // the 9.9 that follow.
  eventCenter.emit(EventQuestion.KeyboardClick, '数字', '1');
  await stage.advance(9.9);
  expect(view.noActions).toBe(0);
  await stage.advance(0.2);
  // 10.1 seconds after the key: one reminder, which spoke once.
  expect([view.noActions, say.mock.calls]).toEqual([1, [['speech:1']]]);
  // The reminder repeats without any touch: the second one is due 20 seconds after the key, and
  // 20.1 have passed.
  await stage.advance(10);
  expect(view.noActions).toBe(2);
});

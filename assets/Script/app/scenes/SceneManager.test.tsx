/*
 * These tests run `SceneManager` and `LoadingView` together on a test stage, whose clock moves
 * when a test calls `stage.advance`. Assets are replaced by prefabs built from `overlay`, logged
 * errors are collected in `errors`, and the scene 'Next' is defined afresh before each test. A
 * test starts a switch, ends or fails its attached work by hand, and then compares the scene, the
 * overlay and the loading flag. The manager is one object for the whole run, so a switch has to be
 * finished before another test asks for one, or the new request would be dropped.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  assets,
  build,
  director,
  type Element,
  Label,
  Node,
  Prefab,
  ProgressBar,
  ref,
  Sprite,
} from '#engine';
import { Stage } from '#engine/testing/stage';
import { EnumEventType } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { QZLog } from '../../data/log/QZLog.ts';
import { UIIndex } from '../layers/UIIndex.ts';
import { UIManager } from '../layers/UIManager.ts';
import { LoadingView } from '../popups/LoadingView.ts';
import { PopupBaseView } from '../popups/PopupBaseView.ts';
import { SceneManager } from './SceneManager.ts';

const scenes = SceneManager.Instance;
let stage: Stage;
let errors: unknown[][];

/**
 * The names matter: the three refs look for 'Percent', 'Tips' and 'Bar', and the tests find
 * 'spineNode' and 'Mask' by name.
 */
const overlay = (name: string): Element => (
  <node name={name}>
    <LoadingView
      labelPercent={ref('Percent', Label)}
      labelTips={ref('Tips', Label)}
      progress={ref('Bar', ProgressBar)}
    />
    <label name="Percent" />
    <label name="Tips" />
    <sprite name="Bar" width={100} height={10}>
      <ProgressBar bar={ref('.', Sprite)} />
    </sprite>
    <node name="spineNode" />
    <node name="Mask" />
  </node>
);
/**
 * Looks among the canvas's direct children, where `showOverlay` puts the overlay, and gives
 * undefined when there is none.
 */
const shown = () => director.canvas?.children.find((node) => node.getComponent(LoadingView));
const text = (name: string) => stage.find(name).getComponent(Label)!.text;

/** Work that the test ends. */
function work() {
  // A promise runs its executor at once, so both functions are set by the time `work` returns.
  let end!: () => void;
  let fail!: (reason: Error) => void;
  const promise = new Promise<void>((resolve, reject) => {
    end = resolve;
    fail = reject;
  });
  return { promise, end, fail };
}

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  errors = [];
  vi.spyOn(QZLog, 'error').mockImplementation((...line) => errors.push(line));
  // The prefab gets the full path as its name, since `getLoadingViewPrefab` compares that name
  // with the path before reusing it.
  vi.spyOn(assets, 'load').mockImplementation(async (path: string) =>
    path.startsWith('Prefabs/') ? new Prefab(path, overlay(path.replace('Prefabs/', ''))) : null,
  );
  stage = new Stage();
  await stage.advance(0.05);
  director.defineScene('Next', async () => ({ build: () => [new Node('Canvas')], needs: ['a', 'b', 'c'] }));
});

test('popups close, the overlay follows the preload, and the scene waits for the attached work', async () => {
  const popup = stage
    .show(
      <node>
        <PopupBaseView />
      </node>,
    )
    .getComponent(PopupBaseView)!;
  UIManager.Instance.pushView(popup, UIIndex.STACK);
  const { promise, end } = work();
  // This resolves once the switch is under way, so awaiting it doesn't hang on work that is still
  // open.
  await scenes.gotoSceneByName('Next', promise, true, 'LoadingView', '加载中');
  expect([popup.node.isValid, scenes.isLoadingScene(), text('Tips')]).toEqual([false, true, '加载中']);
  // Dropped, as a switch is running: the hint and the final scene below remain those of the first
  // request.
  void scenes.gotoSceneByName('Other');
  await stage.advance(0.7);
  // The percentage follows the preload alone, so it is full while the attached work is still open.
  expect([text('Percent'), text('Tips')]).toEqual(['100.0%', '加载中.']);
  expect([stage.find('spineNode').active, stage.find('Mask').opacity]).toEqual([false, 0]);
  await stage.advance(0.5);
  expect([stage.find('spineNode').active, stage.find('Mask').opacity]).toEqual([true, 100]);
  // Slow work: the child must not see the old scene, whose buttons would do nothing.
  await stage.advance(6);
  expect([director.sceneName, text('Tips')]).toEqual(['Test', expect.stringMatching(/^加载中/)]);
  // 7.2 s after the start the usual hint still stood; at 9.2 s the one for a slow network has
  // replaced it.
  await stage.advance(2);
  expect(text('Tips')).toMatch(/^网络有点慢，请稍等/);
  // The work itself may have to ask something.
  const question = build(
    <node name="Question">
      <PopupBaseView />
    </node>,
  ).getComponent(PopupBaseView)!;
  UIManager.Instance.pushView(question, UIIndex.QUEUE);
  expect(director.canvas!.children.map((node) => node.name).slice(-2)).toEqual(['LoadingView', 'PopupLayer']);
  question.close();
  end();
  await stage.advance(0.05);
  expect([director.sceneName, scenes.isLoadingScene(), !!shown()]).toEqual(['Next', false, false]);
});

test('after a failure the scene stays, the overlay leaves and the next switch works', async () => {
  const { promise, fail } = work();
  const told = vi.fn();
  eventCenter.once(EnumEventType.SCENE_FAILED, told);
  await scenes.gotoSceneByName('Next', promise);
  fail(new Error('no questions'));
  await stage.advance(0.05);
  expect([told.mock.calls.length, scenes.isLoadingScene(), errors]).toEqual([
    1,
    false,
    [['SceneManager', 'Error: no questions', 'no questions']],
  ]);
  await stage.advance(5);
  expect(shown()).toBeUndefined();

  await scenes.gotoSceneByName('Next', new Promise(() => {}), false);
  expect(shown()).toBeUndefined();
  // While the child is asked whether to try again, nothing is given up.
  const retry = build(
    <node>
      <PopupBaseView />
    </node>,
  ).getComponent(PopupBaseView)!;
  UIManager.Instance.pushView(retry, UIIndex.QUEUE);
  // Longer than the 30 s of patience, but seconds with a popup open aren't counted. After `close`
  // the full 30 remain, which the 32 s below outlast.
  await stage.advance(40);
  expect(scenes.isLoadingScene()).toBe(true);
  retry.close();
  await stage.advance(32);
  expect([director.sceneName, scenes.isLoadingScene()]).toEqual(['Test', false]);

  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  await scenes.gotoSceneByName('Nowhere');
  await stage.advance(0.05);
  // Had the failed switch kept its flag set, this request would be dropped and the scene would
  // stay 'Test'.
  await scenes.gotoSceneByName('Next');
  await stage.advance(0.05);
  expect(director.sceneName).toBe('Next');
  quiet.mockRestore();
});

test('an overlay of the caller’s stays for its least time, and goes when the switch fails', async () => {
  const prefab = await scenes.getLoadingViewPrefab('LoadingViewRatingTest');
  const { promise, fail } = work();
  await scenes.gotoSceneByNameInCustomLoading('Next', prefab, promise, '题目设置中', 3);
  await stage.advance(1.2);
  expect([text('Tips'), stage.find('spineNode').active]).toEqual(['题目设置中.', true]);
  // A failure doesn't wait for the 3 s least time: the first rejection ends the joint wait.
  fail(new Error('no questions'));
  await stage.advance(0.05);
  expect(shown()).toBeUndefined();
  await scenes.gotoSceneByName('Next', Promise.reject(new Error('lost')), true, 'LoadingViewRatingTest');
  await stage.advance(0.05);
  expect(shown()).toBeUndefined();

  const template = prefab!.instantiate();
  await scenes.gotoSceneByNameInCustomLoading('Next', template, null, '', 3);
  // The caller's node is copied, so the template itself never gets a parent.
  expect([shown()?.name, template.parent]).toEqual([template.name, null]);
  await stage.advance(1.5);
  // All is there, but the bar takes the time.
  const parts = [
    stage.find('Bar').getComponent(ProgressBar)!.progress,
    Number.parseFloat(text('Percent')) / 100,
  ];
  // Half of the 3 s has passed; one digit of precision accepts anything within 0.05 of 0.47.
  for (const part of parts) expect(part).toBeCloseTo(0.47, 1);
  // 2.9 s in all, just short of the least time; the next step reaches 3.1 s.
  await stage.advance(1.4);
  expect(director.sceneName).toBe('Test');
  await stage.advance(0.2);
  expect(director.sceneName).toBe('Next');
});

test('the bar runs after the reported part', async () => {
  stage.show(overlay('Launch'));
  expect(text('Percent')).toBe('0%');
  const bar = stage.find('Bar').getComponent(ProgressBar)!;
  const report = (percent: number) => eventCenter.emit(EnumEventType.LOADING_EVENT, { percent });
  report(0.01);
  expect(text('Percent')).toBe('8.0%');
  report(3 / 4);
  expect(text('Percent')).toBe('75.0%');
  // The text jumps to the reported part, while the bar needs time to get there.
  await stage.advance(0.1);
  expect(bar.progress).toBeGreaterThan(0.2);
  expect(bar.progress).toBeLessThan(0.5);
  // A smaller part than before pulls the bar back without a glide.
  report(0.1);
  await stage.advance(0.02);
  expect(bar.progress).toBe(0.1);
  // Parts above 1 count as 1.
  report(7);
  await stage.advance(0.02);
  expect([bar.progress, text('Percent')]).toEqual([1, '100.0%']);
  eventCenter.emit(EnumEventType.LOADING_EVENT);
  expect(stage.find('Launch').getComponent(LoadingView)!.getSpineTime()).toBe(-1);
});

test('remembers where the child comes from', () => {
  // Three calls overwrite both remembered names, whatever earlier tests left in the shared
  // manager.
  for (const name of ['LoginScene', 'PVEScene', 'NewMainScene']) scenes.onSceneChange({ name });
  expect([scenes.preScene, scenes.isFromPveToMain()]).toEqual(['PVEScene', true]);
});

/*
 * Plays a level's intro on a simulated stage and measures how many seconds pass until the bean has
 * left. One helper sets up title, voice and scene, then moves time on in tenths until
 * playTargetAnimation settles; the tests compare the seconds it returns. Storage keeps heard goals
 * between the runs of a test, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { storage } from '#engine/storage';
import { defineResources } from '../../../../resources/index.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { registered, services } from '../../../data/services.ts';
import { travelTable } from '../../../data/TravelTable.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { ask } from '../../testing/ask.tsx';
import { TopicViewBaseGuideFullScreen } from './TopicViewBaseGuideFullScreen.ts';

const TYPE = 99;
const scene = (
  <node name="Scene">
    <TopicViewBaseGuideFullScreen />
  </node>
);

beforeEach(() => storage.clear());
afterEach(() => {
  vi.restoreAllMocks();
  // introSeconds puts a stub here, which restoring the spies doesn't take back.
  registered.PVETopicDataManager = undefined;
});

/** Seconds until the bean has told the goal and left. */
async function introSeconds(targetAudio: string, say: () => Promise<void>, tapsAt = 99): Promise<number> {
  defineResources();
  await assets.load('Prefabs/TopicViews/TopicTargetPopup');
  await assets.load('Figures/introBean');
  const title = { titleId: 1, name: '', audio: '', target: '帮小鸟回家', targetAudio };
  travelTable.parseTitleData([title]);
  services.PVETopicDataManager = { getCurTravel: () => ({ titleId: 1 }) } as never;
  vi.spyOn(AudioController.Instance, 'playUrlEffect2').mockImplementation(say);
  const { stage, view } = ask<TopicViewBaseGuideFullScreen>(scene, TYPE, '', '');
  let isOver = false;
  void view.playTargetAnimation(title.target).then(() => {
    isOver = true;
  });
  let seconds = 0;
  // Gives up at about 20, so that a bean that stays fails a test instead of hanging it. The
  // default tap at 99 is never reached.
  for (; !isOver && seconds < 20; seconds += 0.1) {
    await stage.advance(0.1);
    // Adding up tenths leaves rounding errors, so the moment is met by nearness, not equality.
    if (Math.abs(seconds - tapsAt) < 0.05) await stage.tap({ x: 300, y: 700 });
  }
  await stage.advance(0.1);
  expect(stage.canvas.getChildByName('TopicTargetPopup')).toBe(null);
  return seconds;
}

test("the bean leaves when it has told the goal, or can't tell it, and after ten seconds in any case", async () => {
  const silent = await introSeconds('', async () => {});
  expect(silent).toBeLessThan(3);
  const report = vi.spyOn(UserCenter, 'UpLoadKeywordLog').mockImplementation(() => {});
  // The rejection comes before keepHeard, so the next run still finds the goal unheard.
  expect(await introSeconds('speech:1', () => Promise.reject())).toBeCloseTo(silent, 0);
  expect(report).toHaveBeenCalledOnce();
  const { node } = AudioController.Instance.getEffectAudioSource();
  // Ends the voice during the call itself; the popup notices because it listens before it plays.
  const tell = async () => node.emit(AudioSource.ENDED);
  expect(await introSeconds('speech:1', tell)).toBeLessThan(4);
  // The run before has kept the goal as heard; without clearing, the bean would leave early.
  storage.clear();
  // No end is emitted here: 10 seconds of patience, 0.5 of delay and 0.5 of moving out make about
  // 11.
  const endless = await introSeconds('speech:1', async () => {});
  expect(endless).toBeGreaterThan(10.5);
  expect(endless).toBeLessThan(11.5);
});

test('a tap ends the goal, and to who has heard it the bean says it on its way out', async () => {
  const speak = vi.fn(async () => {});
  const speakOver = vi.spyOn(AudioController.Instance, 'playUrlEffect').mockResolvedValue();
  // The tap at 3 starts the second of leaving, which ends at about 4.1.
  expect(await introSeconds('speech:1', speak, 3)).toBeLessThan(4.5);
  expect(await introSeconds('speech:1', speak)).toBeLessThan(3);
  expect(speak).toHaveBeenCalledOnce();
  expect(speakOver.mock.calls).toEqual([['speech:1']]);
});

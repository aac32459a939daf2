import { afterEach, expect, test, vi } from 'vitest';
import { assets } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { defineResources } from '../../../../resources/index.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { services } from '../../../data/services.ts';
import { travelTable } from '../../../data/TravelTable.ts';
import { ask } from '../../testing/ask.tsx';
import { TopicViewBaseGuideFullScreen } from './TopicViewBaseGuideFullScreen.ts';

const TYPE = 99;
const scene = (
  <node name="Scene">
    <TopicViewBaseGuideFullScreen />
  </node>
);

afterEach(() => {
  vi.restoreAllMocks();
  delete services.PVETopicDataManager;
});

/** Seconds until the bean has told the goal and left. */
async function introSeconds(targetAudio: string, say: () => Promise<void>): Promise<number> {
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
  for (; !isOver && seconds < 20; seconds += 0.1) await stage.advance(0.1);
  await stage.advance(0.1);
  expect(stage.canvas.getChildByName('TopicTargetPopup')).toBe(null);
  return seconds;
}

test("the bean leaves when it has told the goal, or can't tell it, and after ten seconds in any case", async () => {
  const silent = await introSeconds('', async () => {});
  expect(silent).toBeLessThan(3);
  const report = vi.fn();
  services.UpLoadKeywordLog = report;
  expect(await introSeconds('speech:1', () => Promise.reject())).toBeCloseTo(silent, 0);
  expect(report).toHaveBeenCalledOnce();
  const { node } = AudioController.Instance.getEffectAudioSource();
  const tell = async () => node.emit(AudioSource.ENDED);
  expect(await introSeconds('speech:1', tell)).toBeLessThan(4);
  const endless = await introSeconds('speech:1', async () => {});
  expect(endless).toBeGreaterThan(10.5);
  expect(endless).toBeLessThan(11.5);
});
